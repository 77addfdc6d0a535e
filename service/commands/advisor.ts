import { NewbieStep } from '#game/constants/newbie'
import type { RewardBox } from '#shared/reward'
import type { Call } from '../Call'
import type { Commands } from '../commands'
import { levelUpPresent } from '../config'
import { messages } from '../messages'
import { advisorLevel, levelRewards } from '../player/levels'
import { SEEN } from '../player/marks'
import { hasPassed } from '../player/progress'
import { countVideo, spend } from '../player/purse'
import { grant, times } from '../player/rewards'
import { growing, pickRune, raiseRune, runePrice } from '../player/runes'
import { refuse } from '../Refusal'
import { asks, flag, idOf, maybe, text, whole } from '../schema'

/** The first box of all: the guides at home go on with this hero and these cards. */
const firstBox: RewardBox = {
  id: '1001',
  rewards: [
    { type: 'hero', id: '05', cnt: 1 },
    { type: 'hero_card', id: '02', cnt: 10 },
  ],
}

export const commands: Commands = {
  query_level_rewards: levelRewards,
  get_level_rewards: asks({ level: whole(1, 1000), hero_id: maybe(idOf('hero'), '') }, (call, { level, ...choice }) => {
    const { state } = levelRewards(call).find(row => row.level === level) ?? refuse(messages.badRequest)
    if (state !== 1) refuse(state === 2 ? messages.taken : messages.nothingToTake)
    call.srv.levelRewards.push(level)

    const reward = call.tables.row('junshi_level', level)!.level_reward!
    const level_rewards = levelRewards(call)
    if (reward.id === firstBox.id && !call.me.newbie.data['nb_hero'] && !call.srv.once['first_box']) {
      call.srv.once['first_box'] = true
      learnOfHero(call)
      grant(call, firstBox.rewards)
      return { info: call.changes, rewards: [reward], boxes: [firstBox], level_rewards, force_hero_id: '05' }
    }
    return { info: call.changes, ...grant(call, [reward], choice), level_rewards }
  }),

  // a present for every level since the last one that was taken
  junshi_up_level_query: call => ({
    level: advisorLevel(call),
    rewards: levelUpRewards(advisorLevel(call) - call.srv.levelPaid),
  }),
  junshi_up_level_get: asks({ is_ad: flag }, (call, { is_ad }) => {
    const levels = advisorLevel(call) - call.srv.levelPaid
    if (levels <= 0) refuse(messages.nothingToTake)
    call.srv.levelPaid += levels
    if (is_ad) countVideo(call)
    return { info: call.changes, rewards: grant(call, levelUpRewards(is_ad ? levels * 2 : levels)).rewards }
  }),

  // answers with the changed record itself
  junshi_set_skill: asks({ id: idOf('junshi_skill') }, (call, { id }) => {
    call.me.junshi.cur_skill = skillOf(call, id).id
    return call.changes
  }),
  // a skill never outgrows the lord
  junshi_upgrade_skill: asks({ id: idOf('junshi_skill') }, (call, { id }) => {
    const skill = skillOf(call, id)
    if (!call.tables.row('junshi_skill', id, skill.level + 1)) refuse(messages.fullLevel)
    if (skill.level >= advisorLevel(call)) refuse(messages.aboveLord)
    const { upgrade_piece, upgrade_gold } = call.tables.row('junshi_skill', id, skill.level)!
    if (skill.cnt < upgrade_piece) refuse(messages.lackPieces)
    spend(call, 'gold', upgrade_gold)
    skill.cnt -= upgrade_piece
    skill.level++
  }),
  junshi_upgrade_talent: asks({ id: idOf('talent') }, (call, { id }) => {
    const talent = call.me.junshi.talents.find(each => each.id === id)
    if (!talent?.level) refuse(messages.locked)
    if (!call.tables.row('talent', id, talent.level + 1)) refuse(messages.fullLevel)
    countVideo(call)
    return { info: call.changes, to_level: ++talent.level }
  }),

  // which rune grows is drawn here
  junshi_upgrade_rune(call) {
    const { me, tables, changes } = call
    if (!hasPassed(me, tables.common('unlock_rune'))) refuse(messages.locked)
    if (!growing(call).length) refuse(messages.fullLevel)
    spend(call, 'jingshi', runePrice(call))
    me.junshi.rune_up_cnt++
    const rune_id = pickRune(call)
    return { info: changes, rune_id, to_level: raiseRune(call, rune_id) }
  },
  junshi_upstar_rune: asks({ id: idOf('rune') }, (call, { id }) => {
    const rune = call.me.junshi.runes.find(each => each.id === id)
    if (!rune?.level) refuse(messages.notOwned)
    if (!call.tables.row('rune', id, rune.star + 1)) refuse(messages.fullLevel)
    spend(call, 'xinghun', call.tables.row('rune', id, rune.star)!.up_star_xinghun)
    return { info: call.changes, to_star: ++rune.star }
  }),
  junshi_upgrade_soul: asks({ id: idOf('soul') }, (call, { id }) => {
    const { unlock, list } = call.me.junshi.soul
    if (!unlock) refuse(messages.locked)
    const soul = list.find(each => each.id === id) ?? refuse(messages.badRequest)
    if (!call.tables.row('soul_level', soul.level + 1)) refuse(messages.fullLevel)
    spend(call, 'mw_blood', call.tables.row('soul_level', soul.level)!.exp)
    soul.level++
  }),

  junshi_del_skill_red: asks(
    { id: maybe(text(), '') },
    ({ me: { junshi } }, { id }) => void (junshi.jnhd = junshi.jnhd.filter(each => each !== id)),
  ),
  junshi_del_rune_red: asks(
    { id: maybe(text(), '') },
    ({ me: { junshi } }, { id }) => void (junshi.fwhd = junshi.fwhd.filter(each => each !== id)),
  ),
  remove_junshi_tab_red: asks(
    { tab: whole(0, 2) },
    ({ me: { junshi } }, { tab }) => void (junshi.tab_reds[tab] &&= SEEN),
  ),
  junshi_del_bright: ({ me }) => void (me.junshi.bright = false),
}

/** The tutorial goes on from here, also for a player whom the answer doesn't reach. */
function learnOfHero({ me: { newbie } }: Call): void {
  const step = NewbieStep.ENTER_JSDJ
  if (newbie.step < step) Object.assign(newbie, { step, sub_step: 3 })
  newbie.data['nb_hero'] = 1
}

function skillOf({ me }: Call, id: string) {
  return me.junshi.skills.find(skill => skill.id === id && skill.level > 0) ?? refuse(messages.locked)
}

const levelUpRewards = (levels: number) => times(levels, levelUpPresent)
