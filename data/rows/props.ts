import type { Source } from '../columns'
import { prefabs } from '../prefabs'

const coin = 'Fight/Props/Coin'
const card = 'Fight/Props/Card' // falls as the coin does, and looks like one until it is drawn

/** What falls to the ground when a monster carried cards of a grade. */
export default {
  props: ['1101', '1102', '1103', '1104'].map(id => ({
    type: 'item',
    id,
    path: prefabs.includes(card) ? card : coin,
    comp: 'Coin',
  })),
} satisfies Source
