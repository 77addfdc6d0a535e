import { clock, type Node, type Touch } from '#engine'
import { kv } from '#framework/kv'
import { DOUBLE_TAP } from '#framework/ui/UI'
import { gb } from '#game/gb'
import { Busy } from './Busy'

interface Options {
  zoom?: number // 0 for none
  silent?: boolean
  busy?: Busy // shared by buttons of which only one may be at work
}

/**
 * Sets what a tap on a button does, and plays the tap's sound. More taps do nothing until the action's promise settles:
 * so nothing is paid for twice. An action whose button would pay again ends with `letSee()`.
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

/**
 * Sets what a tap beside a box does. Bind it each time that the box opens: a tap just as it comes was meant for what lies
 * there, and doesn't close it unseen.
 */
export function onCover(cover: Node | null, action: () => unknown, options: Options = {}): void {
  const shown = clock.time
  onTap(cover, () => clock.time > shown + DOUBLE_TAP && action(), { zoom: 0, ...options })
}
