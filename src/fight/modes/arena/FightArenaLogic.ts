import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { EntityType, PosType } from '#fight/runtime/enums'
import type { PetInFight, SetupHero, SetupSide, StartAttribute } from '#fight/runtime/types'
import { bring, createOnePet } from '#fight/setup/chapter/spawning'
import { FightLogic } from '#fight/setup/FightLogic'
import { sealPayload, strengthOf } from '#fight/setup/payload'
import { gb } from '#game/gb'

/** Two formations fight without lords and without the player's help. A player who hasn't won in time has lost. */
export class FightArenaLogic extends FightLogic {
  totalTime = 0 // ms

  override begin(): void {
    this.levelStarted = false
    this.isTriggeredAttack = false
    this.totalTime = gb.Database.fight_config.getArenaTime()
    fight.view?.updateRemainTime(this.totalTime)
    this.createSide(fight.config.heroes, false)
    this.createSide(fight.config.opponentHeroes!, true)
    this.createPets()
  }
  private createSide({ front, back }: SetupSide, isOpponent: boolean): void {
    const isOneLine = !front.length || !back.length
    this.createArenaHero(PosType.Front, front, isOneLine, isOpponent)
    this.createArenaHero(PosType.Back, back, isOneLine, isOpponent)
  }
  createArenaHero(row: PosType, heroes: SetupHero[], isOneLine = false, isOpponent = false): void {
    for (const [i, hero] of heroes.entries()) {
      const place = fight.presentation.getEnterPosForArena(row, i, heroes.length, isOneLine, isOpponent)
      const type = isOpponent ? EntityType.Enemy : EntityType.Player
      Object.assign(hero, place, { type, posType: row, notIntro: true, ...(isOpponent && { heroType: true }) })
      strengthen(hero.attribute)
      bring(hero)
    }
  }
  override createOnePet(pet: PetInFight, ratio: number): void {
    createOnePet(pet, ratio, strengthen)
  }

  override levelIntro(): void {}
  override levelBegin(): void {
    this.autoMoving = false
    this.levelStarted = true
    fight.onLevelBegun()
  }
  override update(): void {
    if (!this.levelStarted) return
    this.elapseTime += turnMs()
    const left = this.totalTime - this.elapseTime
    fight.view?.updateRemainTime(left)
    if (!fight.enemies.length) this.onArenaEnd(true) // nobody defends: no death would end it
    if (left <= 0) this.onArenaEnd(false)
  }

  override onAllPlayerDead(): void {
    this.onArenaEnd(false)
  }
  override onAllEnemyDead(): void {
    this.onArenaEnd(true)
  }
  /** Ends the fight. The fighters stay on the field, behind the result view. */
  onArenaEnd(win: boolean): void {
    if (!this.levelStarted) return
    this.payload = this.generatePayload()
    this.levelStarted = false
    fight.onLevelFinished()
    void fight.end(win, false)
  }
  override generatePayload(): string {
    const enemies = strengthOf(fight.enemies, { monster: false, boss: false })
    return sealPayload({ heroes: strengthOf(fight.players), enemies })
  }
}

/** Arena fights last longer: everybody has more of what keeps him alive. */
function strengthen(attribute: StartAttribute): void {
  const { fight_config } = gb.Database
  attribute.maxHp! *= fight_config.getArenaLifeRatio()
  attribute.atk! *= fight_config.getArenaAttackRatio()
  attribute.def! *= fight_config.getArenaDefenseRatio()
  attribute.critical! *= fight_config.getArenaCritRatio()
}
