/** A list without order, in which each member knows its place: coming and going cost the same however long it is. */
export class Roll<T extends { _slot: number }> {
  readonly list: T[] = []
  left: ((member: T) => void) | null = null // the renderer lets go of what it drew

  add(member: T): void {
    member._slot = this.list.length
    this.list.push(member)
  }
  remove(member: T): void {
    const last = this.list.pop()!
    if (last !== member) this.list[(last._slot = member._slot)] = last
    member._slot = -1
    this.left?.(member)
  }
}
