import { ItemID, ItemType } from '../../src/game/constants/rewards'
import type { Row, Source } from '../columns'
import { range } from '../growth'

type Item = Row<'item'>
const NO_KIND = 0 as ItemType

export const pictures = 'Textures/Home/Item/'
export const gradeNames = ['精良', '史诗', '传说', '神话'] // of heroes
const colors = ['blue', 'purple', 'orange', 'red']
const categories = ['烈日', '流水', '青叶', '明月'] // of pets

const item = (id: string, name_cn: string, type: ItemType, icon: string, more: Partial<Item> = {}): Item => ({
  id,
  name_cn,
  icon: pictures + icon,
  type,
  ...more,
})

/** Five in a row of ids, the first two digits say the kind: 2 for pets, 1 for everything else. */
export default {
  item: [
    item(ItemID.BOX_1, '挑战宝箱', ItemType.BOX, 'box_0'),
    item(ItemID.BOX_2, '英雄宝箱', ItemType.BOX, 'box_1'),
    item(ItemID.BOX_3, '传说宝箱', ItemType.BOX, 'box_2'),
    ...gradeNames.map((name, grade) =>
      item(`${1101 + grade}`, `随机${name}英雄卡`, ItemType.RAND_GRADE_HERO, `card_${colors[grade]}`, {
        grade: grade as Item['grade'],
      }),
    ),
    item(ItemID.GJ_GOLD_8, '8小时金币', ItemType.GUAJI_GOLD, 'hours_8'),
    item(ItemID.GJ_GOLD_24, '24小时金币', ItemType.GUAJI_GOLD, 'hours_24'),
    item(ItemID.GJ_GOLD_72, '72小时金币', ItemType.GUAJI_GOLD, 'hours_72'),
    item('1301', '主力英雄卡', ItemType.MG_TOP4_HERO, 'card_any'),
    item('1401', '随机技能书', ItemType.RAND_SKILL_PIECE, 'skill_piece_1'),
    item('1501', '高阶英雄卡', ItemType.MG_MAX_GRADE_HERO, 'card_any'),
    item('1601', '技能书', ItemType.SKILL, 'skill_piece_1'),
    item(ItemID.SELECTION_CARD, '自选英雄卡', ItemType.SELECTION_CARD, 'card_any'),
    item('1801', '随机英雄卡', ItemType.OWN_HERO_CARD, 'card_any'),
    item('1901', '8小时经验', ItemType.GUAJI_EXP, 'exp'),
    item('2001', '头像框', ItemType.FRAME, 'frame'),

    ...categories.map((name, i) =>
      item(`${2101 + i}`, `${name}灵果`, ItemType.PET_FOOD, `food_${i + 1}`, { category: (i + 1) as Item['category'] }),
    ),
    // evolution takes them in place of a pet: one for each category, rarity and grade
    ...categories.flatMap((name, i) =>
      ([1, 2] as const).flatMap(rarity =>
        range(2, 5).map(pet_grade =>
          item(
            `22${i + 1}${rarity}${pet_grade}`,
            `${rarity === 2 ? 'S级' : ''}${pet_grade}阶${name}灵石`,
            ItemType.PET_MAT,
            `spirit_${i + 1}`,
            {
              category: (i + 1) as Item['category'],
              rarity,
              pet_grade,
            },
          ),
        ),
      ),
    ),
    item('2301', '随机灵宠', ItemType.RANDOM_PET, 'egg_0', { category: 0, rarity: 1, pet_grade: 1 }),
    item('2302', '随机S级灵宠', ItemType.RANDOM_PET, 'egg_0', { category: 0, rarity: 2, pet_grade: 1 }),
    item('2401', '自选S级灵宠', ItemType.SELECT_PET, 'egg_0', { category: 0, rarity: 2, pet_grade: 1 }),
    item(ItemID.EGG_HAMMER, '破壳锤', ItemType.HAMMER, 'hammer'),
    item('3001', '魔血', ItemType.MW_BLOOD, 'blood'),
    item('3101', '免广告券', NO_KIND, 'pass_ad'), // skips a video
  ],
} satisfies Source
