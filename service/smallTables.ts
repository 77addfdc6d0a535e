// Few rows with round numbers, so that tests can be reckoned by hand: two chapters of three levels.
import type { Source } from '../data/columns'
import common from '../data/rows/common'
import fight_config from '../data/rows/fight_config'

type Cells = Record<string, unknown>

const hero = (id: string, grade: number) => ({ id, grade, skin_ad_cnt: [0, 2] })
const level = (n: number, more: Cells = {}) => ({
  level: n,
  type: 1,
  barrier_item: [['item', '1101', 2, 0.5, 1]],
  ...more,
})
const wave = (amount: number, is_boss: 0 | 1) => ({ time: 0, monster: '01', amount, is_boss, gold: 10, exp: 5 })
/** Each level allows one more of everything. */
const vip = (n: number, more: Cells) => {
  const counts = ['box', 'mgtx', 'sjsl', 'mwtz', 'arena', 'warpath', 'tili_buy', 'fast_guaji'].map(
    name => `${name}_cnt`,
  )
  const all = [...counts, 'stage_ad_reward_times', 'free_diamond', 'free_skill_piece', 'tzbx', 'free_gold']
  return { level: n, ...Object.fromEntries(all.map(column => [column, 2 + n])), ...more }
}
const settings = (name: string, values: object) =>
  Object.entries(values).map(([key, value]) => ({ key, [name]: value }))

const rows: Record<string, Cells[]> = {
  common: settings('value', common.common satisfies Source['common']),
  fight_config: settings('json', fight_config.fight_config satisfies Source['fight_config']),
  hero: [hero('01', 0), hero('02', 0), hero('03', 0), hero('04', 1), hero('05', 1), hero('07', 1)],
  hero_level: [
    { level: 1, gold: 50, piece: 2 },
    { level: 2, gold: 60, piece: 3 },
    { level: 3, gold: 1e9, piece: 1e9 },
  ],
  monster: [{ id: '01' }, { id: '02' }, { id: '05' }, { id: '38' }],
  relic: [{ id: '35' }],
  chapter_1: [level(1), level(2, { turnplate: 1 }), level(3)],
  chapter_2: [level(1), level(2), level(3)],
  chapters: [{ chapter: 2, level: 1 }],
  c1_1: [wave(2, 0)],
  c1_2: [wave(2, 0), wave(1, 1)],
  c1_3: [wave(5, 0)],
  c2_1: [wave(20, 0)],
  junshi_level: [
    { level: 1, acc_exp: 0, level_reward: { type: 'item', id: '1001', cnt: 1 } },
    { level: 2, acc_exp: 100, level_reward: { type: 'diamond', id: '', cnt: 50 } },
    { level: 3, acc_exp: 250, level_reward: { type: 'item', id: '1701', cnt: 5 } },
  ],
  junshi_skill: [{ id: '1', level: 1 }],
  pet: [{ id: '1' }],
  talent: [
    { id: '1', level: 1, unlock_chapter: 2 },
    { id: '2', level: 1, unlock_chapter: 3 },
  ],
  rune: [
    { id: '1', star: 0 },
    { id: '1', star: 1 },
  ],
  vip: [vip(0, { login_days: 0, ad_cnt: 0 }), vip(1, { login_days: 2, ad_cnt: 5, unlock_pet_2: 1 })],
  item: [
    { id: '1001', type: 1 },
    { id: '1002', type: 1 },
    { id: '1101', type: 2, grade: 0 },
    { id: '1701', type: 8 },
  ],
  box_reward: [
    { id: '1', hero_rate: [[1, 2, 0]] },
    { id: '2', hero_rate: [[1, 5, 1]] },
  ],
  payments: [
    {
      id: '101',
      rewards: [{ type: 'diamond', id: '', cnt: 60 }],
      first_rewards: [{ type: 'diamond', id: '', cnt: 40 }],
    },
    { id: '201', rewards: [{ type: 'diamond', id: '', cnt: 300 }], first_rewards: [] },
  ],
  tzjq_reward: [2, 4, 0].map((medal, level) => {
    const reward = { type: 'diamond', id: '', cnt: 5 }
    return { level, medal, normal_reward: reward, active_reward: reward }
  }),
  mowang: [{ id: '1' }, { id: '2' }],
}

/** These tables, and some that a test brings. */
export const withRows = (more: Record<string, Cells[]>): Record<string, unknown[][]> =>
  Object.fromEntries(
    Object.entries({ ...rows, ...more }).map(([name, list]) => {
      const columns = [...new Set(list.flatMap(row => Object.keys(row)))]
      return [name, [columns, ...list.map(row => columns.map(column => row[column] ?? null))]]
    }),
  )

export const smallTables = withRows({})
