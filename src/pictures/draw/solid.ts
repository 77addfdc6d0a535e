import { ink, type Solid } from './colours'
import { box } from './svg'

export interface Build {
  round: number
  lip: number // height of the dark edge below the face
  line?: number
  shine?: number // height of the white band
}

/** How every solid part is built: ink line, dark lip, two-tone face and a white band in its upper third. */
export function solid(w: number, h: number, { face, lip }: Solid, build: Build): string {
  const { round, line = 4, shine = 0 } = build
  const edge = line * 1.5
  return (
    box(line / 2, line / 2, w - line, h - line, round, lip, { line: ink, width: line }) +
    box(line, line, w - 2 * line, h - 2 * line - build.lip, round - line / 2, face) +
    (shine &&
      box(line + edge, line + 4, w - 2 * (line + edge), shine, Math.min(round - 7, shine / 2), '#fff', {
        opacity: 0.34,
      }))
  )
}
