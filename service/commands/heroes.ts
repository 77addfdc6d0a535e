import { HuanggaiID, HuangYueyingID } from '#game/constants/heroes'
import { NewbieFlag } from '#game/constants/newbie'
import type { Call } from '../Call'
import type { Commands } from '../commands'
import { messages } from '../messages'
import { LORD, ownHero, ownHeroes, place } from '../player/heroes'
import { count } from '../player/progressCounts'
import { countVideo, spend } from '../player/purse'
import { grant } from '../player/rewards'
import { refuse } from '../Refusal'
import { asks, flag, idOf, maybe, text, whole } from '../schema'

export const commands: Commands = {
  hero_add_to_group: asks(
    { id: idOf('hero'), group: whole(0, 2), group_index: whole(-1, 3) },
    (call, { id, group, group_index }) => {
      const { hero } = call.me
      const to = place(call, hero.groups[group]!, id, group_index)
      if (id === HuangYueyingID) learn(call, NewbieFlag.SEND_HYY)
      return { hero_data: hero, group_index: to }
    },
  ),
  hero_set_cur_group: asks({ group: whole(0, 2) }, ({ me }, { group }) => void (me.hero.cur_group = group)),
  // the lord rises by experience instead
  hero_upgrade: asks({ id: idOf('hero'), is_max: flag }, (call, { id, is_max }) => {
    if (id === LORD) refuse(messages.notOwned)
    const hero = owned(call, id)
    const from = hero.level
    const levels = call.tables.rows('hero_level')
    if (from >= levels.at(-1)!.level) refuse(messages.fullLevel)
    const price = () => levels.find(({ level }) => level === hero.level)!
    do {
      const { gold, piece } = price()
      if (hero.cnt < piece) refuse(messages.lackCards)
      spend(call, 'gold', gold)
      hero.cnt -= piece
      hero.level++
    } while (is_max && hero.cnt >= price().piece && call.me.gold >= price().gold)
    count(call, 'heroLevels', hero.level - from)
    if (id === HuanggaiID) learn(call, NewbieFlag.UP_HUANGGAI)
    return { info: call.changes, from, to: hero.level }
  }),
  hero_set_skin: asks({ id: idOf('hero'), skin: whole(0, 20) }, (call, { id, skin }) => {
    const hero = owned(call, id)
    if (!hero.skins.some(each => each.skin === skin && each.got)) refuse(messages.notOwned)
    hero.skin = skin
  }),
  hero_watch_skin_ad: asks({ id: idOf('hero'), skin: whole(1, 20) }, (call, { id, skin }) => {
    const hero = owned(call, id)
    const needed = call.tables.row('hero', id)!.skin_ad_cnt[skin] ?? refuse(messages.badRequest)
    let entry = hero.skins.find(each => each.skin === skin)
    if (!entry) hero.skins.push((entry = { skin, ad: 0, got: 0 }))
    if (entry.got) refuse(messages.taken)
    countVideo(call)
    if (++entry.ad >= needed) entry.got = 1
  }),
  hero_del_card_red: asks({ id: maybe(text(), '') }, ({ me: { hero }, changes }, { id }) => {
    const has_remove = hero.red_ids.includes(id)
    hero.red_ids = hero.red_ids.filter(each => each !== id)
    return { info: changes, has_remove }
  }),
  hero_get_pass_give(call) {
    const hero_ids = call.me.hero.pass_give.splice(0)
    grant(
      call,
      hero_ids.map(id => ({ type: 'hero', id, cnt: 1 })),
    )
    return { info: call.changes, hero_ids }
  },
  tzjq_get_selection_heroes: call =>
    ownHeroes(call).map(({ id, skin, level, cnt }) => {
      const max = level >= call.tables.rows('hero_level').at(-1)!.level
      return { id, skin, level, cnt, need: max ? 0 : call.tables.row('hero_level', level)!.piece, max }
    }),
}

/** The tutorial goes on from here, also for a player whom the answer doesn't reach. */
const learn = ({ me }: Call, flag: NewbieFlag) => void (me.newbie.data[flag] = true)

const owned = (call: Call, id: string) => ownHero(call, id) ?? refuse(messages.notOwned)
