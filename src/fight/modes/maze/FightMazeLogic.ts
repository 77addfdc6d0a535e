import type { Vec3 } from '#engine'
import type { _Effect } from '#fight/effects/_Effect'
import { _EffectParam } from '#fight/effects/_EffectParam'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import type { _PetBase } from '#fight/fighters/pets/_PetBase'
import type { PetStatus } from '#fight/fighters/pets/status'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { EntityType, PosType } from '#fight/runtime/enums'
import { NetSync } from '#fight/runtime/NetSync'
import type { EntityArgs, RelicEntry, SetupHero } from '#fight/runtime/types'
import { bring } from '#fight/setup/chapter/spawning'
import { FightLogic } from '#fight/setup/FightLogic'
import { sealPayload, strengthOf } from '#fight/setup/payload'
import { kv } from '#framework/kv'
import { EffectCycleType } from '#game/constants/effects'
import { gb } from '#game/gb'
import type { ModelInfo } from '#modes/maze/types'
import type { Answer } from '#shared/commands'
import type { FightMazeView } from './FightMazeView'
import { planMazeHeroes, planMazeMonster } from './plan'

const LAST_LOOK = 0.25 // s between the last blow and the settlement
const BOSS_FALLS = 3
const FENCE = 1.4 // times as large as drawn
const FULL = 100
const ORIGIN = { x: 0, y: 0, z: 0 }

/**
 * One fight for a whole floor. While the player walks the map everybody stands; in the fight for a cell only the heroes
 * and the monsters of that cell act. The service of the maze begins and settles these.
 */
export class FightMazeLogic extends FightLogic {
  private readonly playerMaxEnergy = new Map<string, number>() // by uid
  private ground!: Vec3 // where the map's origin lies
  private petStatus = new Map<string, PetStatus>() // by uid, as the fight for the cell began

  private get view(): FightMazeView {
    return fight.view as FightMazeView
  }
  private get maze() {
    return gb.mazeApi
  }

  // ── the floor ──

  override init(): void {
    fight.mazeEnemies = []
    this.ground = gb.mazeLogic.mapToFight(ORIGIN)
    const { front, back } = fight.config.heroes
    this.createHero(PosType.Front, front)
    this.createHero(PosType.Back, back)
    for (const monster of fight.config.calculatedMonsters ?? []) createMonster(monster)
    this.createPets()
  }
  override createHero(row: PosType, heroes: SetupHero[]): void {
    for (const hero of heroes) {
      Object.assign(hero, placeOf(hero), { type: EntityType.Player, posType: row })
      bring(hero)
    }
  }
  override end(): void {}
  override update(): void {}
  override spawnEnemies(): void {}
  override addWater(): void {}
  override onUltimate(): void {}

  /** `entity`: only those who fight for the cell may act. */
  override isLogicPause(_duringFinishing = false, entity: NetSyncEntity | null = null): boolean {
    if (this.autoMoving || this.waitForReviving || !this.gridFighting) return true
    if (entity?.type === EntityType.Player) return !fight.mazeEnemies.length
    if (entity?.type === EntityType.Enemy) return !fight.mazeEnemies.includes(entity.arguments.uid ?? '')
    return false
  }

  // ── the fight for a cell ──

  override begin(): void {
    this.isTriggeredAttack = false
    this.levelStarted = this.gridFighting = true
    this.waitForReviving = false
    this.view.begin()
    this.petStatus = new Map(pets().map(pet => [pet.arguments.uid!, kv.util.deepCopy(pet.petStatus)]))
    this.payload = this.generatePayload()
    // nobody is left whose death could end it
    if (!fight.mazeEnemies.length || !fight.players.some(hero => hero.isAlive())) this.onLevelFinished()
  }
  override generatePayload(): string {
    const { row, col } = fight
    const enemies = this.maze.findMonsters(row, col).flatMap(({ uid }) => {
      const enemy = enemyOf(uid)
      return enemy ? strengthOf([enemy], { uid, monster: true, boss: !!enemy.arguments.boss }) : []
    })
    return sealPayload({ heroes: strengthOf(fight.players), enemies })
  }

  override onAllPlayerDead(): void {
    this.onLevelFinished()
  }
  override onEnemyDead(): void {
    if (!fight.mazeEnemies.length) this.onLevelFinished()
  }
  override onAllEnemyDead(): void {}
  override onLevelFinished(): void {
    if (!this.gridFighting || this.waitForReviving) return
    this.rest()
    const { payload } = this
    const isBossBeaten = this.maze.isFightingWithBoss() && fight.players.some(hero => hero.isAlive())
    fight.scope.after(isBossBeaten ? BOSS_FALLS : LAST_LOOK, () => {
      this.view.end()
      // who has blown himself up with the last of the others is gone only now
      void this.maze.onFightEnd({ win: this.recordUnits(), payload })
    })
  }
  private rest(): void {
    this.levelStarted = this.gridFighting = false
    this.waitForReviving = true
    fight.onLevelFinished()
  }
  /** What the fight has left of everybody. True when a hero lives. */
  private recordUnits(): boolean {
    const heroes = this.maze.findHeroes()
    for (const hero of heroes) {
      const fighter = playerOf(hero.uid)
      if (fighter) record(hero, fighter)
      if (hero.isDead()) hero.mpp = 0
    }
    for (const monster of this.maze.findMonsters(fight.row, fight.col)) {
      const fighter = enemyOf(monster.uid)
      if (fighter) record(monster, fighter)
      else monster.hpp = 0
    }
    return heroes.some(hero => !hero.isDead())
  }

  /** The player has left the cell: everybody is again as when he came. What is decided meanwhile counts all the same. */
  override resetMaze(): void {
    if (!this.gridFighting) {
      fight.resume()
      return
    }
    this.view.end()
    this.rest()
    fight.clearMazeEnemies()
    this.maze.breakOff()
    this.maze.refreshHeroForm()
    for (const pet of pets()) {
      pet.petStatus = kv.util.deepCopy(this.petStatus.get(pet.arguments.uid!) ?? pet.petStatus)
      pet.refreshUI()
    }
    kv.custom.mazePanel?.endFightLocal()
    fight.resume()
  }
  override setPetStatus(type: EntityType, uid: string, status: Record<string, unknown>): void {
    super.setPetStatus(type, uid, status)
    gb.mazeLogic.getPetStatus()[uid] = status
  }

  // ── what happens on the map ──

  standsThere(uid: string): boolean {
    return !!enemyOf(uid)
  }
  override newMonster(units: readonly ModelInfo[]): void {
    for (const unit of units) createMonster(planMazeMonster(unit))
  }
  override removeModel(uid: string): void {
    const enemy = enemyOf(uid)
    if (!enemy) return
    void enemy.kill()
    fight.removeEnemy(enemy)
  }
  override moveHeroTo(uid: string, place: Vec3): void {
    playerOf(uid)?.mazeMoveTo(place)
  }
  override newMazeHeroes(units: readonly ModelInfo[]): void {
    kv.log('更换阵容')
    for (const hero of fight.players.toReversed()) {
      void hero.kill()
      fight.removePlayer(hero)
    }
    for (const clone of fight.playerClones.toReversed()) {
      void clone.kill()
      fight.removePlayerClone(clone)
    }
    const { config } = fight
    config.heroes = planMazeHeroes(units)
    fight.view?.initActions()
    this.createHero(PosType.Front, config.heroes.front)
    this.createHero(PosType.Back, config.heroes.back)
  }

  override mazeRevive(hero: ModelInfo): void {
    const fighter = playerOf(hero.uid)
    if (fighter) raise(fighter, hero.getWorldPosInFight(), hero.hpp, hero.mpp)
  }
  override onSpringHeal(healed: Answer<'maze_use_spring'>['heal_list']): void {
    for (const { id, add_hpp } of healed) {
      const hero = fight.getPlayerByID(id)
      if (hero?.isAlive()) hero.heal(add_hpp * hero.attribute.maxHp)
    }
  }
  override onSoulRuinsUsed(unit: ModelInfo, result: Answer<'maze_use_soul_ruins'>['use_res']): void {
    const hero = fight.getPlayerByID(result.id)
    if (!hero) return
    if (result.is_revive) raise(hero, unit.getWorldPosInFight(), result.to_hpp, result.to_mpp)
    else hero.heal(result.add_hpp * hero.attribute.maxHp)
    hero.updateHp()
  }
  override async selectMazeRelic(relic: RelicEntry): Promise<void> {
    const { id, owner } = relic
    fight.config.relics.push(relic)
    this.showingRelicEffectId = []
    for (const hero of fight.players) {
      const share = this.isRelicAddMaxHp([relic], hero)
      hero.attribute.calculate()
      if (share > 0) hero.attribute.relicHealRatio(share)
    }
    if (gb.Database.relic.isHealType(id)) for (const hero of fight.players) hero.attribute.relicHeal(id)
    this.showGetRelicEffect(id, 0)
    const god = owner ? fight.getPlayerByID(owner) : null
    await new Promise<void>(done => this.showBecomeGod(god, done))
  }

  // an ultimate takes less with some runes
  override setMaxEnergy(uid: string, energy: number): void {
    this.playerMaxEnergy.set(uid, energy)
  }
  override getMaxEnergy(uid: string): number {
    const energy = this.playerMaxEnergy.get(uid)
    if (!energy) kv.error('uid 不存在', uid)
    return energy || FULL
  }

  // ── on the map ──

  /** The map has been scrolled, and everybody with it. */
  follow(units: ReadonlyMap<string, ModelInfo>): void {
    const before = this.ground
    this.ground = gb.mazeLogic.mapToFight(ORIGIN)
    if (this.gridFighting) this.shift(this.ground.x - before.x, this.ground.z - before.z)
    else
      for (const entity of NetSync.inst.getEntities()) {
        const unit = units.get(entity.arguments.uid ?? '')
        if (unit) entity.updateMazeEntityPosition(unit.getWorldPosInFight())
      }
  }
  /** Who fights keeps his place among the others. */
  private shift(x: number, z: number): void {
    const moved = (place: Vec3) => ({ x: place.x + x, y: place.y, z: place.z + z })
    for (const entity of NetSync.inst.getEntities()) entity.updateMazeEntityPosition(moved(entity))
    for (const place of Object.values(fight.mazeHeroesPreferPos)) Object.assign(place, moved(place))
  }
  /** `done` gets the effect once it plays, unless the floor is left before. */
  showFence(prefab: string, done: (effect: _Effect) => void): void {
    const param = _EffectParam.get().reset({
      prefab,
      size: FENCE,
      playOnEnd: true,
      cycle: EffectCycleType.Loop,
      instantStopNodes: ['Center', 'Outer', 'Pole', 'Center1', 'Outer1', 'Pole1', 'Stars'],
      callback: done,
    })
    fight.presentation.showCommonEffectV2(param)
  }
}

const pets = () => fight.playerPets as _PetBase[]
const playerOf = (uid: string) => fight.players.find(player => player.arguments.uid === uid)
const enemyOf = (uid: string) => fight.enemies.find(enemy => enemy.arguments.uid === uid)
const placeOf = ({ info }: EntityArgs): Vec3 => (info as ModelInfo).getWorldPosInFight()

function createMonster(monster: EntityArgs): void {
  const place = placeOf(monster)
  fight.spawnEntity(monster.entity!, Object.assign(monster, place, { type: EntityType.Enemy, to: place }))
}

function record(unit: ModelInfo, fighter: _FighterBase): void {
  const { attribute, x, y, z, angle, soulStatus } = fighter
  unit.hpp = attribute.hp / attribute.maxHp
  unit.worldPos = { x, y, z }
  unit.rot = angle
  if (!unit.isHero()) return
  unit.mpp = attribute.energy
  unit.soulStatus = soulStatus
}

function raise(hero: _FighterBase, place: Vec3, hpp: number, mpp: number): void {
  hero.doRevive(place, 0, true)
  hero.attribute.updateHp(hpp * hero.attribute.maxHp, false)
  hero.attribute.updateEnergy(mpp)
  hero.updateHp()
}
