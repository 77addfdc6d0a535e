// How hard the first chapters are, by the real fight. More runs, how each went,
// and two chapters further:   RUNS=10 npx vitest run tests/whole/balance.test.ts
import { afterAll, afterEach, expect, test, vi } from 'vitest'
import { random } from '#engine'
import { PosType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playChapters } from './chapter'

const RUNS = Number(process.env['RUNS'] ?? 0)
const CHAPTERS = RUNS ? 4 : 2 // one after another
const runs = Array.from({ length: RUNS || 1 }, (_, i) => i)

type Game = Awaited<ReturnType<typeof playChapters>>
const lines: object[] = []
afterAll(() => {
  if (RUNS) console.table(lines)
})
afterEach(() => {
  vi.restoreAllMocks()
})

/** Each run draws other numbers. */
async function begin(run: number): Promise<Game> {
  const game = await playChapters()
  for (let i = 0; i < run; i++) random()
  return game
}

async function playChapter(game: Game, chapter: number, savesWater = false) {
  const heroes = gb.memory.getFightHeroes().map(({ id }) => gb.memory.findHeroInfo(id)!.level)
  await game.begin(chapter)
  const from = kv.main.getClientTime()
  let lord = 1 // least share of his life
  const watch = () => {
    const { hp, maxHp } = Fight.inst.players.find(({ posType }) => posType === PosType.Lord)?.attribute ?? {}
    if (maxHp) lord = Math.min(lord, hp! / maxHp)
    return game.seen.settled
  }
  await game.fight(watch, 900, savesWater)
  const minutes = (kv.main.getClientTime() - from) / 60_000
  const { wave } = game.seen.settled!
  lines.push({ chapter, savesWater, heroes: heroes.join(), wave, minutes: minutes.toFixed(1), lord: lord.toFixed(2) })
  return { wave, minutes }
}

/** All gold goes into the heroes, the weakest first. */
async function raiseHeroes(game: Game): Promise<void> {
  const weakestFirst = () => gb.memory.getFightHeroes().map(({ id }) => gb.memory.findHeroInfo(id)!)
  for (let isRaised = true; isRaised; ) {
    isRaised = false
    for (const { id, level } of weakestFirst().sort((a, b) => a.level - b.level)) {
      const [answer] = await Promise.all([gb.Protocol.upgradeHero(id, false), game.run(0.2)])
      if (answer?.info) gb.memory.refresh(answer.info)
      isRaised = gb.memory.findHeroInfo(id)!.level > level
      if (isRaised) break
    }
  }
}

test.each(runs)(
  'whoever spends his water wins one chapter after another, in four to five minutes each (%d)',
  async run => {
    const game = await begin(run)
    for (let chapter = 1; chapter <= CHAPTERS; chapter++) {
      const { wave, minutes } = await playChapter(game, chapter)
      expect(wave, `chapter ${chapter}`).toBe(20)
      expect(minutes, `chapter ${chapter}`).toBeGreaterThan(3.5)
      expect(minutes, `chapter ${chapter}`).toBeLessThan(5.5)
      await raiseHeroes(game)
      Fight.inst.clear()
      await Promise.all([gb.FightLoading.inst.backToHome(async () => {}), game.run(2)])
    }
  },
)

test.each(runs)('whoever saves it loses the first halfway (%d)', async run => {
  const { wave } = await playChapter(await begin(run), 1, true)
  expect(wave).toBeGreaterThan(5)
  expect(wave).toBeLessThan(16)
})
