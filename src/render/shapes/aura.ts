import type { Clay } from '../clay/clay'
import type { Weapon } from '../clay/row'
import weapon from './weapon'

/** A weapon once more, a little larger on all sides: what glows around it. */
export default function aura(clay: Clay, { weapon: row, color = '#FFFFFF' }: { weapon: Weapon; color?: string }): void {
  weapon(clay, { weapon: row })
  clay.glaze(color, 0.34).fatten(0.035)
}
