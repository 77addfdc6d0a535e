import { beast } from '../clay/beast'
import type { Clay } from '../clay/clay'
import { person } from '../clay/person'
import type { FigureRow } from '../clay/row'
import { thing } from '../clay/thing'

/** Heroes, monsters, bosses and pets: the row says all. */
export default function figure(clay: Clay, row: FigureRow): void {
  if (row.plan === 'person') person(clay, row)
  else if (row.plan === 'thing') thing(clay, row)
  else beast(clay, row)
}
