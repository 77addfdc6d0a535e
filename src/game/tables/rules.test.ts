/*
 * Checks the table classes and DBHelper against small tables held in memory, so that answers can
 * be reckoned by hand. A table is a header of column names followed by rows, and a shorter row
 * leaves its last columns out. The tables are loaded afresh before each test, while the Database
 * objects are shared by all tests. Three helpers are replaced first; then one list of questions
 * covers the plain rules, and two tests cover evolution costs and missing rows.
 */
import { beforeEach, expect, test } from 'vitest'
import { kv } from '#framework/kv'
import '#framework/Kavrel'
import { PetCardType } from '#game/constants'
import { gb } from '#game/gb'
import * as Database from './Database'
import * as DBHelper from './DBHelper'

// Rounds to two places and drops trailing zeros: 100 * 0.07 is 7.000000000000001 in floating point
// and has to read 7.
gb.MiscHelper = { formatFloat: (n: number) => `${Number(n.toFixed(2))}` } as typeof gb.MiscHelper
// Only getCurrency exists here; the cast through unknown hides the other members from the
// compiler.
gb.ConfigHelper = { getCurrency: () => 1 } as unknown as typeof gb.ConfigHelper
// The tables hold their texts only in columns ending in _cn, so the language is fixed to match.
kv.localization.getLanguageCode = () => 'cn'

const { common, chapter, vip, junshi_level, soulSkill, rune, pet_skill, pet_evo_rule, mowang, relic } = Database
/**
 * A row of level, gold and piece: 4 gives [4, 40, 4]. Going from 3 to 6 pays rows 3, 4 and 5, so
 * 30 + 40 + 50 = 120 gold and 12 pieces; 9 pieces pay for rows 3 and 4 only and reach level 5.
 */
const pay = (level: number) => [level, 10 * level, level]

// small enough to reckon with
const tables: Record<string, unknown[][]> = {
  common: [
    ['key', 'value'],
    [
      'rune_upgrade_cost',
      [
        [1, 10, 5],
        [11, 20, 8],
      ],
    ],
    ['ad_block_duration', -1],
    ['unlock_shop', [1, 10]],
    ['share_url_base', 'https://pictures/'],
  ],
  client_i18n: [
    ['id', 'type', 'text_cn'],
    ['jsts_shop', 0, '第{0}章第{1}波'],
  ],
  hero_level: [['level', 'gold', 'piece', 'acc_grow'], ...[1, 2, 3, 4, 5, 6].map(level => [...pay(level), 1.1])],
  chapter_5: [['level', 'bg', 'image'], [1, '', '7'], [2]],
  chapters: [
    ['chapter', 'level', 'bg', 'waves_table', 'water'],
    [21, 1, '3', 'late', 2],
    [21, 2],
    [22, 1, '4', 'late', 3],
  ],
  late_2: [
    ['time', 'monster'],
    [0, '01'],
  ],
  vip: [
    ['level', 'free_gold', 'sjsl_cnt', 'arena_cnt', 'unlock_accelerate', 'unlock_pet_2', 'unlock_pet_3'],
    [0, 1, 2, 2, 0, 0, 0],
    [1, 1, 2, 2, 0, 1, 0],
    [2, 2, 3, 2, 0, 1, 1],
    [3, 3, 3, 2, 0, 1, 1],
  ],
  junshi_level: [
    ['level', 'acc_exp', 'exp'],
    [1, 0, 100],
    [2, 100, 200],
    [3, 300, 400],
  ],
  soul_skill: [
    ['id', 'level', 'soul_level', 'attr', 'attr_type', 'desc_cn'],
    ['1', 1, 5, [0.25, 30], [0, 1], '{0}，{1}'],
    ['1', 2, 10, [0.5, 40]],
    ['1', 3, 15, [0.75, 50]],
  ],
  rune: [
    ['id', 'star', 'star_attrs', 'level_attrs'],
    ['7', 0, [], [['1', '2*等级']]],
    [
      '7',
      1,
      [
        ['1', 5],
        ['6', 1],
      ],
    ],
  ],
  pet: [
    ['id', 'rarity', 'category'],
    ['3', 2, 4],
  ],
  pet_skill: [
    ['id', 'attr', 'attr_type', 'desc_cn'],
    ['a', [0.07, -30, 1500], [0, 1, 2], '{0} {1} {2}'],
  ],
  pet_evo_rule: [
    ['pre_grade', 'pre_sub_grade', 'rarity', 'grade', 'sub_grade', 'require'],
    [
      3,
      0,
      2,
      3,
      1,
      [
        { type: 'self', grade: 3, sub_grade: 0 },
        { type: 'category', rarity: 2, grade: 2 },
      ],
    ],
    [
      3,
      1,
      2,
      3,
      2,
      [
        { type: 'self', grade: 3, sub_grade: 0 },
        { type: 'category', rarity: 1, grade: 2 },
      ],
    ],
  ],
  item: [
    ['id', 'type', 'category', 'rarity', 'pet_grade'],
    ['box', 1],
    ['stone', 13, 4, 2, 2],
  ],
  mowang: [['id'], ['1'], ['2']],
  mowang_config: [
    ['id', 'damage', 'acc_damage'],
    ['1', 1000, 500],
  ],
  mowang_reward: [
    ['id', 'begin_rank', 'end_rank', 'score'],
    ['1', 1, 3, 100],
    ['2', 1, 3, 70],
  ],
  arena_rewards_daily: [
    ['begin_rank', 'end_rank', 'rewards'],
    [1, 1, ['first']],
    [2, 9, ['others']],
  ],
  share: [
    ['id', 'image'],
    ['chapter', 'c{0}.png'],
  ],
  relic: [
    ['id', 'type', 'icon'],
    ['34', '3', 'peach'],
  ],
  props: [['type', 'id', 'path', 'comp']],
}
// The clone keeps the tables above unchanged, whatever a test or a sort in place does to the
// loaded ones. What the Database objects remember outlives this reload.
beforeEach(() => kv.table.setAllTables(structuredClone(tables)))

// Each question is a function because the list is built before beforeEach has loaded a table. The
// rune's 11 is 5 from its star plus 2 * 3 from its level. The demon king's first band ends at 1000
// + 500 = 1500 and the next is 500 wide, so 1600 is in step 1, from 1500 to 2000; the huge total
// gives 10^18 / 500 = 2e15. Of four VIP rows none unlocks speeding up, so the answer is 4, one
// past the last level. The bounty's 3 entries are 2 from the table plus 1.
test.each([
  // what is asked                                    → answer
  ['price of levels', () => Database.hero_level.getRangeCost(3, 6), { gold: 120, piece: 12 }],
  ['price of no level', () => Database.hero_level.getRangeCost(5, 5), { gold: 0, piece: 0 }],
  ['levels for 9 pieces', () => Database.hero_level.getMaxUpgradeTo(3, 9, 1000), 5],
  ['levels for no gold', () => Database.hero_level.getMaxUpgradeTo(3, 9, 0), 3],
  ['rune price within a range', () => common.getRuneUpCost(10), 5],
  ['rune price beyond all', () => common.getRuneUpCost(25), 8],
  ['rune price before all', () => common.getRuneUpCost(0), 8],
  ['ad block below 0', () => common.getAdBlockDuration(), 3],
  ['ad seconds not set', () => common.getAdMinSec(), 0],
  ['ground without a picture', () => chapter.getChapterBg(5), 'Textures/FightBg/1/spriteFrame'],
  ['picture', () => chapter.getChapterIcon(5), 'Textures/Home/Chapter/7'],
  ['levels of a chapter of its own', () => chapter.getChapterWaveCnt(5), 2],
  ['levels of a late chapter', () => chapter.getChapterWaveCnt(21), 2],
  ['levels of no chapter', () => [chapter.getChapterWaveCnt(6), chapter.getChapterWaveCnt(99)], [0, 0]],
  ['late waves', () => chapter.getDynamicWave(22, 2), [{ time: 0, monster: '01' }]],
  ['water of no level', () => chapter.getDynamicWater(21, 9), 0],
  ['next VIP level with more', () => [vip.getNextShopFreeGoldCnt(0), vip.getNextShopFreeGoldCnt(3)], [[2, 2], null]],
  [
    'entries of bounty and arena',
    () => [vip.getActivityEnterCnt('sjsl', 0), vip.getActivityEnterCnt('arena', 0)],
    [3, 2],
  ],
  ['next bounty entries', () => vip.getActivityNextEnterInfo('sjsl', 0), [2, 4]],
  ['places for pets', () => [0, 1, 3].map(level => vip.getPetSlotCnt(level)), [0, 1, 2]],
  ['nobody may speed up', () => vip.getSpeedUpVip(), 4],
  ['level by experience', () => [99, 100, 5000].map(exp => junshi_level.calcLevel(exp)), [1, 2, 3]],
  ['experience to the next', () => [1, 3].map(level => junshi_level.getUpgradeExp(level)), [100, -1]],
  ['soul skill by soul level', () => [4, 5, 12, 15, 20].map(n => soulSkill.getLevel('1', n)), [0, 1, 2, 3, 3]],
  ['soul skill in words', () => soulSkill.getDesc('1', 1), '25%，30'],
  ['rune at level 3, star 1', () => rune.getAttrs('7', 1, 3), { 1: 11, 6: 1 }],
  ['pet skill in words', () => pet_skill.getDesc('a').replace(/<.*?>/g, ''), '7% 30 1.5'],
  ['steps of the demon king', () => [900, 1600].map(n => mowang.getStep(n)), [0, 1]],
  ['step of a huge total', () => mowang.getStepByBig(10n ** 18n + 1000n), 2e15],
  ['where his bands begin', () => [900, 1600].map(n => mowang.getBottomValue(n)), [0, 1500]],
  ['where the next begin', () => [900, 1600].map(n => mowang.getTopValue(n)), [1500, 2000]],
  ['the king after the last', () => mowang.getNextId('2'), '1'],
  ['score by king and rank', () => Database.mowang_reward.getRewardScore('2', 3), 70],
  ['score beyond all ranks', () => Database.mowang_reward.getRewardScore('2', 4), 0],
  [
    'arena ranks from 0',
    () => [0, 1, 50].map(n => Database.arena_rewards_daily.getRewards(n)[0]),
    ['first', 'others', 'first'],
  ],
  ['shared picture', () => Database.share.getImageURL('chapter', 7), 'https://pictures/c7.png'],
  ['healing relic, by a text', () => relic.isHealType('34'), true],
  ['no food for a pet', () => Database.item.getPetFoodByCategory(1), ''],
  ['lock of a tab', () => DBHelper.getTabUnlockMsg(5), '第1章第10波'],
  ['a tab that is never locked', () => DBHelper.getTabUnlockMsg(2), ''],
  [
    'box among rewards',
    () => ['box', 'stone'].map(id => DBHelper.isRewardBox({ type: 'item', id, cnt: 1 })),
    [true, false],
  ],
])('%s', (_, ask, answer) => expect(ask()).toEqual(answer))

test('what evolution took is counted by kind', () => {
  expect(pet_evo_rule.getRangeCost('3', 3, 0)).toEqual([])
  // Both steps ask for the pet itself at grade 3, sub grade 0, hence one entry with cnt 2. Stone
  // meets the first step's need for rarity 2, grade 2 in the pet's category 4; the second asks for
  // rarity 1, which no item here has, and adds nothing.
  expect(pet_evo_rule.getRangeCost('3', 3, 2)).toEqual([
    { type: PetCardType.PET, id: '3', grade: 3, subGrade: 0, level: 1, cnt: 2 },
    { type: PetCardType.MATERIAL, id: 'stone', cnt: 1 },
  ])
})

test('a missing row breaks what needs it, and is looked for again elsewhere', () => {
  // The tables hold no hero '77', and the call has to throw rather than hand back an empty name.
  expect(() => Database.hero.getName('77')).toThrow()
  expect(() => DBHelper.getPriceStr('77')).toThrow()
  // This first miss matters: were null remembered, the last expectation would fail.
  expect(Database.props.getPath('item', '1')).toBeNull()
  // setTable is given the whole table, header included, so the old rows are passed along with the
  // new one.
  kv.table.setTable('props', [...tables['props']!, ['item', '1', 'Fight/Props/Coin', 'Coin']])
  expect(Database.props.getPath('item', '1')).toBe('Fight/Props/Coin')
})
