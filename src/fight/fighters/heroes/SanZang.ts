/*
 * Shoots as the normal attack, heals and strengthens his allies as the timed skill, and brings a
 * hand down on a crowded place as the ultimate. The relic changes the numbers of the skill and the
 * kind of buff, but not the course of it. In the ultimate the first step only shows the summoning;
 * the place is chosen at the second one, when the hand is cast.
 */
import { Buff } from '#fight/runtime/combat/Buff'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, BuffType, SearchEntityType, SearchTargetType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import { EffectSimulationType } from '#game/constants'
import type { _FighterBase } from '../_FighterBase'
import { showAround } from '../base/around'
import { releaser } from '../base/ranged'
import { cast, crowdedPlace, shoot } from '../shared/shots'
import { TimedHero } from '../shared/TimedHero'

const EFFECTS = 'Fight/Effects/Hero/SanZang/SanZang'

/** His sutras heal everybody and lend them strength. A golden hand comes down from heaven. */
export class SanZang extends TimedHero {
  override doNormalAttack(): void {
    shoot(this, 'sanZangBullet', `${EFFECTS}Bullet`)
  }

  protected skillTimes(): AttackTimeline {
    return this.clampTimeByAttackSpeed([870], 1167)
  }
  override doSkillAttack1(): void {
    const relic = this.relicAttr()
    const [, plain, up, duration] = this.skillAttr(0)
    // Relic values win, and the skill's own fill the gaps: plain 1 and up 0.2 with a relic of
    // [1.5] give a multiple of 1.5 and a value of 0.2. Only a missing entry is filled, a 0 stands.
    // The duration is the skill's in both cases.
    const [multiple = plain, value = up, secValue = 0] = relic ?? []
    const friends = fight.getAllTargets(this.type, SearchEntityType.All, SearchTargetType.Ally, true, this)
    for (const friend of friends) {
      friend.heal(FightCalc.heal(this, friend, AttackType.Skill1, { multiple }), true, this)
      this.bless(friend, { value, secValue, duration }, !!relic)
    }
    // The second fire point if he has one, else the middle of his body.
    const pos = this.firePoint[1]?.worldPos ?? this.getCenter()
    showAround(this, `${EFFECTS}Skill01${relic ? 'Relic' : ''}`, { pos, size: 5 * this.radius, follow: false })
    this.audioByKey('heal')
  }
  private bless(friend: _FighterBase, strength: Partial<Buff>, alsoFaster: boolean): void {
    // The type of the buff and the method that takes it must change together, so one flag decides
    // both.
    const type = alsoFaster ? BuffType.AttackAndSpeedUp : BuffType.AttackUp
    // A new buff for each friend, so that no two of them share one object.
    const buff = new Buff({ type, ...strength, ...releaser(this) })
    // The last argument is false only when he blesses himself.
    if (alsoFaster) friend.attackAndSpeedUp(buff, 0, friend !== this)
    else friend.attackUp(buff, 0, friend !== this)
  }

  protected override ultimateTimes(): [number[], number] {
    return [[0, 874], 1467]
  }
  override doSkillAttack2(index: number): void {
    if (index === 0) {
      showAround(this, `${EFFECTS}Summon`, { size: this.radius })
      this.audioByKey('ult2')
      return
    }
    const [range, grids] = this.skillAttr(1) as [number, number]
    const radius = hGridToMeter(grids)
    // Found once and used for both the hand that hits and the hand that is seen, so they can't
    // come down in different places.
    const pos = crowdedPlace(this, range, radius)
    cast(this, 'sanZangHand', 1, radius, { ...pos, angle: 0 })
    // The cast takes a radius and the picture a full width, hence twice the value here.
    showAround(this, `${EFFECTS}Skill02`, {
      component: 'SanZangHandEffect',
      pos,
      size: 2 * radius,
      follow: false,
      simulation: EffectSimulationType.ByFightSpeed,
      objectNodes: ['Scale', 'Rotate', 'RotateAndPos'],
      scaleNodes: ['Scale', 'Rotate', 'RotateAndPos'],
      positionNodes: ['RotateAndPos'],
    })
    this.audioUltimate()
  }
}
entities({ sangZang: SanZang })
