import type { Sprite } from '#engine'
import { gb } from '#game/gb'
import { drawElement } from '../elements'

/** The dark tone of each kind's silk, which letters on it are edged with. */
const edges: Record<string, string> = { 1: '#A8560F', 2: '#0C5A52', 3: '#A12A55', 4: '#3A338F' }
export const edgeOf = (relicId: string): string => edges[gb.Database.relic.getType(relicId)] ?? edges[2]!

/** No picture until its own is there. */
export function drawRelic(icon: Sprite, relicId: string): void {
  gb.UIHelper.clearSprite(icon)
  drawElement(icon, gb.Database.relic.getIcon(relicId))
}

const numbers = /[+\-−]?\d+(?:\.\d+)?%?/g
/** Numbers in running text stand out. */
export const withNumbers = (text: string, color = '#D9541E'): string =>
  text.replace(numbers, number => `<color=${color}>${number}</color>`)
