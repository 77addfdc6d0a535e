import { expect, test } from 'vitest'
import { Entity } from '#fight/runtime/Entity'
import type { EntityKey } from '#fight/runtime/entityKeys'
import '#logic' // every class, as in the game
import type { Row } from '../../data/columns'
import * as data from '../../data/tables'
import { boxHeroes, passHeroes } from '../../service/config'
import { newPlayer } from '../../service/player/newPlayer'
import { usualSettings } from '../../service/settings'
import { Tables } from '../../service/Tables'

const { rows } = data
const entityOf = (table: 'monster' | 'hero', id: unknown) =>
  (rows[table] as unknown as Row<'monster' | 'hero'>[]).find(row => row.id === id)!.entity

const isThere = (entity: EntityKey) => {
  try {
    return !!Entity.get(entity)
  } catch {
    return false
  }
}

test('a class stands behind everybody whom a wave or the idle fight names, and every hero who can be won', () => {
  const tables = new Tables(data.tables, data.hash)
  const { info } = newPlayer({ id: '1', account: '', pw: '', now: 0, settings: usualSettings, tables })
  const waves = Object.keys(rows).filter(name => /^(c\d+_|wd_|shangjin_)\d+$/.test(name))
  const sent = waves.flatMap(name => rows[name]!).flatMap(({ monster }) => monster)
  const onTheWay = (rows['warpath'] as unknown as Row<'warpath'>[]).flatMap(({ enemy }) => enemy.map(e => e.monster))
  const monsters = new Set([...sent, ...onTheWay, ...info.tujian.gj_ids].map(id => entityOf('monster', id)))
  const [{ id: nextDay } = { id: '' }] = tables.common('crlb_rewards')
  const heroes = ['01', nextDay, ...info.hero.list.map(({ id }) => id), ...passHeroes, ...boxHeroes].map(id =>
    entityOf('hero', id),
  )
  expect(monsters.size).toBeGreaterThan(20)
  expect([...monsters, ...heroes].filter(entity => !isThere(entity))).toEqual([])
})
