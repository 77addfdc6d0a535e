import type { Vec3 } from '#engine'
import { aimOfHeading } from '#fight/runtime/angles'
import type { EntityKey } from '#fight/runtime/entityKeys'
import { AttackType } from '#fight/runtime/enums'
import type { EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'
import { launch } from './shots'

/** How an archer handles his bow, in ms. */
interface Bow {
  first: number // his first shot
  draws: number // from a shot until he draws anew
  rests: number // after the last
}

/** The steps of an archer's ultimate of several volleys. The less time between two shots, the faster he draws. */
export class Volleys {
  private speed = 1

  constructor(
    private readonly archer: _FighterBase,
    private readonly bow: Bow,
  ) {}

  /** Step 0 begins the ultimate; then odd steps shoot, and even steps draw the bow again. */
  times(volleys: number, gap: number): [steps: number[], end: number] {
    const { first, draws, rests } = this.bow
    this.speed = Math.max(1, (2 * draws) / gap)
    const shots = Array.from({ length: volleys }, (_, i) => first + i * gap)
    const steps = [0, ...shots.flatMap(shot => [shot, shot + draws / this.speed])]
    return [steps, steps.at(-1)! + rests]
  }

  /** Plays the clip of a step. True when it is a shot: then the caller sends off the arrows. */
  step(index: number): boolean {
    if (index === 0) return false
    const isShot = index % 2 === 1
    this.archer.switchAnim(isShot ? 'Skill02Shoot' : 'Skill02Back', this.speed)
    return isShot
  }
}

/** Directions of several shots side by side, `apart` degrees from one to the next. The archer faces the middle one. */
export function fan({ angle }: _FighterBase, { x, z }: Vec3, shots: number, apart: number): Vec3[] {
  const { y } = aimOfHeading(angle)
  return Array.from({ length: shots }, (_, i) => ({ x, y: y + (i - (shots - 1) / 2) * apart, z }))
}

/** The radius (m) that the size of an archer's shots follows. The monkey's copy of an archer has smaller shots. */
export const girth = (archer: _FighterBase) => archer.getOriginRadius() * (archer.arguments.isSixEar ? 0.75 : 1)

/** One volley of his ultimate, from one of his fire points. The arrows pierce whom they strike. */
export function shootFan(archer: _FighterBase, key: EntityKey, firePoint: number, radius: number, more: EntityArgs) {
  if (!archer.firePoint[firePoint]) return
  const [, , arrows, apart, multiple] = archer.skillAttr(1) as [0, 0, number, number, number]
  const from = archer.getWorldFirePoint(firePoint)
  const flight = { ...from, speed: archer.bulletSpeed, duration: gb.Database.fight_config.getBulletFlyTimeLimit() }
  const blow = { penetrate: true, bulletAttackType: AttackType.Skill2, fightCalcParam: { multiple } }
  for (const dir of fan(archer, kv.util.lookAtPos(from, archer.targetPos), arrows, apart))
    launch(archer, key, radius, { dir, ...flight, ...blow, ...more })
  archer.audioUltimate()
}
