import type { Node } from '#engine'
import { gb } from '#game/gb'

/** Shows a group of a result screen: its children rise into their places, which are at 0 in it. */
export function riseIn(group: Node): void {
  group.active = true
  for (const child of group.children) gb.Fight.inst.presentation.commonShow(child)
}
