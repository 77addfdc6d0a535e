import type { Vec3 } from '#engine'
import type { FightMazeLogic } from '#fight/modes/maze/FightMazeLogic'
import { kv } from '#framework/kv'
import { MazeCellType, MazeChangeKind } from '#game/constants'
import { gb } from '#game/gb'
import { single } from '#game/singles'
import { showRewards } from '#game/ui/rewards'
import type { Answer } from '#shared/commands'
import type { MazeMonster } from '#shared/commands/maze'
import { FenceInfo, type FightResult, ModelInfo, UnitType } from './types'

const FRONT = 0 // row of the tables of heroes and monsters
const WALK = 0.75 // s
const SENDS = 10 // of a result that is refused
const PAUSE = 2 // s between them

const unitTypes: Partial<Record<MazeCellType, UnitType.Monster | UnitType.Elite>> = {
  [MazeCellType.Monster]: UnitType.Monster,
  [MazeCellType.EliteMonster]: UnitType.Elite,
}

/**
 * Between the map of the maze and the fight that stands below it for a whole floor. It knows every hero and monster there,
 * puts them on their cells, begins the fights of single cells and has them settled.
 */
export class MazeApi {
  static get instance(): MazeApi {
    return single(MazeApi)
  }

  readonly models = new Map<string, ModelInfo>() // by uid
  fences: FenceInfo[] = []
  private fightingAt: [row: number, col: number] = [0, 0]
  private isInFight = false
  private bornInFight: string[] = []
  private borne = 0 // units named by the client, as long as the page is open
  private floor = 0 // counts those that were left

  private get rules(): FightMazeLogic {
    return gb.Fight.inst.logic as FightMazeLogic
  }
  private get map() {
    return kv.custom.mazePanel!
  }

  // ── who is there ──

  getModelInfo(uid: string): ModelInfo | undefined {
    return this.models.get(uid)
  }
  findHeroes(): ModelInfo[] {
    return [...this.models.values()].filter(unit => unit.isHero())
  }
  findMonsters(row: number, col: number): ModelInfo[] {
    return [...this.models.values()].filter(unit => !unit.isHero() && unit.row === row && unit.col === col)
  }
  findFenceByCoor(row: number, col: number): FenceInfo | undefined {
    return this.fences.find(fence => fence.row === row && fence.col === col)
  }
  removeModel(uid: string): void {
    this.models.delete(uid)
  }
  removeDeadMonsters(uids: readonly string[]): void {
    for (const uid of uids) this.removeModel(uid)
  }
  private register(units: readonly ModelInfo[]): void {
    for (const unit of units) this.models.set(unit.uid, unit)
  }

  getHeroUIPos(heroes: readonly Pick<ModelInfo, 'id'>[], centre: Vec3): Vec3[] {
    const { hero } = gb.Database
    return gb.mazeLogic.placeHeroes(
      heroes.map(({ id }) => ({ isFront: hero.getPos(id) === FRONT })),
      centre,
    )
  }
  getMonsterUIPos(monsters: readonly MazeMonster[], centre: Vec3): Vec3[] {
    const { monster } = gb.Database
    return gb.mazeLogic.placeMonsters(
      monsters.map(({ id, pos }) => ({ isFront: monster.getPosType(id) === FRONT, pos })),
      centre,
    )
  }

  makeInitHeroInfos(): ModelInfo[] {
    const maze = gb.mazeLogic
    const [row, col] = maze.getCurPos()
    const heroes = maze.getFormHeroes()
    const places = this.getHeroUIPos(heroes, this.map.getCellPos(row, col))
    return heroes.map(({ id, uid, hpp, mpp, soulStatus }, i) => {
      const { level, skin } = gb.memory.ensureGetHeroInfo(id)
      return new ModelInfo({ id, uid, hpp, mpp, soulStatus, level, skin, row, col, rot: 180, uiPos: places[i] })
    })
  }
  /** Those that live; the dead keep their places free. */
  makeCellMonsterInfos(row: number, col: number): ModelInfo[] {
    const maze = gb.mazeLogic
    const { type, gray, monsters } = maze.getCellData(row, col)
    const places = this.getMonsterUIPos(monsters, this.map.getCellPos(row, col))
    const units = monsters.map(({ uid, id, hpp, mpp, r, rot = 0, summon = false }, i) => {
      const level = maze.getAvgHeroLevel()
      const unit = { uid, id, hpp, mpp, ratio: r, rot, summon, gray, level, row, col, uiPos: places[i] }
      return new ModelInfo({ ...unit, type: unitTypes[type] ?? UnitType.Boss })
    })
    return units.filter(unit => !unit.isDead())
  }
  makeRowMonsterInfos(row: number): ModelInfo[] {
    return this.shownIn(row).flatMap(col => this.makeCellMonsterInfos(row, col))
  }
  makeInitMonsterInfos(): ModelInfo[] {
    return this.rowsInSight().flatMap(row => this.makeRowMonsterInfos(row))
  }

  makeCellFenceInfo(row: number, col: number): FenceInfo | null {
    const cell = gb.mazeLogic.getCellData(row, col)
    if (!cell.hasFence()) return null
    const { x, y } = this.map.getCellPos(row, col)
    const corners = gb.Database.maze_tile.getFencePolygon(gb.mazeLogic.getTileId())
    const middle = (corners[0]![1] + corners[3]![1]) / 2
    return new FenceInfo({ row, col, gray: cell.gray, type: unitTypes[cell.type], uiPos: { x, y: y + middle, z: 0 } })
  }
  makeRowFenceInfos(row: number): FenceInfo[] {
    return this.shownIn(row).flatMap(col => this.makeCellFenceInfo(row, col) ?? [])
  }
  makeInitFenceInfos(): FenceInfo[] {
    return this.rowsInSight().flatMap(row => this.makeRowFenceInfos(row))
  }

  private rowsInSight(): number[] {
    const maze = gb.mazeLogic
    const [from] = maze.getCurPos()
    return maze.getMapData().flatMap((_, row) => (row >= from && maze.inEyesight(row) ? row : []))
  }
  private shownIn(row: number): number[] {
    return gb.mazeLogic.getMapData()[row]!.flatMap((cell, col) => (cell.h ? [] : col))
  }

  // ── a floor ──

  /** `done` hears when the fight stands, or why it doesn't. */
  async initFight(progress: ((share: number) => void) | null, done: (error?: string) => void): Promise<void> {
    const { floor } = this
    const heroes = this.makeInitHeroInfos()
    const monsters = this.makeInitMonsterInfos()
    this.register([...heroes, ...monsters])
    const relics = gb.mazeLogic.getRelics()
    const error = await gb.FightLoading.inst.loadMazeFight(heroes, monsters, relics, progress)
    if (floor !== this.floor) return // left meanwhile
    if (!error) for (const fence of this.makeInitFenceInfos()) this.createFence(fence)
    done(error)
  }
  /** A cell can be fought for. It isn't after a load that failed. */
  isReady(): boolean {
    return gb.Fight.inst.fighting && !!this.models.size
  }

  /** Nothing that is still under way on this floor counts any more. */
  forget(): void {
    this.floor++
    for (const { row, col } of [...this.fences]) this.removeFence(row, col)
    this.models.clear()
    this.isInFight = false
  }
  /** The floor is left. Home follows, unless the next floor does. */
  async clearFight(): Promise<void> {
    this.forget()
    if (gb.Fight.inst.fighting) return gb.Fight.inst.endLocaly()
    gb.FightLoading.inst.callOff()
    if (gb.memory.isMazeNextLevel) return
    // the end of a fight does it by itself; who has lost his account sees no home
    if (kv.custom.home?.hasInited()) void gb.AudioHelper.playMusic('main_bgm')
    await this.goHome()
  }
  async goHome(): Promise<void> {
    kv.custom.mazePanel?.kill()
    kv.custom.uiBg.onLeaveMaze()
    await kv.custom.home?.backFromMaze()
  }

  /** Everything stands on its cell again. Once a frame is enough, however far the map was scrolled. */
  doScroll(): void {
    if (!this.isReady()) return
    this.rules.follow(this.models)
    for (const fence of this.fences) fence.updateNodePos()
  }

  // ── fences ──

  getFencePrefab({ type, gray }: FenceInfo): string {
    return `Fight/Effects/Common/${type === UnitType.Elite ? 'Purple' : 'Blue'}HexagonZone${gray ? 'Gray' : ''}`
  }
  createFence(fence: FenceInfo | null): void {
    if (!fence) return
    this.fences.push(fence)
    this.rules.showFence(this.getFencePrefab(fence), effect => {
      if (!this.fences.includes(fence)) return effect.stopAndRecycle() // removed before it was there
      fence.effect = effect
      fence.updateNodePos()
    })
  }
  removeFence(row: number, col: number): void {
    const fence = this.findFenceByCoor(row, col)
    if (!fence) return
    kv.util.arrayRemove(this.fences, fence)
    fence.effect?.stopAndRecycle()
    fence.effect = null
  }
  setFenceGray(row: number, col: number, gray: boolean): void {
    const fence = this.findFenceByCoor(row, col)
    if (!fence || fence.gray === gray) return
    this.removeFence(row, col)
    fence.gray = gray
    this.createFence(fence)
  }

  // ── what changes on the map ──

  /** What an answer says of a cell, in the fight. It holds for every cell, whether its row shows or not. */
  applyChange([row, col, kind]: Answer<'maze_select_cell'>['changes'][number]): void {
    const { type } = gb.mazeLogic.getCellData(row, col)
    if (kind === MazeChangeKind.Hide) this.clearCell(row, col)
    if (kind === MazeChangeKind.EnterEyesight && unitTypes[type]) this.onEnterEyesight(row, col)
    if (kind !== MazeChangeKind.Bright) return
    this.setFenceGray(row, col, false)
    for (const { uid } of this.findMonsters(row, col)) this.setModelGray(uid)
    if (type === MazeCellType.Boss) this.onBossSpawn(row, col)
  }
  /** It has its own colours again. */
  setModelGray(uid: string): void {
    const unit = this.models.get(uid)
    if (unit) unit.gray = false
    gb.Fight.inst.setModelGray(uid)
  }
  clearCell(row: number, col: number): void {
    for (const { uid } of this.findMonsters(row, col)) {
      this.rules.removeModel(uid)
      this.removeModel(uid)
    }
    this.removeFence(row, col)
  }
  onEnterEyesight(row: number, col: number): void {
    this.bringMonsters(row, col)
    if (!this.findFenceByCoor(row, col)) this.createFence(this.makeCellFenceInfo(row, col))
  }
  onBossSpawn(row: number, col: number): void {
    this.bringMonsters(row, col)
  }
  /** Those who aren't there yet. */
  private bringMonsters(row: number, col: number): void {
    const missing = this.makeCellMonsterInfos(row, col).filter(({ uid }) => !this.rules.standsThere(uid))
    this.register(missing)
    this.rules.newMonster(missing)
  }

  // ── the fight of one cell ──

  beginFight(row: number, col: number): void {
    this.isInFight = true
    this.fightingAt = [row, col]
    this.bornInFight = []
    this.bringMonsters(row, col)
    if (!this.isFormKnown()) this.refreshHeroForm()
    const fight = gb.Fight.inst
    const monsters = this.findMonsters(row, col).map(({ uid }) => uid)
    fight.setMazeEnemies(monsters.filter(uid => this.rules.standsThere(uid)))
    const places: Record<string, Vec3> = {}
    for (const hero of this.placeHeroes(row, col)) places[hero.uid] = hero.getWorldPosInFight()
    fight.setMazeHeroesPreferPos(places)
    fight.setMazeCoor(row, col)
    this.rules.begin()
  }
  /** An answer that got lost may have brought others, or raised the dead. */
  private isFormKnown(): boolean {
    const states = gb.mazeLogic.getFormHeroes().map(({ id, hpp }) => id + (hpp > 0))
    return `${states}` === `${this.findHeroes().map(hero => hero.id + !hero.isDead())}`
  }
  /** Gives the living their places in a cell. */
  private placeHeroes(row: number, col: number): ModelInfo[] {
    const heroes = this.findHeroes()
    const places = this.getHeroUIPos(heroes, this.map.getCellPos(row, col))
    for (const [i, hero] of heroes.entries()) {
      Object.assign(hero, { row, col })
      if (!hero.isDead()) hero.uiPos = places[i]!
    }
    return heroes.filter(hero => !hero.isDead())
  }

  isFighting(): boolean {
    return this.isInFight
  }
  getFightingCoorType(): MazeCellType {
    return gb.mazeLogic.getCellData(...this.fightingAt).type
  }
  isFightingWithBoss(): boolean {
    return this.getFightingCoorType() === MazeCellType.Boss
  }

  /** A monster has others follow it. They are settled with its cell. */
  createClientModelInfo(parentUid: string, isSummoned: boolean): ModelInfo {
    const [row, col] = this.fightingAt
    const { type, id, level, ratio } = this.models.get(parentUid) ?? new ModelInfo({ type: UnitType.Monster })
    const nextName = () => `c${gb.mazeLogic.getSessionId()}-${this.borne++}`
    let uid = nextName()
    while (this.models.has(uid)) uid = nextName() // of one who outlived a fight before the page was opened
    const child = new ModelInfo({ uid, type, id, level, ratio, row, col, hpp: 1, summon: isSummoned })
    this.register([child])
    this.bornInFight.push(uid)
    return child
  }

  async onFightEnd({ win, payload }: FightResult): Promise<void> {
    const { floor } = this
    const [row, col] = this.fightingAt
    // eggs and small mushrooms that came and went: in a long fight there are hundreds
    for (const uid of this.bornInFight) if (this.models.get(uid)?.isDead()) this.removeModel(uid)
    const units = [...this.findHeroes(), ...this.findMonsters(row, col)]
    const sync_datas = units.map(unit => unit.makeSyncData())
    const result = { win, payload, row, col, sync_datas, pet_status: gb.mazeLogic.getPetStatus() }
    let reply: Answer<'maze_end_fight'> | null = null
    for (let sends = 0; !reply && sends < SENDS && floor === this.floor; sends++) {
      reply = await gb.Protocol.mazeEndFight(result)
      if (!reply) await kv.util.delay(PAUSE)
    }
    if (floor !== this.floor) {
      // the maze was left, and home shows what it brought
      gb.memory.refresh(reply?.info)
      return showRewards({ rewards: reply?.rewards ?? [] })
    }
    this.isInFight = false
    void this.map.endFight(reply)
  }

  /** Nothing of it has happened: the cell is as the service knows it. */
  breakOff(): void {
    this.isInFight = false
    for (const uid of this.bornInFight) this.removeModel(uid)
    const [row, col] = this.fightingAt
    for (const { uid } of this.findMonsters(row, col)) this.removeModel(uid)
    this.onEnterEyesight(row, col)
  }

  // ── the heroes ──

  async moveHeroesTo(row: number, col: number): Promise<void> {
    for (const hero of this.placeHeroes(row, col)) this.rules.moveHeroTo(hero.uid, hero.getWorldPosInFight())
    await kv.util.delay(WALK)
  }
  /** Others may have taken their places. */
  refreshHeroForm(): void {
    for (const { uid } of this.findHeroes()) this.removeModel(uid)
    const heroes = this.makeInitHeroInfos()
    this.register(heroes)
    this.rules.newMazeHeroes(heroes)
  }
  onSpringHeal(healed: Answer<'maze_use_spring'>['heal_list']): void {
    this.rules.onSpringHeal(healed)
    this.takeStates()
  }
  onSoulRuinsUsed(result: Answer<'maze_use_soul_ruins'>['use_res']): void {
    const hero = this.findHeroes().find(({ id }) => id === result.id)
    if (!hero) return
    this.takeStates()
    if (result.is_revive) this.standUp([hero])
    this.rules.onSoulRuinsUsed(hero, result)
  }
  onRevive(): void {
    this.takeStates()
    const heroes = this.findHeroes()
    this.standUp(heroes)
    for (const hero of heroes) this.rules.mazeRevive(hero)
  }
  /** As the service has them now. */
  private takeStates(): void {
    for (const hero of this.findHeroes()) {
      const state = gb.mazeLogic.findHeroState(hero.id)
      if (state) Object.assign(hero, { hpp: state.hpp, mpp: state.mpp, soulStatus: state.soulStatus })
    }
  }
  private standUp(heroes: readonly ModelInfo[]): void {
    const all = this.findHeroes()
    const [row, col] = gb.mazeLogic.getCurPos()
    const places = this.getHeroUIPos(all, this.map.getCellPos(row, col))
    for (const hero of heroes) Object.assign(hero, { row, col, uiPos: places[all.indexOf(hero)] })
  }
  /** Ends with the show of the relic. */
  async onAddRelic({ id, owner = '' }: Answer<'maze_select_relic'>['relic_info']): Promise<void> {
    this.takeStates() // it may heal
    await this.rules.selectMazeRelic({ id, owner })
  }
}
