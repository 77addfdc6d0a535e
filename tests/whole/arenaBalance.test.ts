// Whether the arena is fair: teams of equal strength meet again and again. More fights, and what was counted:
//   RUNS=1000 npx vitest run tests/whole/arenaBalance.test.ts
import { expect, test, vi } from 'vitest'
import { random } from '#engine'
import { planArena } from '#fight/modes/arena/plan'
import { Entity } from '#fight/runtime/Entity'
import { Fight } from '#fight/runtime/Fight'
import { testView } from '#fight/runtime/testView'
import type { ArenaOpponentConfig } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { HeroState } from '#shared/player'
import { tables } from '../../data/tables'
import { bots } from '../../service/bots'
import { Tables } from '../../service/Tables'
import { playChapters } from './chapter'

const RUNS = Number(process.env['RUNS'] ?? 16)
const LEVEL = 20
const TEAM = 4
const MIDDLE = { x: 375, y: 709, z: 0 } // both sides stand around it

function drawTeam(): string[] {
  const able = gb.Database.hero.getTable().filter(({ id, entity }) => id !== '01' && Entity.has(entity))
  kv.util.arrayShuffle(able)
  return able.slice(0, TEAM).map(({ id }) => id)
}

/** Who begins the fight has these heroes. */
function form(ids: string[], levels = ids.map(() => LEVEL)): void {
  const list = ids.map((id, i) => ({ id, level: levels[i]!, skin: 0 }))
  gb.memory.refresh({ hero: { ...gb.memory.heroData, list, groups: [ids], cur_group: 0 } as unknown as HeroState })
}
const fighterOf = ({ id, level }: { id: string; level: number }) => ({
  id,
  skin: 0,
  attrs: gb.DBHelper.getHeroAttrs(id, level),
})
function rival(ids: string[]): ArenaOpponentConfig {
  const heroes = ids.map(id => fighterOf({ id, level: LEVEL }))
  return { name: '', avatar: '1', avatarFrame: '1', score: 0, heroes, rune: {}, souls: [], pets: [] }
}

/** Both sides are set up anew for each fight. */
async function meet(sides: () => ArenaOpponentConfig, runs: number) {
  const game = await playChapters()
  const fight = Fight.inst
  const ends: { win: boolean; inTime: boolean; seconds: number }[] = []
  vi.spyOn(fight, 'end').mockImplementation(async (win = false) => {
    const { elapseTime, totalTime } = fight.logic as unknown as { elapseTime: number; totalTime: number }
    ends.push({ win, inTime: elapseTime < totalTime, seconds: elapseTime / 1000 })
    fight.fighting = false
  })
  const view = { ...testView(), getBottomAnchorPos: () => ({ ...MIDDLE }) }
  for (let run = 0; run < runs; run++) {
    random()
    fight.init(planArena('', sides())!, view)
    fight.begin()
    await game.until(() => ends.length > run, 70)
  }
  fight.clear()
  const count = (which: (end: (typeof ends)[0]) => boolean) => ends.filter(which).length / runs
  const won = count(({ win }) => win)
  const late = count(({ inTime }) => !inTime)
  const seconds = ends.reduce((sum, end) => sum + end.seconds, 0) / runs
  if (process.env['RUNS']) console.table([{ won, late, seconds }])
  return won
}

test('who begins a fight between equals wins about as often as he loses', async () => {
  const won = await meet(() => {
    form(drawTeam())
    return rival(drawTeam())
  }, RUNS)
  expect(won).toBeGreaterThan(0.15)
  expect(won).toBeLessThan(0.85)
})

test('players of the ladder whose heroes have the same level beat one another about as often', async () => {
  const teams = bots(new Tables(tables, '')).map(({ arena }) => arena!.team)
  const pairs = teams.flatMap((team, i) =>
    teams.flatMap((other, j) => (i !== j && team.heroes[0]!.level === other.heroes[0]!.level ? [[team, other]] : [])),
  )
  kv.util.arrayShuffle(pairs)
  let next = 0
  const won = await meet(() => {
    const [own, theirs] = pairs[next++ % pairs.length]!
    const heroes = own!.heroes.map(hero => hero!)
    form(
      heroes.map(({ id }) => id),
      heroes.map(({ level }) => level),
    )
    gb.memory.refresh({ pet: { ...gb.memory.pet!, pets: own!.pets } })
    return { ...rival([]), heroes: theirs!.heroes.map(hero => fighterOf(hero!)), pets: theirs!.pets }
  }, RUNS)
  expect(won).toBeGreaterThan(0.15)
  expect(won).toBeLessThan(0.85)
})

test.each([
  ['who has just come', 5, 41],
  ['who has played for weeks', 20, 16],
])('%s finds rivals whom he beats, and others', async (_, level, first) => {
  const near = bots(new Tables(tables, '')).slice(first, first + 9)
  let next = 0
  const won = await meet(() => {
    form(['02', '03', '04', '07'], Array(4).fill(level))
    const { heroes, pets } = near[next++ % near.length]!.arena!.team
    return { ...rival([]), heroes: heroes.map(hero => fighterOf(hero!)), pets }
  }, near.length)
  expect(won).toBeGreaterThan(0.1)
  expect(won).toBeLessThan(0.9)
})
