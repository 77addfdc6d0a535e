import { tween } from '#engine'
import { _EffectParam } from '#fight/effects/_EffectParam'
import { ahead } from '#fight/runtime/angles'
import { fight } from '#fight/runtime/current'
import { killVisual as takeVisual } from '#fight/runtime/entity/visual'
import { EntityType, FightType, TargetType } from '#fight/runtime/enums'
import { NetSync } from '#fight/runtime/NetSync'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'
import { showAround } from './around'
import { paint } from './looks'

// How enemies leave the field. Seconds of the screen: the speed of the fight changes none of them.

const SLIDE = { seconds: 0.2, way: 3.5 } // m
const EXPLODES = 0.88 // after the last clip, at the height of the brightest pulse
const PULSES = [
  [0.25, 0.75],
  [0.15, 0],
  [0.2, 0.75],
  [0.1, 0],
  [0.2, 1],
  [0.1, 0],
] as const
const SHOW = 2.5
const DISSOLVES = 1.5
const LARGEST = 3.5

const isHeldInMaze = (fighter: _FighterBase) => !!fight.mode.walked && fight.logic.isLogicPause(false, fighter)

/** Its end must not hang on a picture that never came, nor a copy's on a flight that is left out. */
export function killVisual(fighter: _FighterBase): Promise<void> {
  if (fighter.arguments.isSixEar && isLeaving(fighter) && !flees(fighter)) fight.logic.setSixEarEffectDone()
  if (!fighter.visual && isLeaving(fighter)) {
    if (fighter.arguments.boss && !isHeldInMaze(fighter)) leaveBossLoot(fighter)
    else if (flees(fighter)) fighter.setSixEarEffectDone()
  }
  return takeVisual(fighter)
}

/** Not when the field is cleared, nor when its visual comes too late. */
const isLeaving = ({ type, entityId }: _FighterBase) =>
  (type === EntityType.Enemy || type === EntityType.EnemyClone) && fight.fighting && NetSync.inst.isValid(entityId)

const flees = ({ arguments: { isSixEar } }: _FighterBase) =>
  !!isSixEar && fight.type === FightType.barrier && !fight.logic.levelFinished

/** Its visual goes back to the others when this is over. */
export async function visualCleanup(fighter: _FighterBase): Promise<void> {
  fighter.walk?.stop()
  fighter.underHitTween?.stop()
  fighter.underHitting = false
  if (!isLeaving(fighter)) return
  fighter.refreshMaterial()
  if (fighter.arguments.boss) await fighter.visualCleanupBoss(fallBack(fighter))
  else if (flees(fighter)) {
    fight.presentation.showSixEar(fighter, 1)
    fighter.setSixEarEffectDone()
  } else fighter.showDeadEffect()
}

export function showDeadEffect(fighter: _FighterBase): void {
  const mayBeHeld = fight.mode.walked || fight.type === FightType.warpath
  if (mayBeHeld && fight.logic.isLogicPause(false, fighter)) return
  const size = fighter.deadEffectSize < 0 ? 2 * fighter.radius : fighter.deadEffectSize
  showAround(fighter, 'Fight/Effects/Common/CommonDead', { pos: fighter.getCenter(), size, follow: false })
}

// ── a boss ──

/** It is thrown on its back; answers how long its last clip takes. */
function fallBack(boss: _FighterBase): number {
  const visual = boss.visual!
  fight.scope.after(boss.deadShadowShowTime, () => {
    if (!boss.deadShadow) return
    if (boss.shadow) boss.shadow.active = false
    boss.deadShadow.active = true
  })
  const clip = boss.arguments.heroType ? 'Dead' : 'Die'
  boss.switchAnim(clip)
  const { x, z } = ahead(boss, boss.angle, fight.mode.walked ? 0 : -SLIDE.way)
  const down = () => boss.onBossDown()
  boss.walk = tween(visual).to(SLIDE.seconds, { x, y: 0, z }, 'quadOut').call(down).start()
  return boss.animation?.state(clip)?.length ?? 0
}

/** A flyer lies on the ground now. */
export function onBossDown(boss: _FighterBase): void {
  const { visual, shadow, deadShadow, targetType, airY, airShadownSize } = boss
  if (!visual?.isValid || targetType !== TargetType.Air) return
  if (shadow) {
    shadow.setPos(0, -visual.y, 0)
    shadow.scale = airShadownSize + (1 - airShadownSize) * (1 - (airY && visual.y / airY))
  }
  if (deadShadow) deadShadow.y = -visual.y
}

export async function visualCleanupBoss(boss: _FighterBase, clipLength: number): Promise<void> {
  if (isHeldInMaze(boss)) return
  const { scope } = fight
  await scope.wait(clipLength)
  boss.setDissolve(0)
  boss.setDissolveColor()
  const look = { power: 0 }
  const pulses = tween(look)
  const glow = () => boss.onBossDeadTintUpdate(look.power)
  for (const [seconds, power] of PULSES) pulses.to(seconds, { power }, 'linear', glow)
  boss.deadTween = pulses.start()
  scope.after(EXPLODES, () => {
    boss.showBossExp()
    leaveBossLoot(boss)
  })
  await scope.wait(SHOW)
}

export function onBossDeadTintUpdate(boss: _FighterBase, power: number): void {
  paint(boss, 'tintPower', power)
}

/** What others leave at once. The level ends only after it. */
export function leaveBossLoot(boss: _FighterBase): void {
  if (boss.boosExploded) return
  boss.boosExploded = true
  boss.showCoin()
  boss.checkKey()
  boss.checkItem()
  void gb.AudioHelper.playEffect('fight_boss_die')
  fight.logic.setBossEffectDone()
}

export function showBossExp(boss: _FighterBase): void {
  const { visual, shadow, deadShadow, deadEffectAnchor, deadEffectSize, height } = boss
  const { heroType } = boss.arguments
  const body = heroType ? deadShadow : deadEffectAnchor
  const param = _EffectParam.get().reset({
    prefab: 'Fight/Effects/Common/BossExp01',
    component: 'ZhuGeLiangBallExp',
    pos: body?.worldPos ?? { x: boss.x, y: boss.y, z: boss.z },
    size: Math.min(LARGEST, deadEffectSize < 0 ? height : deadEffectSize),
    playOnEnd: true,
  })
  fight.presentation.showCommonEffectV2(param)
  for (const shade of [shadow, deadShadow]) if (shade) shade.active = false
  if (heroType && visual) visual.active = false
  else dissolve(boss)
  fight.presentation.shakeCamera()
}

function dissolve(boss: _FighterBase): void {
  const dust = { amount: 0 }
  const step = () => boss.setDissolve(dust.amount)
  tween(dust).to(DISSOLVES, { amount: 0.9 }, 'linear', step).start()
}
