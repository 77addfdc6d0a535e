import { NewbieStep } from '#game/constants/newbie'
import type { FightBegun, StageRank } from '#shared/commands/chapters'
import type { SavedFight, SavedHero, SavedItem } from '#shared/fight'
import type { PetEntry } from '#shared/player'
import { byId, everybody, rankIn } from '../bots'
import { type Call, ownStanding } from '../Call'
import type { Commands } from '../commands'
import { messages } from '../messages'
import { agrees, openPayload } from '../payload'
import { settleOnce } from '../player/ended'
import { treasuresLeft } from '../player/prizes'
import { hasPassed, reachedChapter, sweepYield } from '../player/progress'
import { countVideo, spend } from '../player/purse'
import { grant, multiply } from '../player/rewards'
import { giveBackRevives, settle } from '../player/settlement'
import { refuse } from '../Refusal'
import { asks, type Field, flag, free, idOf, list, map, maybe, number, readAsk, record, text, whole } from '../schema'

const RANKED = 50 // players shown
const TWICE = 1 // s within which a second begin is the same tap

const measured = number(-1e12) // −1: full
const savedHero = record<SavedHero>({
  id: idOf('hero'),
  alive: flag,
  skin: maybe(whole(0, 20)),
  soulStatus: maybe(free()),
  attribute: record({ hp: measured, energy: measured, level: whole(0, 10) }),
})
const heroes = list(savedHero, 10)
const counter = whole()
const relics = list(record({ id: idOf('relic'), owner: text() }))
export const savedFight: Field<SavedFight> = record({
  fight_id: maybe(text()),
  heroes: record({ front: heroes, back: heroes, lord: heroes }),
  coin: number(),
  exp: number(),
  water: measured,
  chapter: record({ chapter: whole(1, 1000), level: whole(0, 100) }),
  speedUp: record({ active: flag, speed: number(0.1, 10) }),
  treasure: record({ remain: whole(), keys: whole(), closed: flag }),
  items: list(record<SavedItem>({ type: text(), id: text(), cnt: whole() }), 1000),
  decision: counter,
  revive: counter,
  task_data: record({
    max_stars: map(idOf('hero'), whole(0, 10)),
    kill_monster: counter,
    use_hero_skill: counter,
    use_junshi_skill: counter,
  }),
  six_ears: record({ times: counter, heroId: maybe(idOf('hero'), '') }),
  player: record({ pets: list(free() as Field<PetEntry>, 3) }),
  payload: maybe(text(100_000)),
  relics: maybe(relics),
  levelUpTimes: maybe(counter),
})

export const commands: Commands = {
  fight_stage_begin: asks({ chapter: whole(1, 1000) }, (call, { chapter }) => {
    const { me, srv, now, tables } = call
    const open = srv.fight
    if (open?.chapter === chapter && Math.abs(now - open.begun) <= TWICE) {
      call.code = 100
      return begun(call, chapter)
    }
    if (chapter > reachedChapter(me, tables)) refuse(messages.chapterLocked)
    // reloading the page must not end the tutorial
    if (open && me.newbie.step > 1) settle(call)
    else if (open) giveBackRevives(call, open, open.saved)
    const paid = me.newbie.step > 1 && me.tz_cnt > 0 ? tables.common('tili_per_challenge') : 0
    spend(call, 'tili', paid)
    srv.fight = { id: String(++srv.uids), chapter, begun: now, paid, revives: 0, wheels: {} }
    return begun(call, chapter)
  }),
  // the client never repeats a lost save: levels may be skipped
  fight_stage_save: asks({ fight_data: savedFight }, (call, { fight_data }) => {
    const { srv, tables } = call
    const fight = srv.fight ?? refuse(messages.noFight)
    const { chapter, level } = fight_data.chapter
    if (chapter !== fight.chapter || level < (fight.saved?.chapter.level ?? 0)) refuse(messages.badFight)
    // the first record has no seal: there is nothing in it yet
    const isFirst = level === 0 && !fight_data.payload
    const payload = isFirst ? { coin: 0, exp: 0, relics: [] } : openPayload(fight_data.payload ?? '', call)
    if (!payload || !agrees(fight_data, payload)) refuse(messages.badFight)
    // a fight that goes on reads these two, but the client's record has no place for them
    fight.saved = { ...fight_data, ...readAsk({ relics }, payload, tables), levelUpTimes: 0 }
    return {}
  }),
  fight_stage_end: asks({ fight_data: savedFight, is_win: flag }, (call, { fight_data, is_win }) => {
    // the client's own word on it may have been lost, and home would teach nothing
    if (call.me.newbie.step < NewbieStep.FIGHTEND) call.me.newbie.step = NewbieStep.FIGHTEND
    const result = { record: fight_data, won: is_win }
    const { fight } = call.srv
    const { fight_id = '', chapter } = fight_data
    const isLeft = fight?.left?.includes(fight_id)
    // a device without a line tells it late: another one has gone on, and only what got further counts
    if (isLeft && chapter.level - (is_win ? 0 : 1) <= fight!.saved!.chapter.level) refuse(messages.goneOn)
    return settleOnce(call, 'chapter', isLeft ? { id: fight_id } : fight, fight_id, () => settle(call, result))
  }),
  fight_stage_back: asks({ is_continue: flag }, (call, { is_continue }) => {
    const { fight, ended } = call.srv
    if (is_continue) {
      if (!fight?.saved) return refuse(messages.noFight)
      fight.left = [...(fight.left ?? []), fight.id]
      fight.id = String(++call.srv.uids)
      fight.saved.fight_id = fight.id
      return { fight_data: fight.saved }
    }
    // who hears nothing asks again, and is told the same
    return settleOnce(call, 'givenUp', fight, fight?.id ?? ended['givenUp']?.id, () => ({ settle: settle(call) }))
  }),
  fight_stage_ad_get_multi(call) {
    call.changes.tzjq = call.me.tzjq // the result screen compares its tasks, changed or not
    return { info: call.changes, rewards: multiply(call, 'chapter', 'stage_ad_reward_times').rewards }
  },
  fight_stage_sweep: asks({ chapter: whole(1, 1000) }, (call, { chapter }) => {
    const { me, srv, tables } = call
    if (!hasPassed(me, [chapter, tables.levels(chapter).length])) refuse(messages.chapterNotPassed)
    spend(call, 'tili', tables.common('tili_per_challenge'))
    if (!tables.row('vip', me.misc.vip.level)!.free_sweep) countVideo(call)
    const { rewards } = grant(call, sweepYield(chapter, tables))
    srv.doubles['sweep'] = rewards
    return { info: call.changes, rewards }
  }),
  get_stage_ranks(call) {
    const progress = ({ chapter, wave }: StageRank) => chapter * 1000 + wave
    const own = ownStanding(call)
    const all = everybody(call)
      .filter(({ chapter, wave }) => chapter > 1 || wave)
      .sort((a, b) => progress(b) - progress(a) || byId(a, b))
    const row = ({ name, avatar, chapter, wave }: StageRank) => ({ name, avatar, chapter, wave })
    return { list: all.slice(0, RANKED).map(row), my_rank: rankIn(all, own.id), my_info: row(own) }
  },
  fight_diamond_revive(call) {
    const fight = call.srv.fight ?? refuse(messages.noFight)
    spend(call, 'diamond', call.tables.fight('revive_diamond'))
    fight.revives++
  },
}

const begun = (call: Call, chapter: number): FightBegun => ({
  fight_id: call.srv.fight?.id,
  chapter,
  treasure_remain: treasuresLeft(call),
  six_ears: { times: call.srv.sixEars },
})
