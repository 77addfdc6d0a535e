import type { WarpathRank } from '#shared/commands/warpath'
import type { RewardEntry } from '#shared/reward'
import { type Call, ownStanding } from '../Call'
import type { Commands } from '../commands'
import { messages } from '../messages'
import { openPayload } from '../payload'
import { settleOnce } from '../player/ended'
import { count } from '../player/progressCounts'
import { spend } from '../player/purse'
import { grant, merged } from '../player/rewards'
import { briefOf, changeGoods, goodsOf, lastLevel, sweepsTo, warpathOf, wayfarers } from '../player/warpath'
import { refuse } from '../Refusal'
import type { Standing } from '../Standings'
import { asks, flag, idOf, maybe, text } from '../schema'

const SHOWN = 50

export const commands: Commands = {
  warpath_enter_battle(call) {
    const level = open(call)
    return { level, monsters: enemiesOf(call, level) }
  },
  // it costs nothing: a pass is gone when a level has been passed
  warpath_begin_fight(call) {
    const level = open(call)
    const { me, srv } = call
    if (!me.hero.groups[me.hero.cur_group]!.some(Boolean)) refuse(messages.noHeroes)
    if (briefOf(call).remain <= 0) refuse(messages.noneToday)
    const fight = { id: String(++srv.uids), level, day: srv.day }
    warpathOf(call).fight = fight
    return { info: call.changes, monsters: enemiesOf(call, level), fight_id: fight.id }
  },
  warpath_end_fight: asks({ id: text(), win: flag, payload: text(100_000) }, (call, { id, win, payload }) => {
    const state = warpathOf(call)
    return settleOnce(call, 'warpath', state.fight, id, () => {
      if (!openPayload(payload, call)) refuse(messages.badFight)
      const { level, day } = state.fight!
      delete state.fight
      count(call, 'entries')
      if (win && day === call.srv.day) briefOf(call).remain-- // else it was one of a day that is over
      return reward(call, win ? pass(call, level) : [])
    })
  }),
  warpath_sweep(call) {
    const from = open(call)
    const to_level = sweepsTo(call)
    if (from > to_level) refuse(messages.nothingToTake)
    const levels = call.tables.rows('warpath').filter(({ level }) => from <= level && level <= to_level)
    const answer = reward(call, merged(levels.flatMap(each => each.reward)))
    briefOf(call).level = Math.min(to_level + 1, lastLevel(call))
    return { info: call.changes, ...answer, to_level }
  },

  warpath_get_rank_list(call) {
    const row = (each: Standing, rank: number, score: number): WarpathRank => ({
      rank,
      nick: each.name,
      avatar: each.avatar,
      frame: each.frame,
      score,
    })
    const all = wayfarers(call)
    const { me } = call
    const own = all.findIndex(({ id }) => id === me.player_id)
    return {
      list: all.slice(0, SHOWN).map((each, rank) => row(each, rank, each.score)),
      me: row(ownStanding(call), own, warpathOf(call).best),
    }
  },

  warpath_get_shop_data: call => ({ list: goodsOf(call) }),
  warpath_refresh_shop(call) {
    open(call)
    spend(call, 'diamond', call.tables.common('warpath_refresh_shop_diamond'))
    changeGoods(call)
  },
  warpath_shop_buy: asks({ id: idOf('warpath_shop'), pet_id: maybe(idOf('pet'), '') }, (call, { id, pet_id }) => {
    const goods = goodsOf(call).find(each => each.id === id) ?? refuse(messages.soldOut)
    if (!goods.unlock) refuse(messages.locked)
    if (!goods.remain_cnt) refuse(messages.soldOut)
    const { reward, coin, limit_forever } = call.tables.row('warpath_shop', id)!
    const brief = briefOf(call)
    if (brief.coin! < coin) refuse(messages.lackWarpathCoins)
    brief.coin! -= coin
    const { bought, boughtForGood } = warpathOf(call)
    const list = limit_forever ? boughtForGood : bought
    list[id] = (list[id] ?? 0) + 1
    count(call, 'purchases')
    const had = call.me.pet.pets.length
    const granted = grant(call, [reward], { pet_id })
    const datas = call.me.pet.pets.slice(had)
    return { info: call.changes, ...granted, shop_info: { list: goodsOf(call) }, new_model_data: { datas } }
  }),
}

/** The level that comes next, on a way that is open. */
function open(call: Call): number {
  const brief = briefOf(call)
  if (brief.lock) refuse(messages.locked)
  return brief.level!
}

const enemiesOf = ({ tables }: Call, level: number) => tables.row('warpath', level)?.enemy ?? []

/** What a victory brings. */
function pass(call: Call, level: number): RewardEntry[] {
  const brief = briefOf(call)
  const state = warpathOf(call)
  const { reward = [], first_rewards = [] } = call.tables.row('warpath', level) ?? {}
  const isFirst = level > state.best
  state.best = Math.max(state.best, level)
  if (brief.level === level) brief.level = Math.min(level + 1, lastLevel(call)) // else another period has begun
  return isFirst ? [...reward, ...first_rewards] : reward
}

function reward(call: Call, list: readonly RewardEntry[]) {
  const had = call.me.pet.pets.length
  const { rewards } = grant(call, list)
  return { rewards, new_model_data: { datas: call.me.pet.pets.slice(had) } }
}
