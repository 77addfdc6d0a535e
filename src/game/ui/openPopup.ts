import { kv } from '#framework/kv'
import type { UIBase } from '#framework/ui/UIBase'

/**
 * What each popup is given when it opens. A popup adds itself beside its class, so that wrong arguments are errors:
 *
 *   declare module '#game/ui/openPopup' {
 *     interface Popups {
 *       BuyConfirm: [args: BuyConfirmArgs]
 *     }
 *   }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by `declare module` where each popup is written
export interface Popups {}

/**
 * Opens a popup of home by its name. Null when it can't be shown; the player has been told then.
 *
 *   await gone(await openPopup('BuyConfirm', { id: '3' }))
 */
export function openPopup<N extends keyof Popups & string>(name: N, ...args: Popups[N]): Promise<UIBase | null> {
  return kv.ui.show(kv.ui.popup, `Home/Popup/${name}`, name, ...(args as unknown[]))
}
