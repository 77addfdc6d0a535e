import type { ChapterSettled } from '#shared/commands/chapters'
import type { SavedFight } from '#shared/fight'
import type { Call } from '../Call'
import { boxHeroes, passHeroes, playersBeaten } from '../config'
import { messages } from '../messages'
import type { OpenFight } from '../Player'
import { refuse } from '../Refusal'
import { believedDeeds, believedGains, isHonest, levelsSince } from './belief'
import { beginOf, dayOf } from './days'
import { addMedals } from './pass'
import { missing, ownedHero } from './prizes'
import { count, type Deed } from './progressCounts'
import { grant, some } from './rewards'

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
  const told = honest?.won && reached >= levels ? levels : Math.min(levels, Math.max(passed, reached - 1))
  const wave = Math.min(told, levelsSince(call, fight))

  const exp = me.junshi.exp
  const { gold, exp: add_exp, items } = believedGains(call, fight.chapter, wave, record)
  giveBackRevives(call, fight, record)
  const { rewards } = grant(call, [
    ...some('gold', gold),
    ...some('exp', add_exp),
    ...items,
    // nobody chose a hero for these
    ...some('hero_card', fight.heroCards, ownedHero(call)),
  ])
  srv.doubles['chapter'] = rewards

  const isNew = fight.chapter > me.chapter ? wave > 0 : fight.chapter === me.chapter && wave > me.wave
  if (isNew) {
    me.chapter = fight.chapter
    me.wave = wave
    if (wave === levels && bringsHero(fight.chapter)) promiseHero(call)
  }
  if (played) closeFight(call, fight, record, wave)
  else me.tili += fight.paid ?? 0
  const rank = playersBeaten((fight.chapter - 1) * levels + wave)
  return { chapter: fight.chapter, wave, exp, add_exp, new: isNew, rewards, rank }
}

/** Not when it didn't load: then no level was passed, and nothing taken. */
export const wasPlayed = ({ saved, wheels, treasure, revives }: OpenFight): boolean =>
  !!saved?.chapter.level || Object.keys(wheels).length > 0 || !!treasure || revives > 0

/** Diamonds for a revival that never happened: the page was closed before. */
export function giveBackRevives({ me, tables }: Call, fight: OpenFight, record?: SavedFight): void {
  const used = Math.max(0, (record?.revive ?? 0) - (fight.videoRevives ?? 0))
  me.diamond += Math.max(0, fight.revives - used) * tables.fight('revive_diamond')
}

/** One more fight: some things open by their number. */
function closeFight(call: Call, fight: OpenFight, record: SavedFight | undefined, waves: number): void {
  const { me, now, tables } = call
  if (record) remember(call, fight, record, waves)
  me.tili -= fight.owed ?? 0 // below 0 for one who has spent it meanwhile
  me.tz_cnt++
  const { crlb } = me.misc
  crlb.tz = me.tz_cnt
  crlb.et ||= beginOf(dayOf(now, tables) + 1, tables)
}

/** What later fights, the pass and the achievements need to know of this one. */
function remember(call: Call, fight: OpenFight, record: SavedFight, waves: number): void {
  const { me, srv, tables } = call
  srv.sixEars = record.six_ears.times
  me.misc.speed_up.speed = record.speedUp.speed
  const medals = Math.min(me.tz_medal, waves * tables.common('tz_medal_per_wave'))
  if (me.tzjq.entry) {
    me.tz_medal -= medals
    addMedals(call, medals)
  }
  count(call, 'fights')
  count(call, 'waves', waves)
  for (const [what, times] of Object.entries(believedDeeds(call, fight, record))) count(call, what as Deed, times)
}

/** Chapters 7 to 12 each open a system, which is enough to look at; nothing opens after them. */
const bringsHero = (chapter: number) => chapter > 12 || (chapter < 7 && chapter % 2 === 0)
/** The next hero whom the player doesn't have yet; handed over at home. */
function promiseHero(call: Call): void {
  const [next] = missing(call, [...passHeroes, ...boxHeroes])
  if (next) call.me.hero.pass_give.push(next)
}
