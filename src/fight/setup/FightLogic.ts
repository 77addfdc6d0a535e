import type { Vec3 } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { EntityType, PosType } from '#fight/runtime/enums'
import type {
  EntityArgs,
  FightSetup,
  LevelPlan,
  PetInFight,
  RelicEntry,
  SetupHero,
  WavePlan,
} from '#fight/runtime/types'
import type { ModelInfo } from '#modes/maze/types'
import type { Answer } from '#shared/commands'
import type { SavedFight } from '#shared/fight'
import type { RewardEntry } from '#shared/reward'
import * as deployment from './chapter/deployment'
import * as keys from './chapter/keys'
import * as levelFlow from './chapter/levelFlow'
import * as lord from './chapter/lord'
import * as offers from './chapter/offers'
import * as relics from './chapter/relics'
import * as savedFight from './chapter/savedFight'
import * as sixEars from './chapter/sixEars'
import * as spawning from './chapter/spawning'

/**
 * The rules of a fight: when a level begins and ends, what comes between levels, when all is won or lost.
 * This is the chapter; the other kinds of fight derive from it and replace what differs.
 */
export class FightLogic {
  level = 0
  isTriggeredAttack = false
  isOneLine = false // only one row of heroes
  autoMoving = false // heroes walk by script
  waitForReviving = false
  waitForDragon = false
  levelStarted = false
  levelFinished = false // over, or halted after the lord's fall
  levelFinishing = false // no enemy left, the end is under way
  waitingForTreasureOpen = false
  keyToCome = false // of a treasure that was put off
  gridFighting = false
  treasureCloseCallback: (() => void) | null = null
  killedEnemy = 0
  totalEnemy = 0
  elapseTime = 0 // ms, clock of the waves
  allEnemySpawned = false
  wave = 0 // next one
  boss = false // one joined the level, as the next
  sixEar = false
  openShows = 0 // of bosses and Six-Ears that have yet to leave
  showingRelicEffectId: string[] = []
  waterCounter = 0
  allEnemyDeadWaitTime = 0.6 // s
  npcWaitTime = 0.6 // s
  payload = ''
  readonly openViews = new Set<string>() // by their classes; they close with the fight

  /** The level that runs. */
  get plan(): LevelPlan {
    return fight.config.chapter.levels[this.level]!
  }

  // a fight and its levels
  init(): void {}
  begin(): void {
    levelFlow.begin(this)
  }
  end(): void {
    levelFlow.end(this)
  }
  isAttackTriggered(): boolean {
    return this.isTriggeredAttack
  }
  triggerAttack(): void {
    this.isTriggeredAttack = true
  }
  isLogicPause(duringFinishing = false, entity: NetSyncEntity | null = null): boolean {
    return levelFlow.isLogicPause(this, duringFinishing)
  }
  gotoNextLevel(): Promise<void> {
    return levelFlow.gotoNextLevel(this)
  }
  levelIntro(): void {
    levelFlow.levelIntro(this)
  }
  levelBegin(level: number): void {
    levelFlow.levelBegin(this, level)
  }
  doLevelBegin(): void {
    levelFlow.doLevelBegin(this)
  }
  update(): void {
    levelFlow.update(this)
  }
  setBoss(): void {
    this.boss = true
    this.openShows++
  }
  setBossEffectDone(): void {
    this.openShows--
  }
  setSixEar(): void {
    this.sixEar = true
    this.openShows++
  }
  setSixEarEffectDone(): void {
    this.openShows--
  }
  onAllPlayerDead(): void {}
  onLordDead(): void {
    lord.onLordDead(this)
  }
  checkRevive(): void {
    lord.checkRevive(this)
  }
  revive(): void {
    lord.revive(this)
  }
  onEnemyDead(counted = true): void {
    levelFlow.onEnemyDead(this, counted)
  }
  addSummonEnemy(): void {
    this.totalEnemy++
  }
  onAllEnemyDead(): void {
    levelFlow.onAllEnemyDead(this)
  }
  tryFinishLevel(): void {
    void levelFlow.tryFinishLevel(this)
  }
  onLevelFinished(): void {
    levelFlow.onLevelFinished(this)
  }
  onFail(killedByDragon = false): void {
    levelFlow.onFail(this, killedByDragon)
  }
  doLevelFinish(): void {
    levelFlow.doLevelFinish(this)
  }
  onHeroLevelUp(heroId: string, level: number): void {
    levelFlow.onHeroLevelUp(heroId, level)
  }
  onUltimate(): void {
    levelFlow.onUltimate()
  }
  toggleDisableHero(heroId: string): void {
    levelFlow.toggleDisableHero(heroId)
  }
  isHeroDisable(heroId: string): boolean {
    return fight.disableHeroes.includes(heroId)
  }
  updateHomeFightHeroes(): void {}
  onEnemyDamage(damage: number): void {}
  getReadyForNextLevel(win: boolean): void {}

  // what the maze tells its fight, which lasts while the player walks the map
  moveHeroTo(uid: string, place: Vec3): void {}
  setMaxEnergy(uid: string, energy: number): void {}
  getMaxEnergy(uid: string): number {
    return 100
  }
  removeModel(uid: string): void {}
  mazeRevive(unit: ModelInfo): void {}
  newMonster(units: readonly ModelInfo[]): void {}
  onSpringHeal(healed: { id: string; add_hpp: number }[]): void {}
  onSoulRuinsUsed(unit: ModelInfo, result: Answer<'maze_use_soul_ruins'>['use_res']): void {}
  async selectMazeRelic(relic: RelicEntry): Promise<void> {}
  newMazeHeroes(units: readonly ModelInfo[]): void {}
  resetMaze(): void {}

  // who comes onto the field
  createHero(
    row: PosType,
    heroes: SetupHero[],
    isOneLine = false,
    offset = 0,
    positions: Record<string, Vec3> | null = null, // by hero id
  ): void {
    spawning.createHero(row, heroes, isOneLine, positions)
  }
  createPets(): void {
    spawning.createPets(this)
  }
  _createPets(pets: PetInFight[], type: EntityType): void {
    spawning._createPets(this, pets, type)
  }
  createOnePet(pet: PetInFight, ratio: number): void {
    spawning.createOnePet(pet, ratio)
  }
  spawnEnemies(): void {
    spawning.spawnEnemies(this)
  }
  doSpawnEnemies(wave: WavePlan): void {
    spawning.doSpawnEnemies(this, wave)
  }
  getRandomPos(wave: WavePlan, index: number, count: number): Vec3 {
    return spawning.getRandomPos(wave, index, count)
  }
  doSpawnOneEnemy(pos: Vec3, monster: EntityArgs, hasKey: boolean, items: RewardEntry[]): NetSyncEntity {
    return spawning.doSpawnOneEnemy(this, pos, monster, hasKey, items)
  }
  checkNewMonster(monster: EntityArgs): void {
    void spawning.checkNewMonster(this, monster)
  }
  getPets(side: EntityType): PetInFight[] {
    return spawning.getPets(side)
  }
  setPetStatus(type: EntityType, uid: string, status: Record<string, unknown>): void {
    spawning.setPetStatus(this, type, uid, status)
  }
  hasHolyShield(side: EntityType): [pet: NetSyncEntity, duration: number] | null {
    return spawning.hasHolyShield(side)
  }
  doSpawnSixEars(heroId: string): void {
    sixEars.doSpawnSixEars(this, heroId)
  }
  getDynamicAttr(fighters: readonly NetSyncEntity[], n = 3): number[] {
    return sixEars.getDynamicAttr(fighters, n)
  }
  calculateSixEars(): FightSetup['six_ears'] {
    return sixEars.calculateSixEars()
  }
  spawnDragon(): void {
    sixEars.spawnDragon()
  }
  meetDragon(): void {
    sixEars.meetDragon(this)
  }
  meetDragonDone(): void {
    this.waitForDragon = false
  }
  onKillByDragon(): void {
    sixEars.onKillByDragon()
  }

  // water, cards, the lord's skill
  createHeroPhantasm(heroId: string, pos: Vec3): void {
    deployment.createHeroPhantasm(this, heroId, pos)
  }
  getPhantasmDeltaLevel(heroId: string): number {
    return fight.getPhantasmLevelDeltaByID(heroId)
  }
  increaseWater(): void {
    deployment.increaseWater(this)
  }
  addWater(amount: number): void {
    deployment.addWater(this, amount)
  }
  addCoin(): void {}
  addWaterAfterRelic(amount: number): number {
    return deployment.addWaterAfterRelic(this, amount)
  }
  getSkillCost(skillId: string): number {
    return deployment.getSkillCost(this, skillId)
  }
  spawnLordSkill(skillId: string, pos: Vec3): void {
    deployment.spawnLordSkill(this, skillId, pos)
  }

  // offers on the way
  shouldShowStartGift(): boolean {
    return offers.shouldShowStartGift(this)
  }
  showStartGift(): void {
    void offers.showStartGift(this)
  }
  shouldShowDecision(): boolean {
    return offers.shouldShowDecision(this)
  }
  showDecision(): void {
    offers.showDecision(this)
  }
  showDecisionView(): void {
    void offers.showDecisionView(this)
  }
  shouldShowBonus(): boolean {
    return offers.shouldShowBonus(this)
  }
  showBonus(): void {
    offers.showBonus(this)
  }
  showBonusView(): void {
    void offers.showBonusView(this)
  }
  checkTurnplate(): void {
    offers.checkTurnplate(this)
  }
  showTurnplate(): void {
    offers.showTurnplate(this)
  }
  showTurnplateView(): void {
    void offers.showTurnplateView(this)
  }
  shouldShowAdRelic(): boolean {
    return offers.shouldShowAdRelic(this)
  }
  showAdRelic(): void {
    offers.showAdRelic(this)
  }
  showAdRelicView(): void {
    void offers.showAdRelicView(this)
  }
  showRelics(): void {
    void offers.showRelics(this)
  }
  gotoEventPos(done: () => void): void {
    offers.gotoEventPos(this, done)
  }

  // treasure keys
  gotKey(pos: Vec3): void {
    keys.gotKey(this, pos)
  }
  useKey(index: number): void {
    keys.useKey()
  }
  addKeys(count: number): void {
    keys.addKeys(count)
  }
  putOffTreasure(): void {
    keys.putOffTreasure(this)
  }
  onTreasureClose(): void {
    keys.onTreasureClose(this)
  }

  // relics
  selectRelicsByType(pool: number): string[] {
    return relics.selectRelicsByType(this, pool)
  }
  countCurrentRelic(id: string): number {
    return relics.getRelicCount(id)
  }
  selectRelics(ids: readonly string[]): _FighterBase | null {
    return relics.selectRelics(this, ids)
  }
  isRelicAddMaxHp(taken: readonly RelicEntry[], fighter: NetSyncEntity): number {
    return relics.isRelicAddMaxHp(taken, fighter)
  }
  selectGodOwner(): string | null {
    return relics.selectGodOwner(this)
  }
  removeGod(heroId: string): void {}
  showBecomeGod(fighter: _FighterBase | null, done: () => void): void {
    relics.showBecomeGod(fighter, done)
  }
  selectHeroToLevelUp(): _FighterBase | null {
    return relics.selectHeroToLevelUp()
  }
  getRelicByHero(heroId: string, entity: NetSyncEntity): RelicEntry | null {
    return relics.getRelicByHero(heroId, entity)
  }
  getGodRelicByHero(heroId: string, entity: NetSyncEntity): boolean {
    return relics.getGodRelicByHero(heroId, entity)
  }
  getRelicCount(id: string): number {
    return relics.getRelicCount(id)
  }
  showGetRelicEffect(id: string, delay: number): void {
    relics.showGetRelicEffect(this, id, delay)
  }
  showGetRelicLightEffect(fighter: _FighterBase): void {
    relics.showGetRelicLightEffect(this, fighter)
  }
  showGetRelicTextEffect(fighter: _FighterBase, attr: Record<string, any>, delay: number): void {
    relics.showGetRelicTextEffect(fighter, attr, delay)
  }

  // what is saved and settled
  saveCurrentConfig(keepSixEars = false): SavedFight {
    return savedFight.saveCurrentConfig(this, keepSixEars)
  }
  saveAtServer(record: SavedFight): void {
    savedFight.saveAtServer(this, record)
  }
  generatePayload(fromSaved = false): string {
    return savedFight.generatePayload(this, fromSaved)
  }
  /** Sealed when the fight was decided, or now when it breaks off. */
  getPayload(): string {
    return this.payload || this.generatePayload()
  }
}
