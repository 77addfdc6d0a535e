import type { ChapterSettled } from '#shared/commands/chapters'
import type { SavedFight, SavedItem } from '#shared/fight'
import type { RewardEntry } from '#shared/reward'
import type { Call } from '../Call'
import { boxHeroes, passHeroes, playersBeaten } from '../config'
import { messages } from '../messages'
import type { OpenFight } from '../Player'
import { agrees, openPayload } from '../payload'
import { refuse } from '../Refusal'
import { beginOf, dayOf } from './days'
import { addMedals } from './pass'
import { missing } from './prizes'
import { grant, merged } from './rewards'

/** What a client says of the end of its fight. */
interface Result {
  record: SavedFight
  won: boolean
}

/** Ends the open fight and grants what it brought; without a result the last save counts, as of a player who gave up. */
export function settle(call: Call, result?: Result): ChapterSettled {
  const { me, srv, tables } = call
  const fight = srv.fight ?? refuse(messages.noFight)
  delete srv.fight
  const levels = tables.levels(fight.chapter).length
  const honest = result && isHonest(call, fight, result.record) ? result : undefined
  const played = !!result || wasPlayed(fight)
  const record = honest?.record ?? (played ? fight.saved : undefined)
  const passed = fight.saved?.chapter.level ?? 0
  const reached = honest?.record.chapter.level ?? 0 // the level in which it ended
  const wave = honest?.won && reached >= levels ? levels : Math.min(levels, Math.max(passed, reached - 1))

  const exp = me.junshi.exp
  const add_exp = Math.round(record?.exp ?? 0)
  const { rewards } = grant(call, [
    ...some('gold', record?.coin),
    ...some('exp', record?.exp),
    ...drops(call, fight.chapter, wave, record?.items ?? []),
  ])
  srv.settled = rewards

  const isNew = fight.chapter > me.chapter ? wave > 0 : fight.chapter === me.chapter && wave > me.wave
  if (isNew) {
    me.chapter = fight.chapter
    me.wave = wave
    if (wave === levels && fight.chapter % 2 === 0) promiseHero(call)
  }
  if (played) count(call, record, wave)
  else me.tili += fight.paid ?? 0
  const rank = playersBeaten((fight.chapter - 1) * levels + wave)
  srv.ended = { chapter: fight.chapter, wave, exp, add_exp, new: isNew, rewards, rank }
  return srv.ended
}

/** Not when its begin got lost on the way, or it didn't load: then no level was passed, and nothing taken. */
const wasPlayed = ({ saved, wheels, treasure, revives }: OpenFight): boolean =>
  !!saved?.chapter.level || Object.keys(wheels).length > 0 || !!treasure || revives > 0

function isHonest({ srv }: Call, fight: OpenFight, record: SavedFight): boolean {
  const payload = openPayload(record.payload ?? '', srv.pw)
  return !!payload && record.chapter.chapter === fight.chapter && agrees(record, payload)
}

const some = (type: RewardEntry['type'], amount = 0): RewardEntry[] =>
  Math.round(amount) ? [{ type, id: '', cnt: Math.round(amount) }] : []

/** The client names its drops: no more of them count than the levels fought could yield. */
function drops({ tables }: Call, chapter: number, wave: number, items: readonly SavedItem[]): RewardEntry[] {
  const attempts = 1 + tables.fight('max_revive_times') // a revive begins the level anew
  const fought = tables.levels(chapter).slice(0, wave + 1)
  return merged(items as RewardEntry[]).flatMap(item => {
    let most = 0
    for (const { level, barrier_item } of fought) {
      for (const [type, id, cnt, , tries] of barrier_item) {
        if (type !== item.type || id !== item.id) continue
        most += cnt * tries * attempts
        if (tables.fight('six_ears_levels').includes(level)) most += tables.fight('six_ears_item_times')
      }
    }
    const cnt = Math.min(item.cnt, most)
    return cnt ? { ...item, cnt } : []
  })
}

/** One more fight: some things open by their number. */
function count(call: Call, record: SavedFight | undefined, waves: number): void {
  const { me, now, tables } = call
  if (record) remember(call, record, waves)
  me.tz_cnt++
  const { crlb } = me.misc
  crlb.tz = me.tz_cnt
  crlb.et ||= beginOf(dayOf(now, tables) + 1, tables)
}

/** What later fights, the pass and the achievements need to know of this one. */
function remember(call: Call, record: SavedFight, waves: number): void {
  const { me, srv, tables } = call
  srv.sixEars = record.six_ears.times
  me.misc.speed_up.speed = record.speedUp.speed
  const medals = Math.min(me.tz_medal, waves * tables.common('tz_medal_per_wave'))
  if (me.tzjq.entry) {
    me.tz_medal -= medals
    addMedals(call, medals)
  }
  const { kill_monster, use_hero_skill, use_junshi_skill, max_stars } = record.task_data
  const done: Record<string, number> = {
    fights: 1,
    waves,
    kills: kill_monster,
    ultimates: use_hero_skill,
    lordSkills: use_junshi_skill,
    fullStars: Object.values(max_stars).filter(stars => stars >= 5).length,
  }
  for (const [what, count] of Object.entries(done)) srv.done[what] = (srv.done[what] ?? 0) + count
}

/** The next hero whom the player doesn't have yet; handed over at home. */
function promiseHero(call: Call): void {
  const [next] = missing(call, [...passHeroes, ...boxHeroes])
  if (next) call.me.hero.pass_give.push(next)
}
