import type { Node } from '#engine'
import { notYet } from '../notYet'

export type Taken = (node: Node | null) => void

/** Keeps used nodes for the next time. A pool's name is the prefab's path, or "bundle/path". */
export class Pool {
  readonly MAX_SIZE = 128
  readonly nonExpandPools: string[] = []
  readonly instantiatedObjects: string[] = []

  /** Hands out an active node without parent: inside the call when one is kept. */
  get(_path: string, _done: Taken, _force = false): void {
    notYet()
  }
  getFromBundle(_path: string, _bundle: string, _done: Taken, _force = false): void {
    notYet()
  }
  aGet(_path: string): Promise<Node | null> {
    return notYet()
  }
  aGetFromBundle(_path: string, _bundle: string): Promise<Node | null> {
    return notYet()
  }
  put(_node: Node | null, _cap = 0): void {
    notYet()
  }
  warm(_path: string, _count = 1, _done?: (ok: boolean) => void, _nonExpand = false): void {
    notYet()
  }
  warmFromBundle(_path: string, _bundle: string, _count = 1, _done?: (ok: boolean) => void, _nonExpand = false): void {
    notYet()
  }
  size(_name: string): number {
    return notYet()
  }
  removePool(_path: string): void {
    notYet()
  }
  removeAllPools(): void {
    notYet()
  }
  clear(): void {
    notYet()
  }
  clearPartcially(_keep: { name: string; count: number }[]): void {
    notYet()
  }
}
