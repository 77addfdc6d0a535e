import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import type { LevelPlan, WavePlan } from '#fight/runtime/types'
import { FightLogic } from '#fight/setup/FightLogic'
import { gb } from '#game/gb'

/** Rules whose waves come by the clock alone, without alarm, keys and loot. The clock stops while the field is full. */
export class CappedWavesLogic extends FightLogic {
  override get plan(): LevelPlan {
    return fight.config.chapter.calculatedLevel!
  }

  override spawnEnemies(): void {
    const { waves } = this.plan
    if (fight.debugStopEnemy || fight.enemies.length >= gb.Database.fight_config.getShangJinMonsterLimit()) return
    const wave = waves[this.wave]
    if (wave) {
      if (this.elapseTime >= wave.time) {
        this.wave++
        this.doSpawnEnemies(wave)
      }
      this.elapseTime += turnMs()
    }
    this.allEnemySpawned = this.wave === waves.length
  }
  override doSpawnEnemies(wave: WavePlan): void {
    for (let i = 0; i < wave.amount; i++)
      this.doSpawnOneEnemy(this.getRandomPos(wave, i, wave.amount), wave.monster, false, [])
  }
}
