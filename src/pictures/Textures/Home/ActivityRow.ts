import { ink } from '../../draw/colours'
import { box, path, stroke } from '../../draw/svg'

// Paper over the right part of a scene, torn in a wave; the scene shows through on the left.

const W = 718
const H = 192
const LIP = 10
const wave = 'M288 0C262 34 286 62 272 100C258 138 278 158 252 192'

const row = (face: readonly [string, string], lip: string, edge: string) => ({
  w: W,
  h: H,
  svg:
    `<clipPath id="in"><rect x="3" y="3" width="${W - 6}" height="${H - 6}" rx="16"/></clipPath><g clip-path="url(#in)">` +
    path(`${wave}H${W}V0Z`, face) +
    stroke(wave, edge, 7) +
    box(0, H - 3 - LIP, W, LIP, 0, lip) +
    `</g>${box(2.5, 2.5, W - 5, H - 5, 16, 'none', { line: ink, width: 5 })}`,
})

export default {
  open: row(['#FFF8E8', '#FBE6C0'], '#C98F4E', '#FFFDF4'),
  locked: row(['#D6CDD4', '#BDB2BC'], '#8F8590', '#E6DEE4'),
}
