// Letters and codes that players get, and whose heads they may wear: no table holds them.
import type { RewardEntry } from '#shared/reward'

/** The first letter tells it; who has read that can read it again until he has used it. */
export const firstCode = 'NIREN666'

/** Waiting for each new player, the oldest first. */
export const letters: { desc: string; rewards: RewardEntry[] }[] = [
  {
    desc: `主公，欢迎来到桃林关！\n这点心意请收下。设置里能填兑换码，\n写上 ${firstCode}，还有一份等着你！`,
    rewards: [
      { type: 'gold', id: '', cnt: 200 },
      { type: 'diamond', id: '', cnt: 20 },
    ],
  },
]
export const noLetter = '最近没有新的来信。\n关外风大，主公保重。'
export const unusedCode = `\n兑换码 ${firstCode} 还没用呢！`

/** Each once for every player. */
export const codes: Record<string, RewardEntry[]> = {
  [firstCode]: [
    { type: 'diamond', id: '', cnt: 66 },
    { type: 'gold', id: '', cnt: 666 },
  ],
  XUANJIANG: [{ type: 'item', id: '1701', cnt: 10 }],
  LINGCHONG: [{ type: 'item', id: '2401', cnt: 1 }],
  BAOXIANG: [{ type: 'item', id: '1001', cnt: 2 }],
}

/** The hero whose owner may wear the avatar; the others belong to everybody. */
export const avatarHeroes: Record<string, string> = { 2: '02', 3: '03', 4: '04', 5: '05', 6: '12', 7: '16', 8: '15' }
