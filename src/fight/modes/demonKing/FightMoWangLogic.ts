import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { turnMs } from '#fight/runtime/clocks'
import { Buff } from '#fight/runtime/combat/Buff'
import { fight } from '#fight/runtime/current'
import { BuffCategory, BuffType, EntityType } from '#fight/runtime/enums'
import { FightLogic } from '#fight/setup/FightLogic'
import { sealPayload, strengthOf } from '#fight/setup/payload'
import { gb } from '#game/gb'

const LAST_LOOK = 0.5 // s between the end and the result

/** The demon king can't die: what counts is the harm done to him in a minute. The more it is, the harder he hits. */
export class FightMoWangLogic extends FightLogic {
  totalTime = 0 // ms
  totalDamage = 0n
  accAtk = 0 // by how much he grows with each step of harm
  accCritical = 0
  mowang: _FighterBase | null = null
  private step = -1

  override begin(): void {
    super.begin()
    const { fight_config, mowang } = gb.Database
    this.totalTime = fight_config.getMoWangTime()
    fight.view?.updateRemainTime(this.totalTime)
    this.accAtk = mowang.getAccAtk()
    this.accCritical = mowang.getAccCritical()
  }
  override levelBegin(): void {
    this.isTriggeredAttack = false
    this.totalDamage = 0n
    this.doLevelBegin()
    fight.onLevelBegun()
  }
  override doLevelBegin(): void {
    this.autoMoving = false
    this.levelStarted = true
    this.elapseTime = 0
    this.createBoss()
  }
  createBoss(): void {
    const { monsterCalculated: king } = fight.config
    const place = { x: 0, y: 0, z: fight.presentation.getAnchorPosTop() }
    const attribute = { ...king!.attribute }
    fight.spawnEntity(king!.entity!, { ...king, attribute, type: EntityType.Enemy, ...place })
  }

  /** Water comes only from the set-up and from what fighters bring. */
  override update(): void {
    if (!this.levelStarted || this.waitForReviving) return
    this.elapseTime += turnMs()
    const left = this.totalTime - this.elapseTime
    fight.view?.updateRemainTime(left)
    if (left <= 0) this.onLevelFinished()
  }

  // ── harm ──

  /** Below 0, and whole. */
  override onEnemyDamage(damage: number): void {
    fight.view?.onEnemyDamage(damage)
    this.totalDamage += BigInt(Math.round(Math.abs(damage)))
    this.mowang ??= fight.enemies[0] ?? null
    const step = gb.Database.mowang.getStepByBig(this.totalDamage)
    if (step !== this.step) this.enrage(step)
  }
  private enrage(step: number): void {
    this.step = step
    // from the same releaser, so it raises the last one
    const rage = new Buff({
      type: BuffType.AttackAndCriticalUp,
      category: BuffCategory.Duration,
      duration: Number.MAX_VALUE,
      value: this.accAtk * step,
      secValue: this.accCritical * step,
      releaserEntityId: 'mowang',
      releaserId: 'mowang',
    })
    this.mowang?.attackAndCriticalUp(rage, 0, false)
  }

  // ── the end ──

  override onLordDead(): void {
    this.onLevelFinished()
  }
  override onAllEnemyDead(): void {}
  /** When time is up or the lord has fallen, whichever comes first. */
  override onLevelFinished(): void {
    if (this.waitForReviving) return
    this.payload = this.generatePayload()
    this.waitForReviving = true
    this.levelFinished = true
    this.levelStarted = false
    fight.onLevelFinished()
    fight.scope.after(LAST_LOOK, () => void fight.end(false, true))
  }
  override generatePayload(): string {
    return sealPayload({ heroes: strengthOf(fight.players) })
  }
  /** The harm in decimal digits. */
  override saveCurrentConfig(): any {
    return String(this.totalDamage)
  }
  override getGodRelicByHero(): boolean {
    return false
  }
}
