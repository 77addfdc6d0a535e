/*
 * Makes a training post hit back as usual and, when its clock allows, spin instead. The clock is
 * looked at only when an attack is due, so a spin takes the place of a normal attack. The steps
 * are laid out so that their index tells what to do: the first begins the spin, the last breaks it
 * off, and those between strike.
 */
import { HitParam } from '#fight/runtime/combat/hits'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import type { AttackTimeline } from '#fight/runtime/types'
import type { AttackKind } from '../_FighterBase'
import { Channelling } from '../shared/Channelling'
import { countAfterLevel, countedMs } from '../shared/skillClock'
import { strike } from '../shared/strike'

const ROUND = 333 // ms
const REACH = 4 // of its own radii

/** A training post that has had enough: from time to time it spins and hits all around it. */
export class LianXiZhuang extends Channelling {
  override deadShadowShowTime = 0.5
  lastSpinTime = 0 // ms since then

  override onPreTurnFrame(): void {
    super.onPreTurnFrame()
    this.lastSpinTime += countedMs(this)
  }
  override onLevelFinished(): void {
    super.onLevelFinished()
    this.lastSpinTime = countAfterLevel(this.lastSpinTime)
  }

  override makeAttack(timeline: AttackTimeline, kind: AttackKind): void {
    const [cooldown, hits] = this.skillAttr(0) as [number, number]
    if (this.lastSpinTime < cooldown) {
      super.makeAttack(timeline, kind)
      return
    }
    // Counted from the beginning of the spin, so the spin itself is part of the waiting time.
    this.lastSpinTime = 0
    // One step to begin and one for each hit, half a round apart. Four hits give 0, 166.5, 333,
    // 499.5 and 666; the end is at 1332, and the closing step, index 5, comes 66 before it.
    const steps = Array.from({ length: hits + 1 }, (_, i) => (i * ROUND) / 2)
    const end = ROUND * hits
    super.makeAttack(this.clampTimeByAttackSpeed([...steps, end - 66], end), AttackType.Skill2)
  }

  override doNormalAttack(index: number): void {
    super.doNormalAttack(index)
    this.audioByKey('atk', 2)
  }
  override doSkillAttack2(index: number): void {
    const [, hits, multiple] = this.skillAttr(0)
    if (index === 0) this.begin()
    else if (index > hits!) this.breakOff()
    else
      strike(this, AttackType.Skill2, {
        radius: REACH * this.radius,
        layers: this.skillLayers(0),
        strength: this.cachedAttribute,
        force: HitParam.highForce,
        param: { multiple },
      })
  }
  private begin(): void {
    // The strength is taken once, so a buff or its end during the spin doesn't change the later
    // hits. It must happen at index 0, before the first of them.
    this.cachedAttribute = this.attribute.snapshot()
    this.channel.glow('Fight/Effects/Monster/LianXiZhuang/LianXiZhuangSpin', { instantStopNodes: ['Spin4'] })
    void this.channel.play('ult')
  }
}
entities({ lianXiZhuang: LianXiZhuang })
