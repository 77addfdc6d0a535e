import { ink } from '../../../draw/colours'
import { edged, emoji } from '../../../draw/icon'
import { place, stroke } from '../../../draw/svg'

// The way of levels: stone plates on the ground, seen from above at an angle.

const ellipse = (cy: number, rx: number, ry: number, fill: string, line = '', width = 5) =>
  `<ellipse cx="90" cy="${cy}" rx="${rx}" ry="${ry}" fill="${fill}"${line && ` stroke="${line}" stroke-width="${width}"`}/>`

const plate = (side: string, rim: string, top: string, lit: string) => ({
  w: 180,
  h: 144,
  svg:
    ellipse(84, 84, 56, side, ink) +
    `<rect x="6" y="62" width="168" height="22" fill="${side}"/>` +
    stroke('M6 62V84M174 62V84', ink, 5) +
    ellipse(62, 84, 56, rim, ink) +
    ellipse(60, 68, 44, top) +
    ellipse(56, 52, 31, lit),
})

export default {
  // the level to be fought next, and those beyond it
  now: plate('#B4620F', '#FFC53A', '#FFE27A', '#FFF0A8'),
  far: plate('#6B6486', '#A39CBC', '#BDB7D2', '#CBC6DC'),
  // from one plate to the next
  step: { w: 22, h: 16, svg: '<ellipse cx="11" cy="8" rx="11" ry="8" fill="#C98F4E" opacity=".75"/>' },
  gift: { w: 84, h: 84, svg: edged(place(emoji('wrapped-gift'), 4, 4, 1.18), 3) },
  // the light around the next one
  ring: {
    w: 240,
    h: 170,
    svg: '<ellipse cx="120" cy="85" rx="118" ry="83" fill="#FFE14A" opacity=".28"/><ellipse cx="120" cy="85" rx="104" ry="72" fill="none" stroke="#FFF6C9" stroke-width="6"/>',
  },
}
