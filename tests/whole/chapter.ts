import { vi } from 'vitest'
import { Component, Node } from '#engine'
import { FightEvents, PosType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { testView } from '#fight/runtime/testView'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Answer } from '#shared/commands'
import type { SavedFight } from '#shared/fight'
import './fight'
import { playGame } from './start'

type Choose = (offer: string[], answer: (...chosen: unknown[]) => void) => void

/** A player who takes the first that is offered, and watches no videos. */
const usual: Record<string, Choose> = {
  StartGiftView: ([id], answer) => answer([id]),
  BonusView: ([id], answer) => answer([id]),
  RelicView: ([id], answer) => answer([id]),
  DecisionView: (id, answer) => answer(0, id),
  AdRelicView: (_, answer) => answer(-1),
  TurnplateView: (_, answer) => answer(),
}

/** Holds the anchors of the fight's screen, and empties a treasure as soon as it opens. */
class BareScreen extends Component {
  show(): this {
    return this
  }
  gotKey(): void {
    const { config, logic } = Fight.inst
    if (config.treasure.keys < 3) return
    logic.addKeys(0)
    kv.main.scheduleOnce(() => logic.onTreasureClose(), 4)
  }
}
const cover = { setProgress() {}, hide() {}, hideInTime: () => kv.util.delay(0.5) }

/** Where the heroes and monsters of the idle fight stand. */
const chapterTab = {
  getHeroAnchors: () => [300, 450, 250, 500].map((x, i) => ({ x, y: i < 2 ? 700 : 600, z: 0 })),
  getMonsterAnchors: () => [100, 300, 450, 650].map(x => ({ x, y: x % 100 ? 1000 : 1100, z: 0 })),
}

/** Guides are tapped away. */
const tapAway = async (...given: unknown[]) => {
  kv.main.scheduleOnce(given.find(each => typeof each === 'function') as () => void, 0.2)
  return {}
}
const guides = {
  showNewbieAt3DPos: tapAway,
  showNewbieText: tapAway,
  updateNewbieContent: tapAway,
  showNewbieMask: async () => null,
  hideNewbie: async () => {},
}

/** The whole game at home, ready for fights without a screen: whatever that would ask is answered at once. */
export async function playChapters(setting?: Parameters<typeof playGame>[0]) {
  const game = await playGame(setting)
  await Fight.inst.end() // the one behind the chapter tab
  await game.run(1)
  gb.NewbieHelper = { ...gb.NewbieHelper, ...guides } as typeof gb.NewbieHelper
  const screens = kv.custom as { pageChallenge?: unknown }
  screens.pageChallenge ??= chapterTab
  const seen = {
    opened: [] as string[],
    settled: null as Answer<'fight_stage_end'> | null,
    revives: false, // what the player does when the lord falls
  }
  const screen = Object.assign(new Node('FightView').add(BareScreen), {
    ...testView(),
    gotKey: BareScreen.prototype.gotKey,
  })
  const choices = { ...usual }
  const lost = new Set<string>()
  const { show } = kv.ui
  vi.spyOn(kv.ui, 'show').mockImplementation(async (parent: any, path: any, name: any, ...args: any[]) => {
    if (!path.startsWith('Fight/UI/')) return show.call(kv.ui, parent, path, name, ...args)
    if (lost.has(name)) return null
    if (name === 'FightLoadingView') return cover
    if (name === 'FightView') return screen
    seen.opened.push(name)
    if (name === 'SettleView') seen.settled = args[0].raw
    if (name === 'ReviveView') Fight.inst.logic[seen.revives ? 'revive' : 'onFail']()
    if (name === 'NewMonsterView') Fight.inst.resume()
    choices[name]?.(args[0], args[1])
    return {}
  })

  /** Until the loader calls back. */
  async function load(start: (done: (error?: string) => void) => unknown): Promise<void> {
    let error: string | undefined | null = null
    start(result => {
      error = result
    })
    await game.until(() => error !== null, 10)
    if (error) throw new Error(error)
    await game.run(0.6) // the loading panel fades
  }

  return {
    ...game,
    seen,
    choices,
    /** A view that can't be shown, until the answer is called. */
    lose(name: string): () => void {
      lost.add(name)
      return () => void lost.delete(name)
    },
    async begin(chapter = 1): Promise<void> {
      seen.settled = null
      const begun = await gb.Protocol.stageBegin(chapter)
      await load(done => gb.FightLoading.inst.startChapter(begun!.data!, null, done))
    },
    /** A fight that was left. */
    async goOn(): Promise<SavedFight> {
      const back = await gb.Protocol.stageBack(true)
      await load(done => gb.FightLoading.inst.continueChapter(back!.fight_data!, null, done))
      return back!.fight_data!
    },
    /** The one behind the chapter tab. */
    async idle(): Promise<void> {
      await load(done => gb.FightLoading.inst.startHomeFight(null, done))
      Fight.inst.beginHomeFight()
    },
    /** Spends water on stars and energy on ultimates, until it is so. */
    async fight(until: () => unknown = () => seen.settled, seconds = 600, savesWater = false): Promise<void> {
      for (let left = seconds; !until(); left -= 0.5) {
        if (left <= 0) throw new Error(`still not so: ${until}`)
        await game.run(0.5)
        spend(savesWater)
      }
    },
  }
}

function spend(savesWater: boolean): void {
  const fight = Fight.inst
  if (!fight.fighting || fight.logic.isLogicPause(true)) return
  for (const hero of fight.players) {
    if (hero.posType === PosType.Lord) continue
    const { id = '', cost = [] } = hero.arguments
    const level = hero.attribute.level + fight.logic.getPhantasmDeltaLevel(id)
    if (!savesWater && level < 5 && fight.config.water >= cost[level]!)
      fight.logic.createHeroPhantasm(id, hero.getFoot())
    if (hero.attribute.fullEnergy()) kv.event.emit(FightEvents.ON_ULTIMATE, id)
  }
}
