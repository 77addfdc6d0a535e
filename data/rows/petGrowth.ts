import type { Row, Source } from '../columns'
import { grow, levelGold, range } from '../growth'

export default {
  pet_level: range(60).map(level => ({
    level,
    food: level < 60 ? 5 * level : 1e9, // as with heroes, nobody can pay the last row's price
    gold: level < 60 ? levelGold(level) : 1e9,
    acc_grow: grow(level),
  })),
  pet_grade_ratio: range(6).flatMap(grade =>
    range(0, 2).map(sub_grade => ({ grade, sub_grade, ratio: 1.25 ** (grade - 1) * (1 + 0.05 * sub_grade) })),
  ),
  pet_evo_rule: ([1, 2] as const).flatMap(rarity =>
    range(5).flatMap(grade =>
      range(0, 2).map(
        (sub): Row<'pet_evo_rule'> => ({
          pre_grade: grade,
          pre_sub_grade: sub,
          rarity,
          grade: sub < 2 ? grade : grade + 1,
          sub_grade: sub < 2 ? sub + 1 : 0,
          require: [
            grade < 3
              ? { type: 'self', grade, sub_grade: 0, rarity }
              : { type: 'category', grade: grade - 1, sub_grade: 0, rarity },
          ],
        }),
      ),
    ),
  ),
  // the first egg gives any pet, an egg of a category its own, and now and then a rare one
  pet_egg_rate: ([0, 1, 2, 3, 4] as const).flatMap(category => [
    { category, sort: 1, item_id: '2302', rate: category ? 0.1 : 0.05 },
    { category, sort: 2, item_id: '2301', rate: category ? 0.9 : 0.95 },
  ]),
} satisfies Source
