/*
 * Heals with hearts and, in her ultimate, pours her own energy into her allies turn by turn. Two
 * flags carry the ultimate: one is set when it starts, the other when the giving opens, and the
 * per-turn hook gives only under the second. It ends through stopHealEnergy, when she has nothing
 * left or nobody can take more, or when death, control or the end of the level cuts it short.
 */
import { TURN } from '#fight/runtime/clocks'
import type { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { AttackType, EntityType, FightEvents, PosType, SearchEntityType, SearchTargetType } from '#fight/runtime/enums'
import type { EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import type { _FighterBase } from '../_FighterBase'
import { HOLD } from '../base/ultimate'
import { EnergyBeams } from '../shared/EnergyBeams'
import { Healer } from '../shared/Healer'
import { shoot } from '../shared/shots'

const EFFECTS = 'Fight/Effects/Hero/DiaoChan/DiaoChan'
const ID = '11'
const OPENS = 1000 // ms

/** Her hearts heal and hurry on. Her ultimate is what the others make of it: she gives them all her energy. */
export class DiaoChan extends Healer {
  private aboutToHealEnergy = false // she has begun, and gives nothing yet
  private healingEnergy = false
  private readonly beams = new EnergyBeams(this, `${EFFECTS}EnergyBeam`)

  /** Whether her card may be tapped depends on the others' energy, too. */
  override onEntityCreate(args: EntityArgs): void {
    super.onEntityCreate(args)
    const tell = ({ type, arguments: { id } }: NetSyncEntity) => {
      // Passes the news on in her own name, so that whoever listens for her looks again. Leaving
      // out her own id keeps her from answering herself without end.
      if (type === EntityType.Player && id !== ID) kv.event.emit(FightEvents.ON_ENERGY_CHANGED, this)
    }
    kv.event.on(FightEvents.ON_ENERGY_CHANGED, tell, this)
  }

  override doNormalAttack(): void {
    shoot(this, 'diaoChanBullet', `${EFFECTS}Bullet`)
  }
  /** She never cares for one alone, if she can care for two. */
  protected override chooseFriends(count: number): _FighterBase[] {
    const friends = super.chooseFriends(count)
    // A second friend is sought only if more than one was asked for and just one was found. With a
    // count of 2 and one friend found, the extra one joins; if there is none, the single friend
    // stays.
    const another = count > 1 && friends.length === 1 && fight.getOneExtraWeakestTarget(this.type, friends)
    return another ? [...friends, another] : friends
  }
  override doSkillAttack1(): void {
    this.throwHearts('diaoChanGreenBullet', `${EFFECTS}Heart`, this.skillAttr(0)[4]!)
    this.audioByKey('atk1')
  }

  // ── she gives her energy away ──

  override onUltimate(heroId: string): void {
    const { levelStarted, levelFinished, levelFinishing } = fight.logic
    if (!levelStarted || levelFinished || levelFinishing || !this.isAlive()) return
    if (heroId !== ID || this.type !== EntityType.Player || !this.attribute.fullEnergy() || this.isNobodyInNeed())
      return
    // Both flags are needed: the first covers the time before the giving opens, the second the
    // giving itself.
    if (this.aboutToHealEnergy || this.healingEnergy) return // another tap would begin it anew, for ever
    this.doUltimate()
    fight.pauseForTime(HOLD)
  }
  override autoUltimate(): void {
    if (!this.isNobodyInNeed() && !this.aboutToHealEnergy && !this.healingEnergy) this.doUltimate()
  }
  private isNobodyInNeed(): boolean {
    return fight.isAllEnergyFull(this.type, ID)
  }

  override doUltimate(): void {
    // This way makes a plain attack and leaves both flags down, so no energy is given.
    if (this.arguments.isSixEar) {
      this.makeAttack(this.skillTimes(), AttackType.Normal)
      return
    }
    this.aboutToHealEnergy = true
    super.doUltimate()
  }
  protected override ultimateTimes(): [number[], number] {
    // The first number of the skill is energy per second. At 20 a full 100 lasts 5 seconds, so the
    // ultimate takes 2000 + 5000 = 7000 ms, with the giving opened at 1000.
    return [[0, OPENS], 2000 + (100 / this.skillAttr(1)[0]!) * 1000]
  }
  override doSkillAttack2(index: number): void {
    if (index === 0) {
      this.channel.glow(`${EFFECTS}HealZone`)
      return
    }
    // From here on the turns do the work: onLateTurnFrame sees this flag and calls give.
    this.healingEnergy = true
    this.aboutToHealEnergy = false
    void this.channel.play('ult')
  }

  override onLateTurnFrame(): void {
    super.onLateTurnFrame()
    if (this.healingEnergy && this.isAlive() && !fight.logic.isLogicPause(false, this)) this.give()
  }
  /** A faster fight has no more turns for it. */
  private give(): void {
    const { attribute } = this
    // One turn's part of the rate per second, but never more than she has left. With a rate of 20,
    // a turn of 50 ms would take 1.
    const amount = Math.min(attribute.energy, (this.skillAttr(1)[0]! / 1000) * TURN)
    const receivers = amount > 0 ? this.receivers() : []
    // Updated even with an empty list, before the decision to stop.
    this.beams.update(receivers)
    if (!receivers.length) {
      this.stopHealEnergy()
      return
    }
    attribute.updateEnergy(-amount, true)
    // The bonus comes on top of what she pays. If she pays 1 with a multiple of 0.5 and three
    // friends can take it, each gets 1.5 / 3 = 0.5. The list is not empty here, so the division
    // holds.
    const share = (amount * (1 + attribute.skill2Multiple)) / receivers.length
    for (const friend of receivers) friend.healEnergy(share, false)
  }
  private receivers(): _FighterBase[] {
    const friends = fight.getAllTargets(this.type, SearchEntityType.All, SearchTargetType.Ally, true, this)
    // Those who are full drop out, so the others get larger shares. She herself must stay out, or
    // she would be paying herself. On the side that is not the player's, only fighters with a
    // heroType receive.
    return friends.filter(
      friend =>
        friend !== this &&
        friend.posType !== PosType.Lord &&
        !friend.attribute.fullEnergy() &&
        (this.type === EntityType.Player || friend.arguments.heroType),
    )
  }

  /**
   * Lowers both flags and puts out zone and beams. By default it also frees her for the next
   * attack; the callers on death, control and level end pass false, so that she isn't sent back to
   * idling there.
   */
  stopHealEnergy(endsAttack = true): void {
    this.aboutToHealEnergy = this.healingEnergy = false
    this.channel.end()
    this.beams.end()
    if (!endsAttack) return
    this.attacking = false
    this.attackDone()
    this.idle()
  }
  override onDead(killer: NetSyncEntity | null, param: HitParam): void {
    this.stopHealEnergy(false)
    super.onDead(killer, param)
  }
  override onControl(): void {
    this.stopHealEnergy(false)
  }
  override onLevelFinished(): void {
    this.stopHealEnergy(false)
    super.onLevelFinished()
  }
}
entities({ diaoChan: DiaoChan })
