import { afterEach, expect, test, vi } from 'vitest'
import type { Node } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playHome } from '../../../tests/whole/home'

afterEach(() => void vi.restoreAllMocks())

const at = (path: string): Node => kv.ui.popup.find(path)!
const book = 'Tujian/Content'
const badge = (path: string) => {
  const red = at(`${book}/${path}`)
  return red.active ? Number(red.find('Label')!.get<any>('Label').text) : 0
}

/** The first monster has paid, the second, third and ninth wait to, all others are unmet. */
async function openBook() {
  const game = await playHome()
  await game.alter(({ info }) => {
    for (const [i, entry] of info.tujian.list.entries()) entry.state = i === 0 ? 2 : [1, 2, 8].includes(i) ? 1 : 0
    info.diamond = 0
  })
  await game.touch('Middle/PageChallenge/Right/Tujian', 1.5)
  const cards = () => {
    const pages = at(`${book}/Monsters/view/content`).children
    const middle = at(`${book}/Monsters`).worldPos.x
    return pages.find(page => Math.abs(page.worldPos.x - middle) < 10)!.children
  }
  const { length } = gb.memory.tujianData.list
  return {
    ...game,
    length,
    pages: Math.ceil(length / 6),
    cards,
    names: () => cards().map(card => card.find('Name')!.get<any>('Label').text),
  }
}

test('a met monster pays its diamonds once, for a video', async () => {
  const game = await openBook()
  const [first, second, third] = gb.memory.tujianData.list.map(({ id }) => gb.Database.monster.getName(id))
  const unmet = '还没遇见'
  expect([game.names(), game.seen().includes(`1/${game.pages}`)]).toEqual([
    [first, second, third, unmet, unmet, unmet],
    true,
  ])
  expect([badge('TurnPage/Prev/Red'), badge('TurnPage/Next/Red'), gb.memory.getTujianRedCnt()]).toEqual([0, 1, 3])

  await game.touch(game.cards()[3]!)
  expect(game.popups()).toEqual(['Tujian'])
  await game.touch(game.cards()[1]!)
  await game.touch(at('TujianMonsterInfo/Content/Button'), 2)
  expect([gb.memory.diamond, gb.memory.getTujianRedCnt(), game.popups()]).toEqual([10, 2, ['Tujian', 'RewardResult']])
  await game.touch(at('RewardResult/Content/RewardList'))
  await game.touch(game.cards()[1]!)
  expect(at('TujianMonsterInfo/Content/Button').active).toBe(false)
  await game.touch(at('TujianMonsterInfo/Cover'))
  expect(game.popups()).toEqual(['Tujian'])
})

test('pages are turned, however quickly, and the last holds the rest', async () => {
  const game = await openBook()
  const next = at(`${book}/TurnPage/Next`)
  const { pages, length } = game
  for (let page = 1; page < pages; page++) await game.touch(next, 0.1)
  await game.run(1.5)
  expect([game.names().length, game.seen().includes(`${pages}/${pages}`)]).toEqual([length - 6 * (pages - 1), true])
  expect([badge('TurnPage/Prev/Red'), badge('TurnPage/Next/Red')]).toEqual([3, 0])
  await game.touch(next)
  await game.touch(at(`${book}/TurnPage/Prev`), 1.5)
  expect([game.names().length, game.seen().includes(`${pages - 1}/${pages}`)]).toEqual([6, true])
  for (const card of game.cards()) expect(card.find('Model')!.children).toHaveLength(1)
  game.tap({ x: 20, y: 20 })
  await game.run(1)
  expect(game.popups()).toEqual([])
})
