interface Shelf {
  y: number
  h: number
  x: number // where the next one stands
  held: number // how many stand on it
}

/** Divides a texture among small pictures: they stand side by side on shelves of about their height. */
export class Shelves {
  private shelves: Shelf[] = []
  private top = 0

  constructor(
    readonly w: number,
    public h: number,
  ) {}

  /** The place is written into `out`; false when there is none. */
  put(w: number, h: number, out: { x: number; y: number }): boolean {
    const high = (h + 3) & ~3
    let best: Shelf | null = null
    for (const shelf of this.shelves) {
      const fits = shelf.h >= high && shelf.x + w <= this.w && (shelf.h <= high * 1.3 || !shelf.held)
      if (fits && (!best || shelf.h < best.h)) best = shelf
    }
    if (!best) {
      if (this.top + high > this.h || w > this.w) return false
      best = { y: this.top, h: high, x: 0, held: 0 }
      this.top += high
      this.shelves.push(best)
    }
    out.x = best.x
    out.y = best.y
    best.x += w
    best.held++
    return true
  }

  /** A shelf is used again when the last one has left it. */
  take(y: number): void {
    const shelf = this.shelves.find(s => s.y === y)!
    if (--shelf.held === 0) shelf.x = 0
  }
}
