// How hard the chapters are: three kinds of player live through two weeks, and fight every chapter for real.
//   npx vitest run -c tests/bench/vitest.config.ts life
//   KIND=ordinary   DAYS=14   SEED=7   RUNS=10 more fights of each chapter, with what he had when he first came there
import { afterEach, expect, test, vi } from 'vitest'
import { random } from '#engine'
import { gb } from '#game/gb'
import type { PlayerInfo } from '#shared/player'
import { LEVELS, range } from '../../data/growth'
import { playChapters } from '../whole/chapter'
import { playLife } from '../whole/life'
import { fightAs, type Kind, kinds } from '../whole/players'

const { env } = process
const seed = Number(env['SEED'] ?? 7)
const runs = Number(env['RUNS'] ?? 0)

afterEach(() => void vi.restoreAllMocks())

test.each(env['KIND'] ? [env['KIND'] as Kind] : kinds)(
  '%s',
  async kind => {
    const game = await playChapters({ settings: { tests: true } })
    const { playerId } = gb.memory // who lives has another one
    for (let i = 0; i < seed; i++) random()
    async function fight({ tz_cnt, hero, junshi, pet }: PlayerInfo, chapter: number) {
      await Promise.all([gb.Protocol.test('set_stage', { chapter, wave: 0 }), game.run(0.2)])
      const player = (await game.service.players.find(playerId))!
      player.info.tili = 100
      await game.service.players.store(player)
      gb.memory.refresh(structuredClone({ tz_cnt, hero, junshi, pet }))
      return fightAs(kind, game, chapter)
    }
    const { visits, evenings } = await playLife(kind, fight, Number(env['DAYS'] ?? 14), seed)
    const lines: object[] = []
    for (const { chapter, tries, day, info } of visits) {
      const fights: Awaited<ReturnType<typeof fight>>[] = []
      for (const _ of range(runs)) fights.push(await fight(info, chapter))
      const mean = (of: (each: (typeof fights)[0]) => number) =>
        Number((fights.reduce((sum, each) => sum + of(each), 0) / runs).toFixed(2))
      const more = { won: mean(({ wave }) => Number(wave === LEVELS)), wave: mean(({ wave }) => wave) }
      const how = { lord: mean(({ lord }) => lord), minutes: mean(({ minutes }) => minutes) }
      lines.push({ chapter, tries, day, ...(runs && { ...more, ...how }) })
    }
    console.table(lines)
    console.log(`${kind}: chapters won by each evening: ${evenings.join(' ')}`)
    expect(game.log.filter(line => line.startsWith('error'))).toEqual([])
  },
  3_600_000,
)
