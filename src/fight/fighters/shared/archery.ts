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

/** An ultimate of several volleys: he shoots, draws anew and shoots again, the faster the shorter the time between. */
export class Volleys {
  private speed = 1

  constructor(
    private readonly archer: _FighterBase,
    private readonly bow: Bow,
  ) {}

  /** Begins at once; then shots and draws take turns. */
  times(volleys: number, gap: number): [steps: number[], end: number] {
    const { first, draws, rests } = this.bow
    this.speed = Math.max(1, (2 * draws) / gap)
    const shots = Array.from({ length: volleys }, (_, i) => first + i * gap)
    const steps = [0, ...shots.flatMap(shot => [shot, shot + draws / this.speed])]
    return [steps, steps.at(-1)! + rests]
  }

  /** Moves him. True when the arrows fly. */
  step(index: number): boolean {
    if (index === 0) return false
    const isShot = index % 2 === 1
    this.archer.switchAnim(isShot ? 'Skill02Shoot' : 'Skill02Back', this.speed)
    return isShot
  }
}

/** Aims side by side, so many degrees apart; the middle is where he faces. */
export function fan({ angle }: _FighterBase, { x, z }: Vec3, shots: number, apart: number): Vec3[] {
  const { y } = aimOfHeading(angle)
  return Array.from({ length: shots }, (_, i) => ({ x, y: y + (i - (shots - 1) / 2) * apart, z }))
}

/** What his shots are measured by, in metres. Those of the monkey's copy are smaller than he is. */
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
