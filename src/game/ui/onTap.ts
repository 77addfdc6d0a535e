import type { Node, Touch } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { Busy } from './Busy'

interface Options {
  zoom?: number // 0 for none
  silent?: boolean
  busy?: Busy // shared by buttons of which only one may be at work
}

/**
 * What a button does, with the tap's sound. While its action is under way, as long as its promise, more taps do nothing:
 * so nothing is paid for twice.
 *
 *   onTap(this.findChild('Content/Buy'), () => this.buy())
 */
export function onTap(node: Node | null, action: (touch: Touch) => unknown, options: Options = {}): void {
  const { zoom, silent, busy = new Busy() } = options
  const tapped = (touch: Touch) => {
    if (busy.now) return
    if (!silent) gb.AudioHelper.playTap()
    void busy.run(() => action(touch))
  }
  kv.ui.setButtonHandlerByNode(node, tapped, null, zoom)
}
