import { type Ease, type Node, stopTweens, tween } from '#engine'

// The bars of a fight wait beyond the edges of the screen until the heroes have walked in, and leave before they walk on.

type Point = readonly [x: number, y: number]
type Slide = readonly [seconds: number, ease: Ease]

/** Places are those of the node in its parent. */
export interface SlidePanel {
  node: Node | null // this fight has none
  away: Point
  rest?: Point
  in?: Slide
  out?: Slide
}

const IN: Slide = [0.35, 'backOut']
const OUT: Slide = [0.35, 'linear']
const MIDDLE: Point = [0, 0]

export function putAway(panels: readonly SlidePanel[]): void {
  for (const { node, away } of panels) {
    if (!node) continue
    stopTweens(node)
    node.setPos(...away)
  }
}

export function slideIn(panels: readonly SlidePanel[]): void {
  for (const { node, rest = MIDDLE, in: slide = IN } of panels) move(node, rest, slide)
}

export function slideOut(panels: readonly SlidePanel[]): void {
  for (const { node, away, out = OUT } of panels) move(node, away, out)
}

function move(node: Node | null, [x, y]: Point, [seconds, ease]: Slide): void {
  if (!node) return
  stopTweens(node)
  tween(node).to(seconds, { x, y }, ease).start()
}
