import type { Vec3 } from '#engine'
import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { EntityType } from '#fight/runtime/enums'
import type { PhantasmArgs } from '#fight/setup/Phantasm'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { CappedWavesLogic } from '../CappedWavesLogic'

const LAST_LOOK = 0.5 // s between the lord's fall and the result

/** The lord holds out as long as he can. Each card that is dropped brings one more hero, however many there are. */
export class FightShangJinLogic extends CappedWavesLogic {
  totalTime = 0 // ms

  override begin(): void {
    super.begin()
    this.totalTime = gb.Database.fight_config.getShangJinTime()
    fight.view?.updateRemainTime(this.totalTime)
  }
  override levelBegin(level: number): void {
    this.autoMoving = false
    this.level = level
    this.doLevelBegin()
    fight.onLevelBegun()
  }
  override doLevelBegin(): void {
    this.isTriggeredAttack = false
    this.levelStarted = true
    this.elapseTime = 0
    this.wave = 0
    this.allEnemySpawned = false
    this.boss = false
  }

  /** The clock that the waves go by is moved once more: it runs twice as fast until all have come. */
  override update(): void {
    if (!this.levelStarted || this.waitForReviving) return
    this.spawnEnemies()
    this.elapseTime += turnMs()
    const left = this.totalTime - this.elapseTime
    fight.view?.updateRemainTime(left)
    fight.view?.setProgress(this.elapseTime / this.totalTime)
    if (left <= 0) this.onLevelFinished()
  }

  override createHeroPhantasm(heroId: string, { x, y, z }: Vec3): void {
    const { front, back } = fight.config.heroes
    const hero = [...front, ...back].find(({ id }) => id === heroId)
    if (!hero) {
      kv.error('no hero ? ', heroId)
      return
    }
    const args: PhantasmArgs = {
      ...hero,
      attribute: { ...hero.attribute },
      alive: true, // the first of his kind may have fallen
      type: EntityType.Phantasm,
      x,
      y,
      z,
      speedScale: 1,
      waitDuration: gb.Database.fight_config.getPhantasmCreateTime(),
    }
    fight.spawnEntity('phantasm', args)
  }

  // ── the end ──

  override onLordDead(): void {
    if (!this.levelStarted) return
    fight.view?.onLordDead()
    fight.onLevelFinished()
    this.levelFinished = true
    this.levelStarted = false
    fight.scope.after(LAST_LOOK, () => this.onLevelFinished())
  }
  override onLevelFinished(): void {
    if (this.waitForReviving) return
    this.waitForReviving = true
    this.levelFinished = true
    this.levelStarted = false
    fight.onLevelFinished()
    void fight.end(false, true)
  }
  /** The share of the time; the last turn may lead beyond it. */
  override saveCurrentConfig(): any {
    return { progress: this.elapseTime / this.totalTime }
  }

  // nobody pays with water, and only monsters of the book come
  override addWater(): void {}
  override checkNewMonster(): void {}
  override onEnemyDead(): void {}
  override onAllEnemyDead(): void {}
  override getGodRelicByHero(): boolean {
    return false
  }
}
