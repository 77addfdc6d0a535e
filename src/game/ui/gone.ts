import type { Component } from '#engine'

/**
 * Settles when a view has been destroyed, however that came about; at once when there is none.
 *
 *   await gone(await kv.ui.show(kv.ui.popup, 'Home/Popup/Checkin', 'Checkin'))
 */
export async function gone(view: Component | null | undefined): Promise<void> {
  if (view?.isValid) await new Promise(resolve => view.node.on('destroyed', resolve))
}
