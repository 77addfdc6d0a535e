import { beforeEach, describe, expect, test, vi } from 'vitest'
import { gb } from '#game/gb'
import type { SelectionHero } from '#shared/commands/heroes'
import { playInterface } from '../../../tests/whole/interface'

let game: Awaited<ReturnType<typeof playInterface>>
let heroes: SelectionHero[] | null
const hero = (id: string, max = false): SelectionHero => ({ id, skin: 0, level: max ? 60 : 3, cnt: 9, need: 5, max })

beforeEach(async () => {
  game = await playInterface({ hero: { list: [], groups: [], cur_group: 0, red_ids: [] } } as never)
  gb.Protocol = { ...gb.Protocol, tzjqGetSelectionHeroes: async () => heroes }
})

async function open(dismissible = false, seconds = 0.5) {
  const answer = vi.fn()
  void gb.UIHelper.selectHeroCard({ cnt: 5 }, dismissible).then(answer)
  await game.run(seconds)
  return answer
}
const item = (index: number) => game.node(`Canvas/Popup/CardSelection/Content/List/view/content`).children[index]!

describe('of the heroes that are offered', () => {
  test.each([
    ['one that can rise is chosen', [hero('02', true), hero('03')], 1, ['03']],
    ['one at the top is refused', [hero('02', true), hero('03')], 0, []],
    ['any is chosen when all are at the top', [hero('02', true), hero('03', true)], 0, ['02']],
  ])('%s', async (_, offered, index, chosen) => {
    heroes = offered
    const answer = await open()
    expect(game.seen()).toEqual(expect.arrayContaining(['可得 5 张']))
    await game.hammer(item(index))
    await game.run(0.5)
    expect([answer.mock.calls.flat(), game.open()]).toEqual([chosen, chosen.length ? [] : ['CardSelection']])
    expect(game.seen().includes('这名英雄已经满级了')).toBe(!chosen.length)
  })
})

test('a tap that comes just as they do chooses nobody', async () => {
  heroes = [hero('02')]
  const answer = await open(false, 0.2)
  game.tap(item(0))
  await game.run(0.5)
  expect(answer).not.toHaveBeenCalled()
})

test.each([
  ['a tap beside it, where he may', true, [hero('02')], [''], 0],
  ['a tap beside it, where he has to choose', false, [hero('02')], [], 1],
  ['a list that can’t be fetched', false, null, [''], 0],
  ['nobody to choose', false, [], [''], 0],
])('%s', async (_, dismissible, offered, answers, left) => {
  heroes = offered
  const answer = await open(dismissible)
  if (offered?.length) game.tap({ x: 375, y: 60 })
  await game.run(0.5)
  expect([answer.mock.calls.flat(), game.open().length]).toEqual([answers, left])
})
