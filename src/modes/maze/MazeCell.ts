import { Component, type Node, register, Sprite } from '#engine'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import { MazeCellState, MazeCellType, MazeChangeKind, MazeIconId } from '#game/constants'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'
import type { MazePanel } from './MazePanel'
import type { CellData } from './types'

interface CellArgs {
  panel: MazePanel
  row: number
  col: number
}

const GREY_TILE = 'Textures/Home/Maze/Tile/grey'
const GREY = '#B4A9D6' // of an icon on such a tile

const icons: Partial<Record<MazeCellType, MazeIconId>> = {
  [MazeCellType.Jingli]: MazeIconId.Jingli,
  [MazeCellType.Key]: MazeIconId.Key,
  [MazeCellType.Shop]: MazeIconId.Shop,
  [MazeCellType.Relic]: MazeIconId.Relic,
  [MazeCellType.SoulRuins]: MazeIconId.SoulRuins,
  [MazeCellType.Spring]: MazeIconId.Spring,
}
const used = [MazeCellType.Spring, MazeCellType.SoulRuins, MazeCellType.Shop, MazeCellType.Relic]

/**
 * One stone of the maze. Arrow and eddy stand on the map; the stone itself and what lies on it stand on the ground behind
 * the fight, so that the figures walk over them.
 */
export class MazeCell extends Component {
  arrow!: Node
  icon!: Node // takes the taps of the picture behind it
  eddy!: Node
  args!: CellArgs
  private tile: Node | null = null
  private picture: Node | null = null

  show(args: CellArgs): void {
    this.args = args
    onTap(this.icon, () => args.panel.steps.onClickCell(args.row, args.col), { zoom: 0 })
    onTap(this.eddy, () => args.panel.steps.doNextLevel())
    this.drawAll()
  }
  /** Its row is out of view. The next one there takes over the pictures. */
  onRecycle(): void {
    for (const node of [this.tile, this.picture]) if (node) node.active = false
  }
  override onDestroy(): void {
    for (const node of [this.tile, this.picture]) node?.destroy()
  }
  /** Lower rows lie before higher ones. */
  setZOrder(): void {
    if (this.tile) this.tile.index = -1
  }

  getCellData(): CellData {
    return gb.mazeLogic.getCellData(this.args.row, this.args.col)
  }

  // ── drawing ──

  drawAll(): void {
    this.eddy.active = false
    this.drawTile()
    this.drawIcon()
    this.arrow.active = this.getCellData().choice
  }

  private drawTile(): void {
    const { hide, gray } = this.getCellData()
    const { panel, row, col } = this.args
    if (!hide) this.tile ??= panel.floor.copy('Tile', kv.custom.uiBg.mazeTile)
    if (!this.tile) return
    this.tile.active = !hide
    const { x, y } = panel.getCellPos(row, col)
    this.tile.setPos(x, y)
    const image = gray ? GREY_TILE : gb.Database.maze_tile.getTileImage(gb.mazeLogic.getTileId())
    if (!hide) void gb.UIHelper.setSpriteFrame(this.tile.get(Sprite), image)
  }

  private iconId(): MazeIconId | undefined {
    const { hide, state, type } = this.getCellData()
    if (hide || state === MazeCellState.Done) return undefined
    // one that is in sight stands there himself
    const isFarBoss = state === MazeCellState.NotDo && !gb.mazeLogic.inEyesight(this.args.row)
    return type === MazeCellType.Boss && isFarBoss ? MazeIconId.Boss : icons[type]
  }
  private drawIcon(): void {
    const { hide, state, type } = this.getCellData()
    if (!hide && state === MazeCellState.Done && type === MazeCellType.Boss) this.showEddy()
    const id = this.iconId()
    if (id) void this.putIcon(id)
    else this.removeIcon()
  }
  private async putIcon(id: MazeIconId): Promise<void> {
    const { panel, row, col } = this.args
    const { image, x, y } = gb.Database.maze_cell.need(id)
    this.picture ??= panel.floor.copy('Icon', kv.custom.uiBg.mazeIcon)
    const { picture, icon } = this
    const centre = panel.getCellPos(row, col)
    picture.setPos(centre.x + x, centre.y + y)
    icon.setPos(x, y)
    icon.active = true
    const mine = latest(this)
    const sprite = picture.get(Sprite)!
    sprite.color = this.getCellData().gray ? GREY : '#ffffff'
    const isDrawn = await gb.UIHelper.setSpriteFrame(sprite, image)
    if (isDrawn && mine()) picture.active = true // until then it has the one of another cell
  }
  private removeIcon(): void {
    latest(this)
    this.icon.active = false
    if (this.picture) this.picture.active = false
  }

  // ── changes: by now the maze holds the new state ──

  change(kind: MazeChangeKind): void {
    if (kind === MazeChangeKind.Bright) this.setBright()
    else if (kind === MazeChangeKind.DelChoice) this.delChoice()
    else if (kind === MazeChangeKind.ShowEddy) this.showEddy()
    else if (kind === MazeChangeKind.Hide) this.setHide()
    else if (kind === MazeChangeKind.Selected) this.setSelected()
  }
  setBright(): void {
    this.drawAll()
    if (this.getCellData().type === MazeCellType.Boss) this.removeIcon() // he comes himself
  }
  delChoice(): void {
    this.arrow.active = false
  }
  showEddy(): void {
    this.eddy.active = true
  }
  setHide(): void {
    this.removeIcon()
    for (const node of [this.eddy, this.arrow, this.tile]) if (node) node.active = false
  }
  /** What is taken is gone; what the heroes are about to use stays. */
  setSelected(): void {
    const { type, state } = this.getCellData()
    if (!(used.includes(type) && state === MazeCellState.Doing)) this.removeIcon()
  }
}
register({ MazeCell })
