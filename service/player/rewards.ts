import { ItemType } from '#game/constants/rewards'
import type { HeroEntry } from '#shared/player'
import type { RewardBox, RewardEntry, RewardKind } from '#shared/reward'
import type { Call } from '../Call'
import { HERO_CARDS } from '../config'
import { messages } from '../messages'
import { refuse } from '../Refusal'
import { newHero, ownHero } from './heroes'
import { type Choice, contentOf } from './items'
import { addMedals } from './pass'
import { rollBox } from './prizes'
import { count } from './progressCounts'
import { countVideo } from './purse'
import { raiseRune } from './runes'

/** What the player sees of a grant: everything in `rewards`, and the boxes to be opened one after the other. */
export interface Grant {
  rewards: RewardEntry[]
  boxes: RewardBox[]
}

/** Grants everything. Items become what they stand for; some ask the player for a choice. */
export function grant(call: Call, list: readonly RewardEntry[], choice: Choice = {}): Grant {
  const granted: Grant = { rewards: [], boxes: [] }
  for (const reward of list) {
    if (reward.type === 'item') openItem(call, reward, granted, choice)
    else give(call, reward, granted)
  }
  granted.rewards = merged(granted.rewards)
  return granted
}

/** For answers that open no boxes: what was in them, in their place. */
export function unpacked({ rewards, boxes }: Grant): RewardEntry[] {
  const others = rewards.filter(({ type, id }) => type !== 'item' || !boxes.some(box => box.id === id))
  return merged([...others, ...boxes.flatMap(box => box.rewards)])
}

export const times = (factor: number, rewards: readonly RewardEntry[]): RewardEntry[] =>
  rewards.map(reward => ({ ...reward, cnt: reward.cnt * factor }))
/** Nothing, when there is none of it. */
export const some = (type: RewardKind, cnt = 0, id = ''): RewardEntry[] => (cnt > 0 ? [{ type, id, cnt }] : [])

/** For a video: what was won comes once more, or as often as the VIP level says, less the one time it came already. */
export function multiply(call: Call, won: string, column?: 'stage_ad_reward_times' | 'sjsl_ad_reward_times'): Grant {
  const { me, srv, tables } = call
  const rewards = srv.doubles[won] ?? refuse(messages.nothingToTake)
  const factor = column ? tables.row('vip', me.misc.vip.level)![column] : 2 // as its button told
  delete srv.doubles[won]
  countVideo(call)
  return grant(call, times(factor - 1, rewards))
}

/** What the player gets: frames and heroes that he has already come as something else. */
export function asGiven(call: Call, reward: RewardEntry): RewardEntry {
  const { type, id } = reward
  if (type === 'frame' && call.srv.frames.includes(id)) return { type: 'diamond', id: '', cnt: 300 }
  if (type === 'hero' && ownHero(call, id)) return { type: 'hero_card', id, cnt: HERO_CARDS }
  return reward
}

function give(call: Call, what: RewardEntry, granted: Grant): void {
  const reward = asGiven(call, what)
  const giver = givers[reward.type]
  if (!giver) throw new Error(`nobody gives ${reward.type}`)
  giver(call, reward)
  if (reward.type !== 'tili' && reward.type !== 'rune') granted.rewards.push(reward) // those two have no icon
}

const givers: { [K in RewardKind]?: (call: Call, reward: RewardEntry) => void } = {
  gold: ({ me }, { cnt }) => void (me.gold += cnt),
  diamond: ({ me }, { cnt }) => void (me.diamond += cnt),
  jingshi: ({ me }, { cnt }) => void (me.jingshi += cnt),
  xinghun: ({ me }, { cnt }) => void (me.xinghun += cnt),
  tili: ({ me }, { cnt }) => void (me.tili += cnt),
  exp: ({ me }, { cnt }) => void (me.junshi.exp += cnt),
  medal: (call, { cnt }) => addMedals(call, cnt),
  skill: ({ me }, { id, cnt }) => void (me.junshi.skills.find(skill => skill.id === id)!.cnt += cnt),
  rune: (call, { id, cnt }) => raiseRune(call, id, cnt),
  frame: ({ me, srv, tables }, { id }) => {
    srv.frames.push(id)
    if (tables.row('head_frame', id)?.is_ad && !me.ad_frames.includes(id)) me.ad_frames.push(id)
  },
  warpath_coin: ({ me }, { cnt }) => {
    const warpath = me.activity.list.find(({ id }) => id === 'warpath')!
    warpath.coin = (warpath.coin ?? 0) + cnt
  },
  pet: ({ me: { pet }, srv }, { id, cnt, level = 1, grade = 1, sub_grade = 0 }) => {
    for (let i = 0; i < cnt; i++)
      pet.pets.push({ uid: String(++srv.uids), id, level, grade, subGrade: sub_grade, pos: -1, red: 1 })
    if (!pet.got.includes(id)) pet.got.push(id)
  },
  hero_card: (call, { id, cnt }) => void (heroOf(call, id).cnt += cnt),
  hero: (call, { id }) => {
    heroOf(call, id).level = 1
    call.me.hero.red_ids.push(id)
  },
}

const VIDEO_PASS = '3101'

function openItem(call: Call, item: RewardEntry, granted: Grant, choice: Choice): void {
  const row = call.tables.row('item', item.id)
  const content = contentOf(call, item, choice)
  if (content) {
    for (const reward of content) give(call, reward, granted)
  } else if (row?.type === ItemType.BOX) {
    count(call, 'boxes', item.cnt)
    granted.rewards.push(item)
    for (let i = 0; i < item.cnt; i++) {
      const box = rollBox(call, item.id)
      granted.boxes.push({ id: box.id, rewards: grant(call, box.rewards).rewards })
    }
  } else {
    const keep = keepers[item.id === VIDEO_PASS ? VIDEO_PASS : (row?.type ?? '')]
    if (!keep) throw new Error(`nobody opens item ${item.id}`)
    keep(call, item, `${row?.category}`)
    granted.rewards.push(item)
  }
}

/** Where the items lie that stay what they are, by their type. */
const keepers: Record<string, (call: Call, item: RewardEntry, category: string) => void> = {
  [VIDEO_PASS]: ({ me }, { cnt }) => void (me.mgg += cnt),
  [ItemType.HAMMER]: ({ me }, { cnt }) => void (me.shop.hammer += cnt),
  [ItemType.MW_BLOOD]: ({ me }, { cnt }) => void (me.mw_blood += cnt),
  [ItemType.PET_FOOD]: ({ me: { pet } }, { cnt }, category) =>
    void (pet.food[category] = (pet.food[category] ?? 0) + cnt),
  [ItemType.PET_MAT]: ({ me: { pet }, srv }, { id, cnt }) => {
    for (let i = 0; i < cnt; i++) pet.materials.push({ uid: String(++srv.uids), id })
  },
}

/** The player's record of a hero; one begins with the first card. */
function heroOf({ me }: Call, id: string): HeroEntry {
  let hero = me.hero.list.find(each => each.id === id)
  if (!hero) me.hero.list.push((hero = newHero(id, 0)))
  return hero
}

/** The same thing granted twice is one entry. Pets stay apart: no two are alike. */
export function merged(list: readonly RewardEntry[]): RewardEntry[] {
  const entries: RewardEntry[] = []
  for (const reward of list) {
    const same = entries.find(({ type, id }) => type === reward.type && id === reward.id && type !== 'pet')
    if (same) same.cnt += reward.cnt
    else entries.push({ ...reward })
  }
  return entries
}
