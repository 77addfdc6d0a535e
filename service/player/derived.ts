import type { PlayerInfo } from '#shared/player'
import type { Call } from '../Call'
import type { Tables } from '../Tables'
import { LORD, ownHero, ownHeroes } from './heroes'
import { levelRewards } from './levels'
import { chapterYield, hasPassed, reachedChapter } from './progress'
import { earnVip } from './purse'

const HOME_GUIDES = 2 // fights, after which the guides at home are over
const DRAGON = '38' // stands in no monster book
/** A day's entries of each activity, by column of the VIP table. */
const ENTRIES = {
  mgtx: 'mgtx_cnt',
  sjsl: 'sjsl_cnt',
  mwtz: 'mwtz_cnt',
  arena: 'arena_cnt',
  warpath: 'warpath_cnt',
} as const
/** Per minute, as shares of what the reached chapter yields. */
const IDLE_GOLD = 0.0015
const IDLE_EXP = 0.0025

/** Everything in the record that follows from the rest of it; runs after each command. */
export function derive(call: Call): void {
  const { me, tables } = call
  listAll(me, tables)
  unlock(me, tables)
  earnVip(call)
  const vip = tables.row('vip', me.misc.vip.level)!
  for (const activity of me.activity.list) {
    if (activity.lock) continue
    const max = vip[ENTRIES[activity.id]] + (activity.id === 'sjsl' ? 1 : 0)
    activity.remain += max - activity.max
    activity.max = max
  }
  const { gold, exp } = chapterYield(reachedChapter(me, tables), tables)
  me.gj.gold_speed = me.gj.gold_speed_nv = round2(gold * IDLE_GOLD)
  me.gj.exp_speed = me.gj.exp_speed_nv = round2(exp * IDLE_EXP)
  me.junshi.lv_reward = levelRewards(call).some(({ state }) => state === 1)
  me.hero.collect = ownHeroes(call).length
  me.hero.libs = me.hero.groups.map(group => library(me, group, tables))
}

/** Tables grow: the lists that hold an entry for every row grow with them. */
export function listAll({ tujian, junshi }: PlayerInfo, tables: Tables): void {
  const monsters = new Set([DRAGON, ...tujian.list.map(({ id }) => id)])
  for (const { id } of tables.rows('monster')) if (!monsters.has(id)) tujian.list.push({ id, state: 0 })
  const runes = new Set(junshi.runes.map(({ id }) => id))
  for (const { id, star } of tables.rows('rune'))
    if (!star && !runes.has(id)) junshi.runes.push({ id, level: 0, star: 0 })
}

/** Opens what the player's progress has earned, and lights the tab that it lies on. */
function unlock(me: PlayerInfo, tables: Tables): void {
  const { achieve, activity, junshi, misc, pet, shop, tzjq, xrcj } = me
  const passed = (setting: UnlockSetting) => hasPassed(me, tables.common(setting))

  if (!shop.entry && passed('unlock_shop')) shop.entry = shop.bright = true
  if (!pet.entry && passed('unlock_pet')) pet.entry = pet.bright = true
  if (!activity.entry && passed('unlock_activity')) activity.entry = activity.bright = true
  if (!achieve.entry && passed('unlock_achieve')) achieve.entry = xrcj.entry = true
  if (!tzjq.entry && passed('unlock_tzjq')) tzjq.entry = true
  for (const each of activity.list) {
    if (!each.lock || !passed(`unlock_${each.id}`)) continue
    each.lock = false
    each.red = 1
    activity.bright = true
  }
  for (const skill of junshi.skills) {
    if (skill.level || !passed(`unlock_jsjn_${skill.id}` as UnlockSetting)) continue
    skill.level = 1
    junshi.jnhd.push(skill.id)
    junshi.bright = true
  }
  for (const talent of junshi.talents) {
    const chapter = tables.row('talent', talent.id, 1)?.unlock_chapter ?? 1
    if (talent.usable || reachedChapter(me, tables) < chapter) continue
    talent.usable = junshi.bright = true
  }
  if (!junshi.soul.unlock && passed('unlock_soul')) junshi.soul.unlock = junshi.bright = true

  if (me.tz_cnt < HOME_GUIDES || misc.vip.entry) return
  misc.vip.entry = me.gj.ks = me.checkin.pop = true
}

type Setting = Parameters<Tables['common']>[0]
type UnlockSetting = Extract<Setting, `unlock_${string}`>

/** The heroes beside a group: owned ones first, then by grade. */
function library(me: PlayerInfo, group: string[], tables: Tables): string[] {
  const owned = (id: string) => !!ownHero({ me }, id)
  return tables
    .rows('hero')
    .filter(({ id }) => id !== LORD && !group.includes(id))
    .sort((a, b) => Number(owned(b.id)) - Number(owned(a.id)) || b.grade - a.grade)
    .map(({ id }) => id)
}

const round2 = (n: number) => Math.round(n * 100) / 100
