import type { Row, Source } from '../columns'
import { range } from '../growth'

const on = (is: boolean) => (is ? 1 : 0)

const privileges: [key: keyof Row<'vip'>, type: 0 | 1 | 2 | 3, desc: string][] = [
  ['unlock_accelerate', 1, '解锁战斗加速'],
  ['free_sweep', 1, '扫荡不用看视频'],
  ['unlock_pet_2', 1, '解锁第2个灵宠位'],
  ['unlock_pet_3', 1, '解锁第3个灵宠位'],
  ['stage_ad_reward_times', 0, '战斗结算奖励倍数'],
  ['sjsl_ad_reward_times', 0, '赏金试炼奖励倍数'],
  ['box_cnt', 0, '每日钥匙宝藏次数'],
  ['tili_buy_cnt', 0, '每日体力补充次数'],
  ['fast_guaji_cnt', 0, '每日快速挂机次数'],
  ['free_diamond', 0, '每日免费灵玉次数'],
  ['free_gold', 0, '每日免费金币次数'],
  ['free_skill_piece', 0, '每日免费技能书次数'],
  ['tzbx', 0, '每日免费挑战宝箱次数'],
  ['arena_revenge', 0, '每日竞技场免费次数'],
  ['mg_buy_jingli', 0, '每日迷宫精力补充次数'],
]

export default {
  vip: range(0, 10).map(level => {
    const factor = 2 + Math.floor(level / 5)
    const daily = 2 + level // each level has to bring more: players are told so
    return {
      level,
      login_days: Math.ceil(level ** 1.5),
      ad_cnt: 5 * level ** 2,
      unlock_accelerate: on(level >= 1),
      free_sweep: on(level >= 2),
      unlock_pet_2: on(level >= 1),
      unlock_pet_3: on(level >= 3),
      stage_ad_reward_times: factor,
      sjsl_ad_reward_times: factor,
      box_cnt: daily,
      free_diamond: daily,
      free_skill_piece: daily,
      tzbx: daily,
      free_gold: factor, // eight hours of it each time
      tili_buy_cnt: daily,
      fast_guaji_cnt: daily,
      arena_revenge: daily,
      mgtx_cnt: daily,
      sjsl_cnt: daily,
      mwtz_cnt: daily,
      arena_cnt: daily,
      warpath_cnt: daily,
      mg_buy_jingli: daily,
    }
  }),
  vip_privilege: privileges.map(([key, type, desc_cn], sort) => ({ key, sort, type, desc_cn })),
} satisfies Source
