// How hard all chapters are, by the real fight, with heroes as strong as one win per chapter makes them:
//   npx vitest run -c tests/bench/vitest.config.ts balance
//   CHAPTERS=1,5,9   TEAM=02,03,04,05   LEVELS=-4 heroes and lord so many levels lower, or =1 at this level
//   WATER=0 is never spent   RUNS=3 others draw other numbers
import { afterAll, afterEach, expect, test, vi } from 'vitest'
import { random } from '#engine'
import { Fight } from '#fight/runtime/Fight'
import { NetSync } from '#fight/runtime/NetSync'
import { gb } from '#game/gb'
import { CHAPTERS, range } from '../../data/growth'
import { playChapters } from '../whole/chapter'
import { measureFight } from './measureFight'

const { env } = process
const chapters = env['CHAPTERS']?.split(',').map(Number) ?? range(CHAPTERS)
const cases = range(Number(env['RUNS'] ?? 1)).flatMap(run => chapters.map(chapter => [chapter, run] as const))
const savesWater = env['WATER'] === '0'

/** Two levels a chapter, and some in place of the runes, souls and pets that the later ones ask for. */
function levelIn(chapter: number): number {
  const asked = env['LEVELS'] ?? '+0'
  const others = Math.round(0.4 * Math.max(0, chapter - 10))
  return asked.startsWith('=') ? Number(asked.slice(1)) : Math.max(1, 2 * chapter - 1 + others + Number(asked))
}

function raise(level: number, chapter: number): void {
  const { heroData, junshiData } = gb.memory
  const team = env['TEAM']?.split(',') ?? (chapter > 1 ? ['02', '03', '04', '05'] : ['02', '03', '04'])
  const [some] = heroData.list
  const list = team.map(id => ({ ...some!, id, level }))
  gb.memory.refresh({
    hero: { ...heroData, list, groups: [team], cur_group: 0 },
    junshi: { ...junshiData, exp: gb.Database.junshi_level.getTable()[level - 1]!.acc_exp },
  })
}

const lines: object[] = []
afterAll(() => console.table(lines))
afterEach(() => {
  vi.restoreAllMocks()
})

test.each(cases)(
  'chapter %d (%d)',
  async (chapter, run) => {
    const game = await playChapters({ settings: { tests: true } })
    for (let i = 0; i < run; i++) random()
    await Promise.all([gb.Protocol.test('set_stage', { chapter, wave: 0 }), game.run(0.2)])
    const level = levelIn(chapter)
    raise(level, chapter)
    await game.begin(chapter)
    lines.push({ chapter, level, ...(await measureFight(game, savesWater)) })
    const { fightArea } = Fight.inst.presentation
    Fight.inst.clear()
    await game.run(3)
    expect([NetSync.inst.getEntities(), fightArea.children.map(({ name }) => name)]).toEqual([[], []])
    expect(game.log.filter(line => line.startsWith('error'))).toEqual([])
  },
  120_000,
)
