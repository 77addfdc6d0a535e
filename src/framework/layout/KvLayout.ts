import { Layout, register } from '#engine'

/**
 * A row or column that shares its free space by weights: before the first child, between two, behind the last. Where
 * none is left, the `full` distances hold.
 */
export class KvLayout extends Layout {
  fullPaddingLeft = 0
  fullSpacingX = 0
  fullPaddingRight = 0
  fullPaddingTop = 0
  fullSpacingY = 0
  fullPaddingBottom = 0
  beginWeight = 1
  spaceWeight = 1
  endWeight = 1

  updateLayout(): void {
    this.apply()
  }

  protected override arrange(): void {
    const { node, type, resize } = this
    const children = node.children.filter(child => child.active)
    const isColumn = type === 'column'
    const used = children.reduce((sum, child) => sum + (isColumn ? child.h : child.w), 0)
    const free = resize === 'node' ? 0 : (isColumn ? node.h : node.w) - used
    if (free > 0) this.share(free, Math.max(0, children.length - 1), isColumn)
    else this.fill()
    super.arrange()
  }

  private share(free: number, gaps: number, isColumn: boolean): void {
    const { beginWeight, spaceWeight, endWeight } = this
    const total = beginWeight + spaceWeight * gaps + endWeight
    const unit = free / (total > 0 ? total : 1)
    if (isColumn) {
      this.padTop = unit * beginWeight
      this.gapY = unit * spaceWeight
      this.padBottom = unit * endWeight
    } else {
      this.padLeft = unit * beginWeight
      this.gapX = unit * spaceWeight
      this.padRight = unit * endWeight
    }
  }

  private fill(): void {
    this.padLeft = this.fullPaddingLeft
    this.gapX = this.fullSpacingX
    this.padRight = this.fullPaddingRight
    this.padTop = this.fullPaddingTop
    this.gapY = this.fullSpacingY
    this.padBottom = this.fullPaddingBottom
  }
}
register({ KvLayout })
