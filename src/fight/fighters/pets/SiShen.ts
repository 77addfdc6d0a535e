/*
 * Ends a weak foe outright and, with the fifth skill, heals its friends for it. Each try at coming
 * looks for a target anew; if nobody is weak enough, appear returns false, nothing is spent and
 * the pet stays ready. Once it has come, glow, slash and kill follow at 300, 830 and 966 ms, all
 * placed by the showPos that createBehideTarget has set.
 */
import { burst } from '#fight/effects/play'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { HitParam } from '#fight/runtime/combat/hits'
import { entities } from '#fight/runtime/Entity'
import { kv } from '#framework/kv'
import { RestingPet } from './kinds'

/** Takes those who are nearly dead, even bosses. Their life goes to the whole side. */
class SiShen extends RestingPet {
  protected override readonly rest = 1
  override showScale = 2

  protected override appear(): boolean {
    const [share] = this.skill1Attr as [number]
    // With a share of 0.2, a foe of 1000 hit points can be taken at 200 or less.
    const weak = this.foes().filter(({ attribute: { hp, maxHp } }) => hp <= maxHp * share)
    this.target = this.getFrontMostTarget(weak)
    if (this.target) this.createBehideTarget(this.target)
    return !!this.target
  }
  protected override doSkill(): void {
    this.makeAttack(
      [
        [300, () => this.gather('SiShen/SiShenGlow', { size: 1.5, speed: 0.75 })],
        [830, () => this.slash()],
        [966, () => this.take()],
      ],
      1410,
    )
  }
  private slash(): void {
    const { x, y, z } = this.showPos
    burst('Fight/Effects/Pet/SiShen/SiShenSlash', { x, y: y + 4, z }, this.showScale, {
      rot: { x: 0, y: this.heading, z: 0 },
      objectNodes: ['Slash'],
      scaleNodes: ['Slash'],
    })
    this.audioByKey('ult')
  }
  private take(): void {
    const { target } = this
    // The foe was picked 966 ms earlier and may have fallen since; then nobody is healed either.
    if (!target?.isAlive()) return
    target.instantKill(this, HitParam.getParamByPos(target, this.showPos, HitParam.mediumForce))
    if (!this.skill5Attr) return
    const [share] = this.skill5Attr as [number]
    for (const friend of this.friends()) friend.heal(FightCalc.healByValue(friend.attribute.maxHp * share, friend))
    void kv.audio.playEffect('Audio/Fight/heal_loop_01')
  }
}
entities({ siShen: SiShen })
