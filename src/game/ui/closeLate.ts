import { kv } from '#framework/kv'
import type { UIBase } from '#framework/ui/UIBase'

const LOOK = 0.05 // seconds

/** Closes a popup that still loads as soon as it comes: the player has gone on elsewhere. */
export async function closeLate(name: string): Promise<void> {
  const { popup } = kv.ui
  while (!popup.first(name) && kv.ui.getShowingByNode(popup).includes(name)) await kv.util.delay(LOOK)
  void popup.first<UIBase>(name)?.hide()
}
