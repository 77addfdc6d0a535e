/*
 * Gives the boss a mace blow around its landing point, a guard that sends harm back, and a star
 * that falls on a chosen circle. The guard is one flag, countering, which the steps of the first
 * skill raise and lower and which hit and buffHit consult. The star's place is chosen in prepare
 * and its strength at step 0, so neither follows what happens before it lands.
 */
import type { Node } from '#engine'
import { roundUp } from '#fight/runtime/combat/FightCalc'
import { Damage, HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { kv } from '#framework/kv'
import { EffectSimulationType } from '#game/constants/effects'
import { showAround } from '../base/around'
import { strike } from '../shared/strike'
import { GreatBoss, type SkillTimes } from './GreatBoss'

const EFFECTS = 'Fight/Effects/Monster/XingMoWuShi/XingMoWuShi'
const GUARDS = 167 // ms until he is safe

/** The warrior from a star: his mace hurts all around, his guard turns harm back, and he calls his star down. */
export class XingMoWuShi extends GreatBoss {
  override deadShadowShowTime = 1.77
  countering = false
  private weaponGlow: Node | null = null

  override onVisualCreated(): void {
    super.onVisualCreated()
    this.weaponGlow = kv.util.getChildByName(this.visual!, 'WeaponGlow')
    // onDead puts the glow out, so a figure has to be given it expressly.
    this.showGlow(true)
  }
  private showGlow(on: boolean): void {
    if (this.weaponGlow?.isValid) this.weaponGlow.active = on
  }
  override onDead(killer: NetSyncEntity | null, param: HitParam): void {
    this.showGlow(false)
    super.onDead(killer, param)
  }

  protected skillTimes(slot: 0 | 1): SkillTimes {
    if (slot) return [[0, 1800, 2600, 3200], 3333]
    // A guard of 3000 ms has its steps at 167 and 3167 and ends at 3534.
    const ends = GUARDS + this.skillAttr(0)[0]!
    return [[GUARDS, ends], ends + 367]
  }
  protected override prepare(slot: 0 | 1): void {
    // aim also stores the point that doSkillAttack2 strikes, so this must come before its steps.
    if (slot) this.lookAtPos(this.aim())
  }
  private showTrail(): void {
    this.trail.trail(`${EFFECTS}Trail`, this.radius, 'WeaponAnchor', 'Trail')
  }

  override doNormalAttack(index: number): void {
    if (index === 0) {
      this.showTrail()
      this.audioByKey('atk')
    } else if (index === 1) this.smash()
    else this.trail.end()
  }
  private smash(): void {
    const radius = this.attackAoe
    // Centred on the ground below the mace, not on a target, and the effect is as wide as the
    // circle that hurts.
    strike(this, AttackType.Normal, { centre: this.below(0), radius, force: HitParam.highForce })
    showAround(this, `${EFFECTS}Attack`, {
      component: 'XingMoWuShiAttack',
      pos: this.getWorldFirePoint(0),
      rot: this.ahead(),
      size: 2 * radius,
      follow: false,
      objectNodes: ['Stone'],
      scaleNodes: ['Stone'],
    })
    this.audioByKey('atk1')
  }

  // ── his guard ──

  override skill1(): void {
    this.switchAnim('Skill01Start')
  }
  override doSkillAttack1(index: number): void {
    // Step 0 raises the guard and step 1 lowers it.
    this.countering = index === 0
    if (!this.countering) {
      this.channel.end()
      this.switchAnim('Skill01End')
      return
    }
    this.channel.glow(`${EFFECTS}Skill01`, {
      pos: this.getWorldFirePoint(1),
      rot: this.ahead(),
      size: 1.5 * this.radius,
      follow: false,
      objectNodes: ['Scale'],
      scaleNodes: ['Scale'],
    })
    this.switchAnim('Skill01Loop')
    this.audioByKey('atk2')
  }
  protected override breakOff(): void {
    super.breakOff()
    // Without this a frozen boss would keep his guard, since the step that lowers it no longer
    // comes.
    this.countering = false
  }
  /** What was turned back before ends here: two of his kind would pass it on for ever. */
  override hit(...blow: Parameters<GreatBoss['hit']>): void {
    const [{ dmg }, type, attacker] = blow
    // Harm is negative: with a share of a half, −301 becomes 150.5, is rounded up to 151 and goes
    // back as −151. While he guards, a reflected blow is neither suffered nor returned.
    if (!this.countering) super.hit(...blow)
    else if (type !== DamageType.Reflect) this.reflect(attacker, -roundUp(Math.abs(dmg) * this.skillAttr(0)[1]!))
  }
  override buffHit(...tick: Parameters<GreatBoss['buffHit']>): void {
    const [{ dmg }, releaser] = tick
    // A tick goes back whole, without the share that hit applies.
    if (this.countering) this.reflect(releaser, dmg)
    else super.buffHit(...tick)
  }
  private reflect(who: NetSyncEntity | null, dmg: number): void {
    // If the harm is his own, or its source is gone or dead, it is simply lost; he doesn't suffer
    // it either.
    if (who === this || !who?.isAlive()) return
    who.hit(new Damage(dmg), DamageType.Reflect, this, new HitParam())
    this.audioByKey('hit')
  }

  // ── his star ──

  override doSkillAttack2(index: number): void {
    const [, grids, , multiple] = this.skillAttr(1)
    const centre = this.ultimateShootPoint
    const radius = hGridToMeter(grids!)
    if (index === 0) {
      // The blow at step 2 is reckoned with this snapshot, so a buff gained or lost in between
      // doesn't change it.
      this.cachedAttribute = this.attribute.snapshot()
      this.showTrail()
      this.audioByKey(fight.speed === 1 ? 'ult' : 'ult3')
    } else if (index === 1) {
      // The fall goes by the fight's speed, like the steps, to keep pace with the blow that
      // follows 800 ms later.
      const falling = { simulation: EffectSimulationType.ByFightSpeed, objectNodes: ['Column'], scaleNodes: ['Column'] }
      showAround(this, `${EFFECTS}Skill02`, { pos: centre, size: 2 * radius, follow: false, ...falling })
      const from = { pos: this.getWorldFirePoint(2), size: 2 * this.radius, follow: false }
      showAround(this, `${EFFECTS}FireTrail`, from)
      this.audioByKey('ult2')
    } else if (index === 2) {
      fight.presentation.shakeCamera()
      const blow = { centre, radius, layers: this.skillLayers(1), type: DamageType.Ranged }
      strike(this, AttackType.Skill1, { ...blow, strength: this.cachedAttribute, param: { multiple } })
      this.audioByKey('ult1')
    } else this.trail.end()
  }
}
entities({ xingMoWuShi: XingMoWuShi })
