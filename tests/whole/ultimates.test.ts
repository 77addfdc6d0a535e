// Whether ultimates hit, in real fights. How each hero does:   LINES=1 npx vitest run tests/whole/ultimates.test.ts
import { afterAll, afterEach, expect, test, vi } from 'vitest'
import { _FighterBase } from '#fight/fighters/_FighterBase'
import { AttackType, EntityType, FightEvents } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Row } from '../../data/columns'
import { rows } from '../../data/tables'
import { playChapters } from './chapter'

const CHAPTER = Number(process.env['CHAPTER'] ?? 10) // as hard as the tester's heroes are strong
const SHOTS = 50 // of each hero
const LASTS = 6 // s until the last blow of an ultimate
const helpers = ['05', '07', '11'] // theirs are for friends

const heroes = (rows['hero'] as unknown as Row<'hero'>[]).filter(({ id }) => !helpers.includes(id))
const [front, back] = [0, 1].map(place => heroes.filter(({ pos }) => pos === place).map(({ id }) => id))
const teams = front!.flatMap((_, i) => (i % 2 ? [] : [[...front!.slice(i, i + 2), ...back!.slice(i, i + 2)]]))

const lines: object[] = []
afterAll(() => {
  if (process.env['LINES']) console.table(lines)
})
afterEach(() => {
  vi.restoreAllMocks()
})

const mean = (list: number[]) => list.reduce((sum, each) => sum + each, 0) / list.length

/** What they do to the enemy, who can't harm them. */
function watch(team: readonly string[]) {
  const seen = new Map(team.map(id => [id, { since: -LASTS, shots: [] as number[], blows: [] as number[] }]))
  const { hit } = _FighterBase.prototype
  vi.spyOn(_FighterBase.prototype, 'hit').mockImplementation(function (
    this: _FighterBase,
    damage,
    type,
    attacker,
    ...more
  ) {
    const { shots, blows } = seen.get(attacker?.arguments.id ?? '') ?? {}
    const harm = Math.abs(damage.dmg)
    if (damage.attackType === AttackType.Normal) blows?.push(harm)
    if (damage.attackType === AttackType.Skill2 && shots?.length) shots[shots.length - 1]! += harm
    if (this.type !== EntityType.Player) hit.call(this, damage, type, attacker, ...more)
  })
  return seen
}

test('every hero has his turn', () => {
  expect(teams.flat().sort()).toEqual(heroes.flatMap(({ id, pos }) => (pos === 2 ? [] : id)).sort())
})

test.each(teams.map(team => [team]))('ultimates of %j seldom miss, and hurt more than plain blows', async team => {
  const game = await playChapters({ settings: { tester: true } })
  gb.memory.refresh({ hero: { ...gb.memory.heroData, groups: [team], cur_group: 0 } })
  const seen = watch(team)
  const now = () => kv.main.getClientTime() / 1000

  /** Whoever has an enemy in reach fires. */
  const fire = () => {
    const { players, logic, fighting } = Fight.inst
    for (const hero of players) {
      const { id = '' } = hero.arguments
      const record = seen.get(id)
      if (!record || !fighting || logic.isLogicPause(true) || now() - record.since < LASTS) continue
      if (!hero.target?.isAlive() || !hero.isTargetInAttackRange(hero.target)) continue
      record.since = now()
      record.shots.push(0)
      hero.attribute.updateEnergy(100)
      kv.event.emit(FightEvents.ON_ULTIMATE, id)
    }
    return game.seen.settled || [...seen.values()].every(({ shots }) => shots.length > SHOTS)
  }
  await game.begin(CHAPTER)
  await game.fight(fire, 900, true)

  for (const [id, { shots, blows }] of seen) {
    const done = shots.slice(0, -1) // the last is still on its way
    const missed = done.filter(harm => !harm).length / done.length
    const times = mean(done) / mean(blows)
    lines.push({ id, shots: done.length, missed: missed.toFixed(2), times: times.toFixed(1) })
    expect.soft(done.length, id).toBeGreaterThan(0.7 * SHOTS)
    expect.soft(missed, `${id} misses`).toBeLessThanOrEqual(0.25) // the worst hero misses 0.12; with some dice 0.22
    expect.soft(times, `${id} against his plain blows`).toBeGreaterThanOrEqual(2)
  }
})
