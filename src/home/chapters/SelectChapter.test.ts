import { afterEach, expect, test, vi } from 'vitest'
import { type Node, scene } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import type { PlayerInfo } from '#shared/player'
import { playHome } from '../../../tests/whole/home'

afterEach(() => void vi.restoreAllMocks())

async function openChapters(more: Partial<PlayerInfo>) {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, more))
  gb.memory.selectedChapter = -1
  await game.touch('Middle/PageChallenge/Chapter/Image')
  const part = (path: string): Node => kv.ui.popup.find(`SelectChapter/Content/${path}`)!
  return {
    ...game,
    part,
    name: () => part('Name').get<any>('Label').text.split('.')[0],
    buttons: () => ['Enter', 'Sweep/Btn', 'Sweep/Desc', 'Sweep/Tili'].filter(path => part(`Buttons/${path}`).active),
  }
}

test('a player in the third of his chapters looks two further, and takes over only what he has reached', async () => {
  const game = await openChapters({ chapter: 3, wave: 4 })
  const seen: unknown[] = []
  const look = () => seen.push([game.name(), game.buttons(), game.part('Wave').active])
  look()
  for (const arrow of ['Left', 'Right', 'Right', 'Right']) {
    await game.touch(game.part(`Arrow${arrow}`))
    look()
  }
  expect(seen).toEqual([
    ['3', ['Enter', 'Sweep/Btn', 'Sweep/Desc'], true],
    ['2', ['Enter', 'Sweep/Btn', 'Sweep/Tili'], true],
    ['3', ['Enter', 'Sweep/Btn', 'Sweep/Desc'], true],
    ['4', [], false],
    ['5', [], false],
  ])
  expect(game.part('ArrowRight').active).toBe(false)
  await game.touch(game.part('Back'))
  expect([game.popups(), gb.memory.getChallengeChapter()]).toEqual([[], 3])
})

test('a finger turns the pages, too; the chapter that is left stands at home', async () => {
  const game = await openChapters({ chapter: 3, wave: 4 })
  const { x, y } = game.part('Chapters').worldPos
  await game.drag({ x: x - 150, y }, { x: x + 150, y }, 0.2)
  await game.run(1)
  expect(game.name()).toBe('2')
  await game.touch(game.part('Back'))
  expect([gb.memory.getChallengeChapter(), game.seen().some(text => text.startsWith('2.'))]).toEqual([2, true])
})

test.each([
  [1024, 1366],
  [750, 1334],
])('the chapter stays in the middle of a window that becomes %d × %d', async (w, h) => {
  const game = await openChapters({ chapter: 3, wave: 4 })
  for (const [width, height] of [
    [1600, 900],
    [w, h],
  ]) {
    game.resize(width!, height!)
    await game.run(0.2)
    const list = game.part('Chapters')
    const places = list.find('view/content')!.children.map(page => Math.round(page.worldPos.x - list.worldPos.x))
    expect([places.includes(0), game.name()]).toEqual([true, '3'])
  }
})

test('a cleared chapter is swept for a video; its rewards can be multiplied by one more', async () => {
  const game = await openChapters({ chapter: 2, wave: 0, tili: 12, gold: 0 })
  await game.touch(game.part('ArrowLeft'))
  await game.touch(game.part('Buttons/Sweep/Btn'))
  expect([game.popups(), game.seen()]).toEqual([
    ['SelectChapter', 'SweepConfirm'],
    expect.arrayContaining(['看一段视频，马上拿走本章奖励VIP 2起不用看视频']),
  ])
  await game.touch(kv.ui.popup.find('SweepConfirm/Content/Buttons/Sweep')!, 2)
  const { gold } = gb.memory
  expect([gold > 0, gb.memory.tili, game.popups()]).toEqual([true, 7, ['SelectChapter', 'RewardResult']])
  await game.touch(kv.ui.popup.find('RewardResult/Content/Bottom/Buttons/GetMulti')!, 2)
  expect(gb.memory.gold).toBe(2 * gold)
  await game.touch(kv.ui.popup.find('RewardResult/Content/RewardList')!)

  // a cancelled video, then nothing left to pay with
  await game.touch(game.part('Buttons/Sweep/Btn'))
  await game.touch(kv.ui.popup.find('SweepConfirm/Cover')!)
  expect([gb.memory.tili, game.popups()]).toEqual([7, ['SelectChapter']])
  await game.alter(({ info }) => (info.tili = 4))
  await game.touch(game.part('Buttons/Sweep/Btn'))
  await game.touch(kv.ui.popup.find('SweepConfirm/Content/Buttons/Sweep')!)
  expect(game.popups()).toEqual(['SelectChapter', 'SweepConfirm', 'TiliDialog'])
  kv.event.emit(EventId.SWEEP_TILI_TIDY)
  await game.run(1)
  expect(game.popups()).toEqual([])
})

test('a chapter that is entered is the one that shows', async () => {
  const game = await openChapters({ chapter: 2, wave: 3 })
  await game.touch(game.part('ArrowLeft'))
  await game.touch(game.part('Buttons/Enter'), 8)
  expect([scene.find('Canvas/View/FightView')?.active, gb.Fight.inst.config.chapter.chapter]).toEqual([true, 1])
})
