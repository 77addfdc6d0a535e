import { type Node, register } from '#engine'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import type { LevelReward } from '#shared/commands/advisor'

const TILE = 1200 // units after which the picture of the road comes again
const PLATE = 40 // the same of the carpet
const PAST = 80 // units that the carpet reaches into the next level

/** The ground of the rewards' list. It scrolls with them; its pictures come again and again. */
export class LevelRoad extends UIBase {
  private content!: Node
  private tiles!: readonly Node[]
  private carpet!: Node

  override onLoad(): void {
    this.content = this.node.parent!.find('content')!
    this.tiles = this.part('Tiles').children
    this.carpet = this.part('ProgressBar/Bar/Carpet')
  }

  /** The carpet is rolled out as far as the lord has come. */
  draw(rows: readonly LevelReward[], rowHeight: number): void {
    const height = rows.length * rowHeight
    const end = (height - 4) * this.getShare(rows, rowHeight)
    this.part('ProgressBar/Bar').h = end
    this.part('ProgressBar/Cur').y = -end
    this.write('ProgressBar/Cur/Label', gb.memory.level)
  }
  private getShare(rows: readonly LevelReward[], rowHeight: number): number {
    const { level, exp } = gb.memory
    const next = rows.findIndex(row => row.level > level)
    if (next < 0) return 1
    if (next === 0) return exp / gb.Database.junshi_level.getLevelExp(rows[0]!.level)
    return (next * rowHeight + PAST) / (rows.length * rowHeight)
  }

  override lateUpdate(): void {
    const { y } = this.content
    if (y === this.node.y) return
    this.node.y = y
    const first = Math.floor(y / TILE)
    for (let i = 0; i < this.tiles.length; i++) this.tiles[i]!.y = -TILE * (first + i)
    this.carpet.y = -PLATE * Math.max(0, Math.floor(y / PLATE))
  }
}
register({ LevelRoad })
