import { ink } from '../../draw/colours'
import { emoji, icon } from '../../draw/icon'
import { disc, many } from '../../draw/svg'
import { bolt, chest, coin, fast, gem, key, paw } from '../../draw/things'

const signs = {
  unlock_accelerate: fast,
  free_sweep: emoji('crossed-swords'),
  unlock_pet_2: paw,
  unlock_pet_3: paw,
  stage_ad_reward_times: emoji('trophy'),
  sjsl_ad_reward_times: emoji('money-bag'),
  box_cnt: key,
  tili_buy_cnt: emoji('peach'),
  fast_guaji_cnt: emoji('hourglass-done'),
  free_diamond: gem,
  free_gold: coin,
  free_skill_piece: emoji('scroll'),
  tzbx: chest(),
  arena_revenge: emoji('shield'),
  mg_buy_jingli: bolt,
}

/** A flower of gold or silver around its level's number, 116 wide. State 0 is yet to be reached, 1 is reached. */
const badge = (rim: string, petal: string, light: string, [face, lip, ring]: [string, string, string]) => {
  const leaf = (i: number, r: number, out: number) => {
    const turn = (i * Math.PI) / 4
    return [58 + out * Math.sin(turn), 58 - out * Math.cos(turn), r] as const
  }
  const flower = (grow: number, colour: string, down = 0) =>
    many(8, i => {
      const [x, y, r] = leaf(i, 17 + grow, 35)
      return disc(Math.round(x * 10) / 10, Math.round((y + down) * 10) / 10, r, colour)
    }) + disc(58, 58 + down, 40 + grow, colour)
  return {
    w: 116,
    h: 120,
    svg:
      flower(4.5, ink, 4) +
      flower(4.5, ink) +
      flower(0, rim, 4) +
      flower(0, petal) +
      flower(-6, light) +
      flower(-9, petal) +
      disc(58, 60, 35, ink) +
      disc(58, 60, 31, lip) +
      disc(58, 57.5, 29, face) +
      disc(58, 57.5, 24, 'none', { line: ring, width: 2.5, opacity: 0.7 }),
  }
}

export default {
  badge_0: badge('#6E6488', '#A79DBD', '#C9C1D8', ['#8478A0', '#5F5579', '#C9C1D8']),
  badge_1: badge('#C96A14', '#FFC53A', '#FFF0A8', ['#A06BEB', '#5B2FA0', '#FFD778']),
  // signs of the privileges, by their keys
  ...Object.fromEntries(Object.entries(signs).map(([key, thing]) => [key, icon(thing, 64, 3)])),
}
