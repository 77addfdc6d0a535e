// A client tells what its fight brought, and could tell anything: what can't be true is cut.
import type { SavedFight } from '#shared/fight'
import type { RewardEntry } from '#shared/reward'
import type { Call } from '../Call'
import type { OpenFight } from '../Player'
import { agrees, openPayload } from '../payload'
import { chapterYield } from './progress'
import type { Deed } from './progressCounts'
import { merged } from './rewards'

const LEVEL_TIME = 3 // s; the strongest heroes take about eight for each, speeded up
const DEEDS = 10 // kills, ultimates and lord skills in a second, each
const RUNES = 0.5 // share that all runes together add to gold or experience at the most
const GOLD_RELIC = '110'
const EXP_RELIC = '111'

export function isHonest(call: Call, fight: OpenFight, record: SavedFight): boolean {
  const payload = openPayload(record.payload ?? '', call)
  return !!payload && record.chapter.chapter === fight.chapter && agrees(record, payload)
}

/** Seconds. A clock that was set back says nothing, and testers may end a fight at once. */
const timeOf = ({ now, settings }: Call, { begun }: OpenFight) =>
  settings.tests || now < begun ? Number.POSITIVE_INFINITY : now - begun

/** How many can have been passed by now. */
export const levelsSince = (call: Call, fight: OpenFight) => Math.floor(timeOf(call, fight) / LEVEL_TIME)

/** No more than all monsters yield up to the level in which the fight ended. */
export function believedGains(call: Call, chapter: number, wave: number, record?: SavedFight) {
  const most = chapterYield(chapter, call.tables, wave + 1)
  const gained = (amount = 0, yielded: number, relic: string) =>
    Math.round(Math.min(amount, yielded * (1 + RUNES + relicShare(call, relic))))
  return {
    gold: gained(record?.coin, most.gold, GOLD_RELIC),
    exp: gained(record?.exp, most.exp, EXP_RELIC),
    items: drops(call, chapter, wave, record?.items ?? []),
  }
}

/** What all copies of the relic add. */
function relicShare({ tables }: Call, id: string): number {
  const relic = tables.row('relic', id)
  return relic ? Number(relic.attr) * relic.max : 0
}

function drops({ tables }: Call, chapter: number, wave: number, items: SavedFight['items']): RewardEntry[] {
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

export function believedDeeds(call: Call, fight: OpenFight, { task_data }: SavedFight): Partial<Record<Deed, number>> {
  const most = DEEDS * timeOf(call, fight)
  return {
    kills: Math.min(most, task_data.kill_monster),
    ultimates: Math.min(most, task_data.use_hero_skill),
    lordSkills: Math.min(most, task_data.use_junshi_skill),
    fullStars: Object.values(task_data.max_stars).filter(stars => stars >= 5).length,
  }
}
