import { Layout, register } from '#engine'

/** Shares the free space by weights: before the first child, between two, behind the last. */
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
}
register({ KvLayout })
