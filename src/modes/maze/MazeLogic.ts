import { Camera, type Node, scene, type Vec3 } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { single } from '#game/singles'
import type { MazeCell, MazeDetail } from '#shared/commands/maze'
import {
  CELL_HEIGHT,
  CELL_WIDTH,
  cellX,
  divideCenters,
  onGround,
  type Placed,
  placeUnits,
  ROW_HEIGHT,
} from './geometry'
import { CellData } from './types'

type HeroState = MazeDetail['hero_states'][number]

const ENERGY = ['jingli', 'jl_up_t', 'jl_full', 'buy_jingli'] as const
const KEYS_OF_BOX = 3

/** The maze as the service last told it, and the way between its map, the screen and the ground of the fight. */
export class MazeLogic {
  static get instance(): MazeLogic {
    return single(MazeLogic)
  }

  detailData: MazeDetail | null = null // before the first visit
  uiCamera!: Camera
  fightCamera!: Camera
  fightArea!: Node

  init(detail: MazeDetail): void {
    this.setDetailData(detail)
    this.uiCamera = scene.find('Canvas/Camera')!.get(Camera)!
    this.fightCamera = scene.find('Camera/MainCamera')!.get(Camera)!
    this.fightArea = scene.find('FightArea')!
    this.fightArea.active = true
  }
  /** A running fight settles its own states: until then only energy is news. */
  setDetailData(detail: MazeDetail): void {
    if (this.detailData && gb.mazeApi.isFighting()) this.takeEnergy(detail)
    else this.detailData = detail
  }
  private takeEnergy(from: MazeDetail): void {
    for (const field of ENERGY) Object.assign(this.detailData!, { [field]: from[field] })
  }

  /** Energy has grown back. True when there is some to show. */
  async fetchEnergy(): Promise<boolean> {
    const known = this.detailData
    if (!known) return false
    const detail = await gb.Protocol.mazeGetDetail()
    if (!detail || this.detailData !== known) return false // a newer answer was there first
    if (detail.session === known.session) this.takeEnergy(detail)
    else gb.memory.refresh(await gb.Protocol.getMyInfo()) // a new maze: the panel hears of its period
    return detail.session === known.session
  }

  // ── what it holds ──

  getLevel(): number {
    return this.detailData?.level ?? 1
  }
  getAvgHeroLevel(): number {
    return this.detailData?.avg_hero_lv ?? 1
  }
  getTileId(): string {
    return this.detailData?.tile ?? '1'
  }
  getMaxEnergy(): number {
    return this.detailData?.max_energy ?? 0
  }
  getSessionId(): string {
    return this.detailData?.session ?? ''
  }
  getRelics(): MazeDetail['relics'] {
    return this.detailData?.relics ?? []
  }
  getBuyJingliCnt(): number {
    return this.detailData?.buy_jingli ?? 0
  }
  getLeftReviveCnt(): number {
    return this.detailData?.left_revive ?? 0
  }
  shouldPopBox(): boolean {
    return (this.detailData?.key ?? 0) >= KEYS_OF_BOX
  }

  getCurPos(): [row: number, col: number] {
    return this.detailData?.pos ?? [0, 0]
  }
  getMapData(): MazeCell[][] {
    return this.detailData?.map ?? []
  }
  getRowAmount(): number {
    return this.getMapData().length
  }
  getRowCap(row: number): number {
    return this.getMapData()[row]?.length ?? 0
  }
  getCellData(row: number, col: number): CellData {
    return new CellData(this.getMapData()[row]?.[col] ?? { s: 2, c: 0, h: true })
  }
  isCurRow(row: number): boolean {
    return row === this.getCurPos()[0]
  }
  isCurGrid(row: number, col: number): boolean {
    return this.isCurRow(row) && col === this.getCurPos()[1]
  }
  /** All that was passed, too. */
  inEyesight(row: number): boolean {
    return row < this.getRowAmount() && row - this.getCurPos()[0] <= gb.Database.maze_config.getValue('look_ahead_row')
  }

  findHeroState(id: string): HeroState | undefined {
    return this.detailData?.hero_states.find(hero => hero.id === id)
  }
  getFormHeroes(): HeroState[] {
    return this.statesOf(this.detailData?.form)
  }
  getLibHeroes(): HeroState[] {
    return this.statesOf(this.detailData?.lib)
  }
  private statesOf(ids: string[] = []): HeroState[] {
    return ids.flatMap(id => this.findHeroState(id) ?? [])
  }
  /** Itself: the fight writes into it. */
  getPetStatus(): MazeDetail['pet_status'] {
    return this.detailData?.pet_status ?? {}
  }

  // ── where things stand on the map ──

  getCellX(cap: number, col: number): number {
    return cellX(cap, col)
  }
  getCellWidth(): number {
    return CELL_WIDTH
  }
  getCellHeight(): number {
    return CELL_HEIGHT
  }
  getRowHeight(): number {
    return ROW_HEIGHT
  }
  getDivideCenters(span: number, n: number): number[] {
    return divideCenters(span, n)
  }
  /** Around the middle of their cell. */
  placeHeroes(heroes: readonly Placed[], centre: Vec3): Vec3[] {
    return placeUnits(heroes, centre, this.ranksOf('hero'))
  }
  placeMonsters(monsters: readonly Placed[], centre: Vec3): Vec3[] {
    return placeUnits(monsters, centre, this.ranksOf('monster'))
  }
  private ranksOf(side: 'hero' | 'monster') {
    const { maze_config } = gb.Database
    return {
      front: maze_config.getValue(`${side}_front_y`),
      middle: maze_config.getValue(`${side}_middle_y`),
      back: maze_config.getValue(`${side}_back_y`),
    }
  }

  // ── between map, screen and fight ──

  UI2FightPos(point: Vec3): Vec3 {
    const { x, y } = this.uiCamera.toScreen(point)
    return onGround(this.fightCamera.ray(x, y))
  }
  Fight2UIPos(point: Vec3): Vec3 {
    const { x, y } = this.fightCamera.toScreen(point)
    return { ...this.uiCamera.ray(x, y).from, z: 0 }
  }
  mapToFight(place: Vec3): Vec3 {
    return this.UI2FightPos(kv.custom.mazePanel!.contentToWorld(place))
  }
  fightToMap(point: Vec3): Vec3 {
    return kv.custom.mazePanel!.worldToContent(this.Fight2UIPos(point))
  }
}
