import type { Clay } from '../clay/clay'
import { put } from '../clay/pieces'
import type { Weapon } from '../clay/row'
import { weapons } from '../clay/weapons'

/** A weapon that is drawn for itself, so that it can glow: same row as within a figure. */
export default function weapon(clay: Clay, { weapon }: { weapon: Weapon }): void {
  put(weapons, clay, weapon)
}
