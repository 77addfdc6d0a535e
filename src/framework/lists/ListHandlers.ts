import type { Node } from '#engine'

/** How a list fills its items. Sizes are asked by `VirtualList` alone. */
export interface ListHandlers {
  onRender(node: Node, index: number): void
  onRecycle?(node: Node, index: number): void
  onGetSize?(index: number): { w: number; h: number }
}
