/*
 * Starts fights and levels. `init` clears away the previous fight and sets up config, rules and
 * view; `begin` then sets things moving, through the mode's own `onBegin` if it has one. Later
 * levels enter through `nextLevel` or `loadNextWarpath`, which wait for the loading screen.
 * Delayed steps hang on the fight's scope, so what was planned for one fight does not reach into
 * the next.
 */
import { scene } from '#engine'
import type { FightCamera } from '#fight/effects/FightCamera'
import { modeOf } from '#fight/modes/FightMode'
import { kv } from '#framework/kv'
import { NewbieFightFlag } from '#game/constants'
import { gb } from '#game/gb'
import type { Fight } from '../Fight'
import { NetSync } from '../NetSync'
import { Scope } from '../scope'
import type { FightSetup, FightView } from '../types'
import { armLordSkillHint } from './hints'

const MUSIC_VOLUME = 0.3

/** Everything stands ready, nothing moves yet. */
export function init(fight: Fight, setup: FightSetup, view: FightView | null, background: string): void {
  const mode = modeOf(setup.type)
  // Comes before the rest because it ends the old scope and sets `fight.config`, which updateBoss
  // reads below.
  prepare(fight, setup)
  if (background) fight.loadedBg = background
  fight.speed = mode.speedsUp ? setup.speedUp.speed : 1
  fight.logic = new mode.rules()
  fight.view = view
  updateBoss(fight)
  if (mode.cards === 'first') view?.initActions()
  view?.getReady()
  if (!mode.cards) view?.initActions()
  fight.logic.init()
  if (mode.music && !kv.custom.showingComic) playMusic(mode.music)
}

const playMusic = (id: string) => void kv.audio.playMusic(gb.Database.audio.getPath(id), true, MUSIC_VOLUME)

function prepare(fight: Fight, setup: FightSetup): void {
  leaveNobody(fight)
  kv.custom.fight = fight
  fight.introTime = metLord() ? gb.Database.fight_config.getIntroTime() : 0
  fight._recentlyTurnFrame = -1
  fight.config = setup
  fight.type = setup.type
  // Looked up once and kept for later fights; the init below runs for each of them.
  fight.camera ??= scene.find('Camera')!.need<FightCamera>('FightCamera')
  fight.camera.init(() => fight.cameraMoved())
  fight.presentation.init()
  NetSync.inst.begin(fight)
}

/** The last fight may still stand behind its result. */
function leaveNobody(fight: Fight): void {
  fight.scope.end()
  fight.scope = new Scope()
  NetSync.inst.end()
  fight.clearRosters()
}

const metLord = () => !gb.NewbieHelper.withoutNewbieFightFlag(NewbieFightFlag.MEET_LORD)

function updateBoss(fight: Fight): void {
  const { level, levels } = fight.config.chapter
  // A level beyond the list counts as no boss.
  fight.isBoss = levels[level]?.boss === 1
}

export function begin(fight: Fight): void {
  const { onBegin, firstLevel = fight.config.chapter.level } = fight.mode
  fight.fighting = true
  fight.pausing = false
  restartLevelTime(fight)
  fight.presentation.getReady()
  // Such a mode does everything else itself: neither the view, the rules nor the walk in is
  // started here.
  if (onBegin) {
    onBegin(fight)
    return
  }
  fight.view?.begin()
  fight.logic.begin()
  introduce(fight, firstLevel)
  if (!kv.custom.showingComic) gb.AudioHelper.playEffect('battle_begin')
}

function restartLevelTime(fight: Fight): void {
  fight.elapseTime = 0
  fight.timeEvents = []
}

/** The heroes walk in, then the bars, then the enemies. */
function introduce(fight: Fight, level: number): void {
  const { scope, introTime, speed, logic } = fight
  logic.levelIntro()
  // Both waits shrink with the speed. With introTime 1 and speed 2 the bars come after 0.45 s and
  // the level after 0.55 s.
  scope.after((introTime - 0.1) / speed, () => fight.view?.intro())
  scope.after((introTime + 0.1) / speed, () => logic.levelBegin(level))
}

/** The next level is loaded, and covered by the cut scene. */
export async function nextLevel(fight: Fight): Promise<void> {
  // Taken before the wait: by the time the cut scene is gone, `fight.scope` may belong to another
  // fight, and only the old one tells that this one is over.
  const { scope, view } = fight
  fight.config.chapter.level++
  updateBoss(fight)
  for (const player of fight.players) player.backToPreferPos()
  fight.camera.reset()
  view?.getReady(true)
  fight.presentation.getReady()
  await gb.FightLoading.inst.hideCutScene()
  if (scope.over) return
  view?.begin(false)
  introduce(fight, fight.config.chapter.level)
  restartLevelTime(fight)
  // Must follow restartLevelTime, which empties timeEvents; a hint armed earlier would be lost.
  armLordSkillHint(fight)
  if (gb.NewbieHelper.newbieFight()) fight.startSecondHeroCounter()
}

const LAST_LOOK = 0.3 // s at the full bar

/** The level that the player has challenged; his heroes stand there already. */
export async function loadNextWarpath({ scope, view, logic }: Fight): Promise<void> {
  const error = await gb.FightLoading.inst.loadUpcomingWarpathLevel()
  if (scope.over) return
  if (error) {
    view?.onWarpathFightLoadFailed?.()
    return
  }
  await scope.wait(LAST_LOOK)
  await gb.FightLoading.inst.hideCutScene()
  if (scope.over) return
  view?.onWarpathFight?.()
  // Begins directly, without `introduce`, as nobody has to walk in.
  logic.levelBegin(0)
}
