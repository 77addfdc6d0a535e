import type { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import { gb } from '#game/gb'
import type { AttackKind } from '../_FighterBase'
import { Channelling } from './Channelling'
import { type Slash, showSlash } from './slash'

/**
 * What heroes have in common: a skill of their own, that now and then takes the place of a normal attack, an ultimate,
 * and perhaps a relic.
 */
export abstract class Hero extends Channelling {
  protected blades: readonly Slash[] = [] // that a normal attack shows; none for heroes who shoot

  /** A hero whom the debug panel has switched off doesn't attack. */
  override makeAttack(timeline: AttackTimeline, kind: AttackKind): void {
    if (fight.logic.isHeroDisable(this.arguments.id ?? '')) return
    if (kind === AttackType.Skill2 || !this.useSkill()) this.begin(timeline, kind)
  }
  /** Runs when a normal attack is due. True when the hero's own skill was due, too, and has begun in its place. */
  protected useSkill(): boolean {
    return false
  }
  protected begin(timeline: AttackTimeline, kind: AttackKind): void {
    super.makeAttack(timeline, kind)
  }

  /** With a blade, the first step of the attack only shows its track; the later steps strike. */
  override doNormalAttack(index: number): void {
    if (index > 0 || !this.blades.length) super.doNormalAttack(index)
    else {
      this.slash(...this.blades)
      this.audioAttack()
    }
  }
  protected slash(...slashes: readonly Slash[]): void {
    for (const slash of slashes) showSlash(this, slash, this.bladeSize())
  }
  protected bladeSize(): number {
    return 2 * this.radius
  }

  /** Kills give energy, so an ultimate may begin during the last one, which then can't end its sounds and glows. */
  override doUltimate(): void {
    this.channel.end()
    super.doUltimate()
    const times = this.ultimateTimes()
    if (times) this.makeAttack(this.clampSkillTime(...times), AttackType.Skill2)
  }
  /** When each step of the ultimate comes, and when it ends, in ms. */
  protected ultimateTimes(): [steps: number[], end: number] | null {
    return null
  }

  /** The numbers of the hero's relic, or null without it. Only the player's side has relics. */
  protected relicAttr<T = number[]>(): T | null {
    const relic = fight.logic.getRelicByHero(this.arguments.id ?? '', this)
    return relic && gb.Database.relic.getAttr(relic.id)
  }

  /** Grid units in metres, for skills with which the monkey's copy of a hero reaches farther than the hero himself. */
  protected reach(grids: number): number {
    return hGridToMeter(grids) * (this.arguments.isSixEar ? gb.Database.fight_config.getSixEarsSkillScale() : 1)
  }

  /** Resets what the hero's own skill waits for: after his death and after each level. The maze is one long level. */
  protected startOver(): void {}
  override onLevelFinished(): void {
    super.onLevelFinished()
    if (!fight.mode.walked) this.startOver()
  }
  override onDead(killer: NetSyncEntity | null, param: HitParam): void {
    super.onDead(killer, param)
    this.startOver()
  }
}
