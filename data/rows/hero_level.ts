import type { Source } from '../columns'
import { grow, levelCards, levelGold, MAX_HERO, range } from '../growth'

// nobody can pay the last row's price: a preview of several levels would run past the top otherwise
const beyond = 1e9

export default {
  hero_level: range(MAX_HERO).map(level => ({
    level,
    gold: level < MAX_HERO ? levelGold(level) : beyond,
    piece: level < MAX_HERO ? levelCards(level) : beyond,
    acc_grow: grow(level),
  })),
} satisfies Source
