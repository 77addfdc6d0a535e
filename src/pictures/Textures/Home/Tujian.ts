import { ink, night, paper, paperLine } from '../../draw/colours'
import { solid } from '../../draw/solid'
import { box, disc, many, path, stroke } from '../../draw/svg'

// The book of monsters: bound with thread, as old books are, and a card for each monster.

const W = 706
const H = 1076
const SPINE = 54
const STITCHES = 7

const CARD = { w: 286, h: 268 }
const STRIP = 54 // for the name

export default {
  book: {
    w: W,
    h: H,
    svg:
      solid(W, H, { face: ['#3F74C4', '#2A5397'], lip: '#17305E' }, { round: 24, lip: 12, line: 5 }) +
      box(SPINE + 6, 22, W - SPINE - 22, H - 52, 12, '#C98F4E', { line: ink }) +
      box(SPINE + 6, 22, W - SPINE - 30, H - 58, 12, '#E7C78F') +
      box(SPINE + 6, 22, W - SPINE - 36, H - 63, 12, paper) +
      path(
        `M${SPINE + 20} 22H${SPINE + 34}V${H - 41}H${SPINE + 20}Q${SPINE + 6} ${H - 41} ${SPINE + 6} ${H - 55}V36Q${SPINE + 6} 22 ${SPINE + 20} 22Z`,
        '#8A5A35',
        {
          opacity: 0.14,
        },
      ) +
      stroke(`M${SPINE - 12} 26V${H - 40}`, '#FFF1D0', 4) +
      many(STITCHES, i => stroke(`M9 ${40 + (i * (H - 94)) / (STITCHES - 1)}H${SPINE - 12}`, '#FFF1D0', 4)),
  },
  card: {
    ...CARD,
    svg:
      solid(CARD.w, CARD.h, { face: [paperLine, '#D9B273'], lip: '#A8743A' }, { round: 22, lip: 8, line: 4.5 }) +
      `<clipPath id="in"><rect x="10" y="10" width="${CARD.w - 20}" height="${CARD.h - 28}" rx="14"/></clipPath><g clip-path="url(#in)">` +
      box(0, 0, CARD.w, CARD.h, 0, ['#8FD6EA', '#D8F4EE']) +
      disc(CARD.w / 2, 112, 84, '#fff', { opacity: 0.5 }) +
      `<ellipse cx="${CARD.w / 2}" cy="236" rx="210" ry="60" fill="#5FB07A"/><ellipse cx="${CARD.w / 2}" cy="241" rx="210" ry="60" fill="#8FD08A"/>` +
      box(0, CARD.h - 18 - STRIP + 8, CARD.w, STRIP, 0, night) +
      `</g>${box(10, 10, CARD.w - 20, CARD.h - 28, 14, 'none', { line: ink, width: 3.5 })}`,
  },
}
