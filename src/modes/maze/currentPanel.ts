import { kv } from '#framework/kv'
import type { UIBase } from '#framework/ui/UIBase'
import type { MazePanel } from './MazePanel'

/** The map on the screen. Null once the maze was left: then there is nobody for whom a popup could act. */
export function currentPanel(): MazePanel | null {
  const panel = kv.custom.mazePanel
  return panel?.isValid ? panel : null
}

/** The player follows a shortage to the shop, which is at home. */
export function leaveForShop(popup: UIBase): void {
  void popup.hide(false)
  void currentPanel()?.hide()
}
