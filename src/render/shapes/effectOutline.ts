import type { Clay } from '../clay/clay'
import { ball, box, dome, rod } from '../clay/forms'

const kinds = {
  ball: () => ball(0.5),
  half: () => dome(0.5),
  tube: () => rod(0.5, 0.5, 1),
  line: () => box(0.05, 0.05, 1), // half before, half behind
  point: () => ball(0.12),
}

/** Shows whoever builds fighters what the rules see: a body one metre wide. For 'flat'. */
export default function effectOutline(
  clay: Clay,
  { kind, color, alpha = 0.35 }: { kind: keyof typeof kinds; color: string; alpha?: number },
): void {
  clay.add('Root', kinds[kind](), color, { foot: 0, alpha })
}
