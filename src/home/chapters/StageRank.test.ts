import { afterEach, expect, test, vi } from 'vitest'
import type { Node } from '#engine'
import { kv } from '#framework/kv'
import { playHome } from '../../../tests/whole/home'

afterEach(() => void vi.restoreAllMocks())

const at = (path: string): Node => kv.ui.popup.find(`StageRank/${path}`)!

test.each([
  ['nobody has seen him fight yet', { chapter: 1, wave: 0 }, ['未上榜', '第1章 0波']],
  ['he leads', { chapter: 24, wave: 20 }, ['1', '第24章 20波']],
])('the ranking shows a player his own place: %s', async (_, progress, own) => {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, progress))
  await game.touch('Middle/PageChallenge/Right/Rank')
  expect(at('Content/List/view/content').children.length).toBeGreaterThan(5)
  const shown = (node: Node): string[] =>
    node.active ? [node.get<any>('Label')?.text ?? [], ...node.children.map(shown)].flat(9) : []
  expect(shown(at('Content/MyRank'))).toEqual(expect.arrayContaining(own))
  game.tap({ x: 20, y: 20 }) // beside the panel
  await game.run(1)
  expect(game.popups()).toEqual([])
})

test('a ranking that can’t be had stays empty, and closes', async () => {
  const game = await playHome()
  game.service.meddle = command => (command === 'get_stage_ranks' ? { code: 1, msg: '等一下' } : undefined)
  await game.touch('Middle/PageChallenge/Right/Rank')
  expect([game.popups(), at('Content/MyRank').active]).toEqual([['StageRank'], false])
  game.tap({ x: 20, y: 20 }) // beside the panel
  await game.run(1)
  expect(game.popups()).toEqual([])
})
