import type { Row, Source } from '../columns'
import { range } from '../growth'
import items, { pictures } from './items'
import profile from './profile'

// units; cards are wider than other icons
const widths: Omit<Row<'icon'>, 'path'> = {
  reward_list: 88,
  open_box: 320,
  shop: 120,
  fuli: 76,
  buy_confirm: 76,
  key_box: 72,
  key_box_final: 100,
  spin: 92,
  tzjq: 72,
  maze_shop: 88,
  junshi_level: 80,
  checkin: 84,
  checkin_last: 110,
  xinghun_shop: 84,
  score_exchange: 84,
  friend: 80,
}
const wider = Object.fromEntries(
  Object.entries(widths).map(([kind, width]) => [kind, Math.round(width * 1.1)]),
) as typeof widths

const currencies = ['gold_0', 'gold_1', 'gold_1_hd', 'gem_0', 'gem_2', 'exp', 'jingshi', 'medal', 'xinghun_0', 'score']
const paths = new Set([
  ...[...currencies, ...range(4).map(id => `skill_piece_${id}`)].map(name => pictures + name),
  ...items.item.map(item => item.icon),
  ...profile.head_frame.map(frame => frame.image),
])

export default {
  icon: [
    ...[...paths].map(path => ({ path, ...widths })),
    ...['HeroCard', 'Pet'].map(path => ({ path, ...wider, open_box: 376 })),
  ],
} satisfies Source
