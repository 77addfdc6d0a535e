import type { Vec3 } from '#engine'
import { turnMs } from '#fight/runtime/clocks'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { EntityType, PosType } from '#fight/runtime/enums'
import { between, chance } from '#fight/runtime/random'
import type { SetupHero } from '#fight/runtime/types'
import { bring } from '#fight/setup/chapter/spawning'
import { FightLogic } from '#fight/setup/FightLogic'
import { gb } from '#game/gb'
import type { FightHero } from '#game/state/Memory'
import { planHeroes } from './plan'

/** The endless fight behind the chapter tab: heroes stand where the tab leaves room, and monsters keep coming. */
export class FightHomeLogic extends FightLogic {
  monsterLimited = 10
  spawnInterval = 1000 // ms
  spawnIndex = 0

  override begin(): void {
    fight.presentation.setHomeFightAnchors()
    this.placeHeroes()
    this.updateHomeFightHeroes() // others may have been chosen while these were loading
    this.elapseTime = 0
    this.spawnIndex = 0
  }
  override end(): void {}
  override isLogicPause(): boolean {
    return false
  }
  override isHeroDisable(): boolean {
    return false
  }
  override getGodRelicByHero(): boolean {
    return false
  }
  override onEnemyDead(): void {}
  override onAllEnemyDead(): void {}
  override addWater(): void {}
  override update(): void {
    this.spawnEnemies()
  }

  // ── heroes ──

  private placeHeroes(): void {
    const { front, back } = fight.config.heroes
    this.createHero(PosType.Front, front)
    this.createHero(PosType.Back, back, false, front.length)
  }
  override createHero(row: PosType, heroes: SetupHero[], _isOneLine = false, offset = 0): void {
    for (const [i, hero] of heroes.entries()) {
      Object.assign(hero, fight.presentation.homeHeroAnchors[offset + i], { type: EntityType.Player, posType: row })
      bring(hero)
    }
  }
  /** The tab shows again: the formation may have changed, or a hero's skin. */
  override updateHomeFightHeroes(): void {
    const heroes = gb.memory.getFightHeroes()
    const stands = ({ id, skin }: FightHero) => fight.getPlayerByID(id)?.arguments.skin === skin
    if (heroes.length === fight.players.length && heroes.every(stands)) return
    for (const player of fight.players.toReversed()) player.onDead(null, new HitParam())
    Object.assign(fight.config.heroes, planHeroes(heroes))
    this.placeHeroes()
  }

  // ── monsters, one after the other in turn ──

  override spawnEnemies(): void {
    if (fight.enemies.length >= this.monsterLimited) return
    this.elapseTime += turnMs()
    if (this.elapseTime <= this.spawnInterval) return
    this.elapseTime = 0
    const monsters = fight.config.calculatedMonsters!
    const monster = monsters[this.spawnIndex]!
    this.spawnIndex = (this.spawnIndex + 1) % monsters.length
    const attribute = { ...monster.attribute }
    fight.spawnEntity(monster.entity!, { ...monster, attribute, type: EntityType.Enemy, ...somewhere() })
  }
}

/** In one of two zones, each between two corners. */
function somewhere(): Vec3 {
  const [a, b, c, d] = fight.presentation.homeMonsterAnchors as [Vec3, Vec3, Vec3, Vec3]
  const [from, to] = chance(0.5) ? [a, b] : [c, d]
  return { x: between(from.x, to.x), y: 0, z: between(to.z, from.z) }
}
