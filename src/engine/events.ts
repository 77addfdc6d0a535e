import { failed } from './host.ts'
import type { Node } from './node.ts'

export interface Listener {
  node: Node
  type: string
  fn: (...args: any[]) => void
  capture: boolean
  gone: boolean
}

// Each change makes a new list, so that an event under way keeps the one that it began with.

export function listen(node: Node, type: string, fn: (...args: any[]) => void, capture: boolean): Listener {
  const ear = { node, type, fn, capture, gone: !node.isValid }
  if (node.isValid) node._ears = node._ears ? [...node._ears, ear] : [ear]
  return ear
}

export function unlisten(ear: Listener): void {
  ear.gone = true
  const left = ear.node._ears?.filter(e => e !== ear)
  ear.node._ears = left?.length ? left : null
}

/** Hears no more of that type, or of anything. */
export function deafen(node: Node, type?: string, fn?: (...args: any[]) => void): void {
  for (const ear of node._ears ?? []) if ((!type || ear.type === type) && (!fn || ear.fn === fn)) unlisten(ear)
}

/** Touches are the only events with a capture phase: each node above the target hears them first. */
export function emit(node: Node, type: string, capture: boolean, args: unknown[]): void {
  const ears = node._ears
  if (!ears) return
  for (const ear of ears) {
    if (ear.type !== type || ear.capture !== capture || ear.gone) continue
    try {
      ear.fn(...args)
    } catch (e) {
      failed(e)
    }
  }
}
