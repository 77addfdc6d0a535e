import { Component, type Node, register, type Touch, type Vec3 } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { VirtualList } from '#framework/lists/VirtualList'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'
import { ROW_HEIGHT } from './geometry'
import { MazeCell } from './MazeCell'
import type { MazePanel } from './MazePanel'

const REST = 360 // units from the lower edge to the row of the heroes
const SCROLL = 0.23 // s

/** The stones of a floor, row by row from below. Stones and fighters behind the map follow it once a frame. */
export class MazeFloor extends Component {
  private panel!: MazePanel
  private list!: VirtualList
  private hasMoved = false
  private hasNewRows = false

  private get content(): Node {
    return this.list.scrollView!.content!
  }

  init(panel: MazePanel): void {
    this.panel = panel
    this.list = this.node.get(VirtualList)!
    this.list.init({
      onRender: (node, row) => this.drawRow(node, row),
      onRecycle: node => {
        for (const cell of node.all(MazeCell)) cell.onRecycle()
      },
    })
    onTap(this.node.find('view'), touch => this.onClickMap(touch), { zoom: 0 })
  }
  override onEnable(): void {
    this.listen(this.node, 'scroll', () => this.follow())
    this.listen(this.node, 'resize', () => this.follow())
  }

  /** A new floor, or the same one as it is now. */
  draw(): void {
    this.list.refresh(gb.mazeLogic.getRowAmount())
    this.follow()
  }
  private drawRow(node: Node, row: number): void {
    const cap = gb.mazeLogic.getRowCap(row)
    const cells = node.get(Layouter)!
    cells.init({
      onRender: (cell, col) => {
        cell.x = gb.mazeLogic.getCellX(cap, col)
        cell.get(MazeCell)!.show({ panel: this.panel, row, col })
      },
    })
    cells.refresh(cap)
    this.hasNewRows = true
  }

  /** A copy of what the panel holds ready for stones, icons and things that fly. */
  copy(name: string, parent: Node): Node {
    const node = this.panel.part(`Assets/${name}`).clone()
    node.parent = parent
    return node
  }

  // ── scrolling ──

  follow(): void {
    this.hasMoved = true
  }
  override lateUpdate(): void {
    if (this.hasNewRows) this.setZOrder()
    if (!this.hasMoved) return
    this.hasMoved = false
    const { mazeTile, mazeIcon, maze } = kv.custom.uiBg
    const { x, y } = maze.toLocal(this.content.worldPos)
    for (const layer of [mazeTile, mazeIcon]) layer.setPos(x, y)
    gb.mazeApi.doScroll()
  }
  /** Lower rows lie before higher ones. */
  private setZOrder(): void {
    this.hasNewRows = false
    for (const row of this.list.getDisplaying().reverse()) {
      const node = this.list.getItemNode(row)!
      node.index = -1
      for (const cell of node.all(MazeCell)) cell.setZOrder()
    }
  }

  focusCurRow(seconds = SCROLL): void {
    const [row] = gb.mazeLogic.getCurPos()
    const { x, y } = this.list.getSnapOffset(row)
    this.list.scrollToContentOffset({ x, y: y - REST }, seconds)
    if (!seconds) this.follow()
  }
  stop(): void {
    this.list.scrollView!.stop()
  }
  lock(on: boolean): void {
    this.list.scrollView!.vertical = !on
  }

  // ── places ──

  /** Nothing while its row is out of view. */
  getMazeCell(row: number, col: number): MazeCell | null {
    return this.list.getItemNode(row)?.get(Layouter)?.getItemNode(col)?.get(MazeCell) ?? null
  }
  getCellPos(row: number, col: number): Vec3 {
    const x = gb.mazeLogic.getCellX(gb.mazeLogic.getRowCap(row), col)
    return { x, y: this.list.getItemPos(row).bottom + ROW_HEIGHT / 2, z: 0 }
  }
  contentToWorld(point: Vec3): Vec3 {
    return this.content.toWorld(point)
  }
  worldToContent(point: Vec3): Vec3 {
    return this.content.toLocal(point)
  }

  private onClickMap(touch: Touch): unknown {
    const at = this.cellAt(this.worldToContent({ x: touch.x, y: touch.y, z: 0 }))
    return at && this.panel.steps.onClickCell(...at)
  }
  private cellAt({ x, y }: Vec3): [row: number, col: number] | null {
    const maze = gb.mazeLogic
    const polygon = gb.Database.maze_tile.getEventPolygon(maze.getTileId()).map(([x, y]) => ({ x, y }))
    for (const row of this.list.getDisplaying()) {
      for (let col = 0; col < maze.getRowCap(row); col++) {
        const cell = this.getCellPos(row, col)
        if (gb.MiscHelper.pointInPolygon({ x: x - cell.x, y: y - cell.y }, polygon)) return [row, col]
      }
    }
    return null
  }
}
register({ MazeFloor })
