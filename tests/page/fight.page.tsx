// A fight at once: any chapter, level and team, against a service of its own.
//   node tests/page/shot.mjs --page fight --chapter 1 --level 3 --team 02,03,04 --at 8 --out /tmp/fight.png
//   --at 8,8.5     seconds since the heroes walked in, a picture of each; in between they pass undrawn, and fast
//   --auto 1       water and energy are spent as they come, and guides are tapped away
//   --stars 3      everybody begins with so many     --energy 100    --water 99    --relics 01,34    --speed 2
//   --fights 1     the player has fought so often: beginners get no gifts, and may not speed up
//   --new 1        he meets every monster for the first time     --vip 0
//   --mode arena   or demonKing, bounty, warpath, in place of a chapter; the opponents are 12,10,11,15 or --rival
//   --dragon 1     the dragon ends the fifth level of a player's first fight
//   --six 02       the Six-Ears comes in the shape of this hero
//   --tap PATH     then touches a node of the scene, several by commas, with a second after each:
//                  Canvas/View/FightView/UI/Info/Container/Pause
//   --hold 02,0,60 a finger takes a hero's card there, from the middle of the screen, and stays
// To play by hand, open the page without "at".
import { clock, scene, screen } from '#engine'
import { startRecord } from '#fight/modes/chapter/plan'
import { FightEvents, PosType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import type { FightView } from '#fight/ui/view/FightView'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import type { Newbie } from '#game/views/Newbie'
import type { ActivityBrief } from '#shared/player'
import { frame } from '../../src/engine/clock'
import { touch } from '../../src/engine/input'
import { enter } from '../../src/engine/prefab'
import type { Stage } from '../../src/render/stage'
import { fetchPrefab } from './fetchPrefab'
import { serveHere } from './fightService'

const STEP = 1 / 60 // s

declare global {
  interface Window {
    later?: (() => Promise<void>)[] // ways to the other moments that are asked for
  }
}

export default async (asked: URLSearchParams, stage: Stage): Promise<null> => {
  await startGame(stage, skipHome)
  await begin(asked)
  await real(() => Fight.inst.fighting)
  const moments = asked.get('at')?.split(',').map(Number) ?? []
  if (!moments.length) return null
  const began = clock.time
  const reach = async (moment: number) => {
    const draw = holdFrames()
    await play(() => {
      if (asked.has('auto') && clock.frame % 30 === 0) spend()
      if (asked.has('auto') && clock.frame % 120 === 0) kv.ui.popup?.first<Newbie>('Newbie')?.onClick()
      return clock.time >= began + moment
    })
    return draw
  }
  const draw = await reach(moments[0]!)
  for (const path of asked.get('tap')?.split(',') ?? []) await tap(path)
  if (asked.has('hold')) await hold(asked.get('hold')!)
  draw()
  window.later = moments.slice(1).map(moment => () => reach(moment).then(draw => draw()))
  return null
}

/** The whole game, with its service in the page, until the player is in. */
export async function startGame(stage: Stage, prepare = () => {}): Promise<void> {
  serveHere()
  enter(await fetchPrefab('Main'))
  void stage.open3d()
  let isStarted = false
  kv.event.on(EventId.GAME_STARTED, () => {
    isStarted = true
  })
  prepare()
  await real(() => isStarted && !kv.custom.showingLoading)
  kv.audio.setMusicOn(false)
  kv.audio.setEffectOn(false)
}

/** Home would begin a fight of its own. */
function skipHome(): void {
  const { show } = kv.ui
  kv.ui.show = async (parent: any, path: any, name: any, ...args: any[]) => {
    if (path !== 'Home/View/Home') return show.call(kv.ui, parent, path, name, ...args)
    Object.assign((kv.custom as { uiBg?: object }).uiBg!, { bgShowed: true })
    kv.event.emit(EventId.GOTO_BATTLE)
    kv.event.emit(EventId.HOME_FIGHT_COMPLETED)
    return {}
  }
}

/** As if the player had left a fight there, and went on with it. */
function begin(asked: URLSearchParams): Promise<void> {
  const number = (name: string, usual: number) => Number(asked.get(name) ?? usual)
  const list = (name: string) => asked.get(name)?.split(',') ?? []
  const team = list('team')
  const { heroData } = gb.memory
  if (team.length) gb.memory.refresh({ hero: { ...heroData, groups: [team], cur_group: 0 } })
  gb.memory.refresh({ tz_cnt: number('fights', asked.has('dragon') ? 0 : 10), dragon: asked.has('dragon') })
  const misc = gb.memory.misc!
  gb.memory.refresh({ misc: { ...misc, vip: { ...misc.vip, level: number('vip', misc.vip.level) } } })
  if (!asked.has('new')) {
    const list = gb.Database.monster.getTable().map(({ id }) => ({ id, state: 2 as const }))
    gb.memory.refresh({ tujian: { ...gb.memory.tujianData, list } })
  }
  const mode = modes[asked.get('mode') ?? '']
  if (mode) return load(done => mode(done, list('rival')))
  const record = startRecord({ chapter: number('chapter', 1), treasure_remain: 1, six_ears: { times: 0 } })!
  if (asked.has('six')) record.six_ears.heroId = asked.get('six')!
  record.chapter.level = number('level', 1) - 1
  record.water = number('water', 20)
  record.relics = list('relics').map(id => ({ id, owner: '' }))
  record.speedUp.speed = number('speed', 1)
  for (const { attribute } of [...record.heroes.front, ...record.heroes.back])
    Object.assign(attribute, { level: number('stars', 0), energy: number('energy', 0) })
  return load(done => gb.FightLoading.inst.continueChapter(record, null, done))
}

type Done = (error?: string) => void
const load = (start: (done: Done) => unknown) =>
  new Promise<void>((go, fail) => {
    start(error => (error ? fail(new Error(`the fight can't be loaded: ${error}`)) : go()))
  })

const modes: Record<string, (done: Done, rivals: string[]) => unknown> = {
  arena(done, rivals) {
    const ids = rivals.length ? rivals : ['12', '10', '11', '15']
    const heroes = ids.map(id => ({ id, skin: 0, attrs: gb.DBHelper.getHeroAttrs(id, 20) }))
    const who = { name: '虎牢守门员', avatar: '1', avatarFrame: '1', score: 1248 }
    void gb.FightLoading.inst.startArena('', { ...who, heroes, pets: [] }, done)
  },
  demonKing(done) {
    const { activityData } = gb.memory
    const list = [{ id: 'mwtz', mw: '1' } as ActivityBrief]
    gb.memory.refresh({ activity: { ...activityData, list } })
    void gb.FightLoading.inst.startMoWangFight(done)
  },
  async bounty(done) {
    await gb.Protocol.sjslBegin()
    const heroes = ['02', '03', '04', '05'].map(id => ({ type: 'hero' as const, data: { id, skin: 0 } }))
    void gb.FightLoading.inst.startShangJinFight([...heroes, { type: 'skill', data: { id: '1' } }], done)
  },
  async warpath(done) {
    const battle = await gb.Protocol.warpathEnterBattle()
    void gb.FightLoading.inst.startWarpath(battle?.level ?? 1, done)
  },
}

function spend(): void {
  const fight = Fight.inst
  if (!fight.fighting || fight.logic.isLogicPause(true)) return
  for (const hero of fight.players) {
    const { id = '', cost = [] } = hero.arguments
    const price = cost[hero.attribute.level + fight.logic.getPhantasmDeltaLevel(id)]
    if (hero.posType === PosType.Lord || price === undefined) continue
    if (fight.config.water >= price) fight.logic.createHeroPhantasm(id, hero.getFoot())
    if (hero.attribute.fullEnergy()) kv.event.emit(FightEvents.ON_ULTIMATE, id)
  }
}

/** A node of the scene, or a place in units from the lower left corner, as 375:667. A number alone is seconds to wait. */
export async function tap(path: string): Promise<void> {
  const [, left, bottom] = path.match(/^(\d+):(\d+)$/) ?? []
  if (Number(path)) return wait(Number(path))
  const { x, y } = bottom ? { x: Number(left), y: Number(bottom) } : scene.find(path)!.worldPos
  touch('start', 1, x, y)
  frame(STEP)
  touch('end', 1, x, y)
  await wait(1)
}
async function hold(what: string): Promise<void> {
  const [id, x, y] = what.split(',')
  const { grids } = scene.find('Canvas/View/FightView')!.get<FightView>('FightView')!
  const card = grids.find(({ data }) => data.id === id)!.node.worldPos
  touch('start', 2, card.x, card.y)
  for (const share of [0.3, 0.6, 1]) {
    const to = { x: screen.w / 2 + Number(x), y: screen.h / 2 + Number(y) }
    touch('move', 2, card.x + (to.x - card.x) * share, card.y + (to.y - card.y) * share)
    await wait(0.1)
  }
}
export async function wait(seconds: number): Promise<void> {
  const end = clock.time + seconds
  await play(() => clock.time >= end)
}

/** Loading takes the time it takes. */
async function real(until: () => boolean): Promise<void> {
  while (!until()) await new Promise(go => setTimeout(go, 50))
}

// ── time passes without pictures: one of them costs as much as a hundred moments ──

export async function play(until: () => boolean): Promise<void> {
  for (let i = 0; !until(); i++) {
    frame(STEP)
    if (i % 4 === 0) await new Promise(go => setTimeout(go)) // loads and answers come in
  }
}

/** Until the answer is called nothing is drawn. After that frames are steady, however long they take. */
export function holdFrames(): () => void {
  const next = window.requestAnimationFrame
  const held: FrameRequestCallback[] = []
  let time = performance.now()
  window.requestAnimationFrame = turn => {
    time = performance.now() // one frame was asked for before, and may come late: none may seem to be older
    return held.push(turn)
  }
  return () => {
    window.requestAnimationFrame = turn => next(() => turn((time += 1000 * STEP)))
    for (const turn of held.splice(0)) window.requestAnimationFrame(turn)
  }
}
