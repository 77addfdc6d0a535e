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
 * Sets what a tap on a button does, and plays the tap's sound. More taps do nothing until the action's promise settles:
 * so nothing is paid for twice.
 *
 *   onTap(this.part('Content/Buy'), () => this.buy())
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
