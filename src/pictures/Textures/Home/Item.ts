import { grades, ink } from '../../draw/colours'
import { emoji, icon, sign } from '../../draw/icon'
import { box, disc, path, place, stroke } from '../../draw/svg'
import { bolt, chest, coin, egg, film, gem, key, medal, paw, soul, star, stone } from '../../draw/things'
import { coin as warpathCoin } from './Warpath'

// What can be owned, won or bought.

/** Several of one thing; the places are those of their upper left corners. */
const pile = (thing: string, places: string): string =>
  places
    .split(', ')
    .map(at => place(thing, ...(at.split(' ').map(Number) as [number, number]), 0.6))
    .join('')
const three = '2 20, 25 21, 13 1'
const many = '-1 26, 27 27, 13 28, 4 12, 24 13, 14 -1'

/** The back of a hero card of that grade; without one, of any. */
const card = (grade?: number): string => {
  const { face, lip } = grades[grade ?? 2]
  const rainbow = grade === undefined ? stroke('M17 46L47 14', '#fff', 7, 0.5) : ''
  return (
    box(11, 3, 42, 58, 9, lip) +
    box(13, 5, 38, 50, 7, face) +
    rainbow +
    disc(32, 30, 14, '#fff', { opacity: 0.4 }) +
    place(star, 19, 17, 0.4)
  )
}

/** A scroll of one of the advisor's skills. */
const piece = (name: string, colour: string) =>
  icon(emoji('scroll') + disc(44, 44, 17, ink) + disc(44, 44, 14.5, colour) + place(sign(name), 34, 34, 0.31))

/** A spirit stone, polished, with a paw on it: it stands for a pet of its kind. */
const spirit = (face: string, shade: string, light: string) =>
  icon(
    path('M16 8Q32 0 47 8Q62 22 59 39Q54 58 32 60Q10 58 5 39Q2 22 16 8Z', face) +
      path('M59 39Q54 58 32 60Q10 58 5 39Q30 54 59 39Z', shade) +
      place(paw, 13, 13, 0.6) +
      stroke('M12 26Q13 14 24 10', light, 5),
  )

const frame =
  box(5, 5, 54, 54, 15, '#C96A14') +
  box(7, 6, 50, 48, 13, ['#FFE27A', '#FFAB2B']) +
  box(16, 15, 32, 31, 8, '#FFF4DE') +
  disc(32, 29, 8, '#E7C78F')

export default {
  gold_0: icon(coin),
  gold_1: icon(pile(coin, three)),
  gold_1_hd: icon(pile(coin, three), 240, 5),
  gem_0: icon(gem),
  gem_1: icon(pile(gem, three)),
  gem_2: icon(pile(gem, many)),
  exp: icon(emoji('open-book')),
  jingshi: icon(stone),
  xinghun_0: icon(soul),
  medal: icon(medal),
  score: icon(warpathCoin),
  key: icon(key),
  tili: icon(emoji('peach')),
  tili_hd: icon(emoji('peach'), 240, 5),
  energy: icon(bolt),
  revive_hd: icon(emoji('mending-heart'), 240, 5),
  backpack_hd: icon(emoji('backpack'), 240, 5),
  ticket_hd: icon(emoji('ticket'), 240, 5),
  ...{ skill_piece_1: piece('healing', '#3FA65A'), skill_piece_2: piece('snowflake-1', '#3E8BE0') },
  ...{ skill_piece_3: piece('flame', '#E8452F'), skill_piece_4: piece('lightning-trio', '#8E54DE') },
  card_blue: icon(card(0)),
  card_purple: icon(card(1)),
  card_orange: icon(card(2)),
  card_red: icon(card(3)),
  card_any: icon(card()),
  // challenge, hero and legend box
  box_0: icon(chest('#7CC4FF', '#2558A8', '#7CC4FF', '#2558A8', '#E6F4FF'), 96),
  box_1: icon(chest('#C79BFF', '#5B2FA0', '#C79BFF', '#5B2FA0'), 96),
  box_2: icon(chest('#FF9A7E', '#98202C', '#FF9A7E', '#98202C'), 96),
  box_3: icon(chest(), 96),
  // of the four kinds of pets
  food_1: icon(emoji('tangerine')),
  food_2: icon(emoji('blueberries')),
  food_3: icon(emoji('green-apple')),
  food_4: icon(emoji('grapes')),
  spirit_1: spirit('#FF8A5A', '#D9432E', '#FFE0B8'),
  spirit_2: spirit('#6DBBFF', '#3A78D6', '#E6F4FF'),
  spirit_3: spirit('#84D36B', '#3F9A48', '#EAFBD8'),
  spirit_4: spirit('#B98BF5', '#7A48CC', '#F0E2FF'),
  hammer: icon(emoji('hammer')),
  blood: icon(emoji('drop-of-blood')),
  frame: icon(frame),
  // gold of so many idle hours
  hours_8: icon(pile(coin, '12 12')),
  hours_24: icon(pile(coin, '2 8, 24 20')),
  hours_72: icon(pile(coin, three)),
  egg_0: icon(egg()),
  egg_1: icon(egg('#FF8A5A', '#E8503A', '#FFE27A')),
  egg_4: icon(egg('#C79BFF', '#8E54DE', '#FFE27A')),
  pass_ad: icon(emoji('ticket') + place(film, 16, 16, 0.5)),
}
