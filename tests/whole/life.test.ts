// How long the chapters last, with fights won by whoever is strong enough. Real ones: tests/bench/life.bench.ts
import { expect, test } from 'vitest'
import { fillKv } from '#framework/Kavrel'
import { kv } from '#framework/kv'
import { fillGb } from '#game/Globals'
import { chapterGrow, LEVELS } from '../../data/growth'
import * as data from '../../data/tables'
import { playLife } from './life'
import { ENOUGH, strengthOf } from './strength'

test('the chapters last for about a week, and each wall falls within a few tries', async () => {
  fillKv()
  kv.table.setAllTables(data.tables)
  fillGb({} as never)
  const { visits, evenings } = await playLife('ordinary', async (info, chapter) => {
    const over = strengthOf(info) / chapterGrow(chapter) / ENOUGH
    return { wave: Math.floor(LEVELS * Math.min(1, over)), minutes: 6 * Math.min(1, over) }
  })
  expect(evenings[0]).toBeGreaterThan(3)
  expect(evenings.length).toBeGreaterThan(5)
  expect(visits.filter(({ day, tries }) => !day || tries > 8)).toEqual([])
})
