import type { Vec3 } from '#engine'
import type { _PetBase } from '#fight/fighters/pets/_PetBase'
import { fight } from '#fight/runtime/current'
import { PosType } from '#fight/runtime/enums'
import { deliver } from '#fight/runtime/flow/results'
import type { SetupHero } from '#fight/runtime/types'
import { sealPayload, strengthOf } from '#fight/setup/payload'
import { attempt } from '#fight/setup/views'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { revealPets } from '#game/ui/revealPets'
import type { Answer } from '#shared/commands'
import type { FightPayload } from '#shared/fight'
import { CappedWavesLogic } from '../CappedWavesLogic'
import { petsForWarpath } from './plan'
import { settlement, showResult } from './settlement'

const MUSIC_VOLUME = 0.3
const LAST_LOOK = 1 // s between the answer and the result

/** One level after another on the same field. Each is settled by itself, and everybody begins the next one afresh. */
export class FightWarpathLogic extends CappedWavesLogic {
  override levelBegin(): void {
    this.autoMoving = false
    this.isTriggeredAttack = false
    this.levelStarted = true
    this.elapseTime = 0
    this.killedEnemy = 0
    this.allEnemySpawned = false
    this.wave = 0
    this.boss = false
    this.openShows = 0
    void kv.audio.playMusic(gb.Database.audio.getPath('fight_bgm'), true, MUSIC_VOLUME)
    fight.onLevelBegun()
    fight.fighting = true
  }
  override update(): void {
    if (!this.levelStarted) return
    this.spawnEnemies()
    // a level may have no waves, and then no death ends it
    if (!fight.enemies.length && !fight.enemyClones.length) this.onAllEnemyDead()
  }

  // ── won or lost ──

  override onAllEnemyDead(): void {
    if (this.levelStarted && this.allEnemySpawned) this.tryFinishLevel()
  }
  override tryFinishLevel(): void {
    this.finish()
    void fight.scope.until(() => this.openShows <= 0).then(() => this.onWarpathFinish(true))
  }
  override onLordDead(): void {
    if (!this.levelStarted) return
    this.finish()
    void this.onWarpathFinish(false)
  }
  private finish(): void {
    this.levelStarted = false
    fight.onLevelFinished()
  }

  /** The service is told; then comes the result, and after it the next level. */
  async onWarpathFinish(win: boolean): Promise<void> {
    const { scope } = fight
    const reply = await deliver<Answer<'warpath_end_fight'>>(fight.type, settlement.record(fight, win, false))
    if (scope.over) return
    if (!reply) {
      this.getReadyForNextLevel(false)
      return
    }
    await revealPets(reply.new_model_data.datas)
    await scope.wait(LAST_LOOK)
    const next = () => void (scope.over || this.getReadyForNextLevel(win))
    if ((await attempt(showResult(reply, win, next))) === null) next()
  }
  override generatePayload(): string {
    const seen = new Map<string, FightPayload['enemies'][0]>()
    for (const { monster } of this.plan.waves) {
      const { id = '', boss = false } = monster
      const { maxHp = 0, atk = 0, def = 0, critical = 0, criticalDmg = 0 } = monster.attribute ?? {}
      if (!seen.has(id)) seen.set(id, { id, monster: true, boss, maxHp, atk, def, critical, criticalDmg })
    }
    return sealPayload({ heroes: strengthOf(fight.players), enemies: [...seen.values()] })
  }

  // ── the next level ──

  /** Also after a level that the player has left. */
  override getReadyForNextLevel(win: boolean): void {
    this.levelStarted = false
    fight.resume()
    fight.onLevelFinished()
    fight.fighting = false
    const { config, enemies, enemyClones, players, playerClones } = fight
    if (win) config.chapter.level++
    const places = this.placesBehindLord()
    for (const fighter of [...enemies, ...enemyClones, ...players, ...playerClones]) void fighter.kill()
    fight.players = []
    fight.endWarpath()
    void gb.AudioHelper.playMusic('main_bgm')
    // before the heroes come: what pets gave them ends with the level
    config.player.pets = petsForWarpath()
    for (const pet of fight.playerPets) (pet as _PetBase).getReadyForWarpath()
    const { front, back, lord } = config.heroes
    this.callBack(PosType.Front, front, places)
    this.callBack(PosType.Back, back, places)
    // it lags a little: taken anew each time, the heroes would climb up the screen level by level
    const { preferDistance } = fight.camera
    this.callBack(PosType.Lord, lord, places)
    fight.camera.setTarget(fight.lord?.visual ?? null, preferDistance)
    fight.scope.after(0, () => fight.view?.onNextWarpath?.(win))
  }
  private callBack(row: PosType, heroes: SetupHero[], places: Record<string, Vec3>): void {
    for (const hero of heroes) hero.alive = true
    this.createHero(row, heroes, this.isOneLine, 0, places)
  }

  /** Where the lord stands now, and the others around him as they always do; by hero. */
  private placesBehindLord(): Record<string, Vec3> {
    const { z } = fight.getLordPos()
    const { front, back, lord } = fight.config.heroes
    const places: Record<string, Vec3> = {}
    for (const { id } of lord) places[id] = { x: 0, y: 0, z }
    for (const [row, heroes] of [front, back].entries())
      for (const { id } of heroes) {
        const x = fight.getPlayerByID(id)?.preferPos.x ?? 0
        places[id] = { x, y: 0, z: z - fight.presentation.getZGapToLord(row, this.isOneLine) }
      }
    return places
  }
}
