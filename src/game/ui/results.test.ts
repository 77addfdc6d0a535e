import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Label, type Node, type Prefab, register } from '#engine'
import { jsx } from '#engine/jsx-runtime'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import type { Ranked } from '#game/parts/RankRow'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import { RankPopup as Ranking } from '#prefabs/kit/RankPopup'
import { Upgraded } from '#prefabs/kit/Upgraded'
import { offer } from '../../../tests/whole/framework'
import { playInterface } from '../../../tests/whole/interface'
import { RankPopup } from './RankPopup'
import { UpgradeResult } from './UpgradeResult'

class Risen extends UpgradeResult<{ fromLevel: number; toLevel: number }> {
  protected override readonly closeEvent = EventId.CLOSE_CARD_UPGRADE
  protected override draw() {
    const attrs = (life: number) => ({ life, attack: 10, defense: 5, crit: 0 })
    return [attrs(100.2), attrs(2300)] as [ReturnType<typeof attrs>, ReturnType<typeof attrs>]
  }
}
const friends = vi.fn<() => Promise<{ list: Ranked[]; me: Ranked } | null>>()
class Friends extends RankPopup {
  protected override load = friends
  protected override share() {}
}
register({ Risen, Friends })
const heroes: [Prefab, Prefab, Prefab] = [GuanYu, GuanYu, GuanYu]
offer({
  'Test/Risen': Upgraded({ name: 'Risen', view: jsx(Risen, {}), ground: 'red' }),
  'Test/Friends': Ranking({ name: 'Friends', view: jsx(Friends, {}), titleId: 'phb_title', heroes }),
})

let game: Awaited<ReturnType<typeof playInterface>>
beforeEach(async () => {
  game = await playInterface()
})
afterEach(() => void vi.restoreAllMocks())

const texts = (node: Node, ...paths: string[]) => paths.map(path => node.find(path)!.get(Label)!.text)

test('a new level jumps in, its attributes count up, and skipping shows the same at once', async () => {
  const closed = vi.fn()
  kv.event.on(EventId.CLOSE_CARD_UPGRADE, closed)
  const seen = []
  for (const skips of [true, false]) {
    void kv.ui.show(kv.ui.popup, 'Test/Risen', Risen, { fromLevel: 3, toLevel: 5 })
    await game.run(0.1)
    const { node } = kv.ui.popup.first(Risen)!
    expect([texts(node, 'Level/Label'), node.find('Close')!.active]).toEqual([['3级'], false])
    if (skips) game.tap(node.find('Skip')!)
    await game.run(skips ? 0.1 : 5)
    const rows = ['life', 'attack'].map(name => node.find(`Attrs/${name}`)!)
    seen.push([texts(node, 'Level/Label'), rows.map(row => [row.active, row.x, ...texts(row, 'Basic', 'Addon')])])
    game.tap({ x: 375, y: 300 })
    await game.run(0.1)
    expect(node.isValid).toBe(false)
  }
  expect(seen[0]).toEqual(seen[1])
  expect(seen[0]).toMatchObject([
    ['5级'],
    [
      [true, expect.any(Number), '2300', '+2199'],
      [true, expect.any(Number), '10', ''],
    ],
  ])
  expect(closed.mock.calls).toEqual([[{ fromLevel: 3, toLevel: 5 }], [{ fromLevel: 3, toLevel: 5 }]])
})

test.each([0, 2, 3, -1])('in a ranking, place %d has its medal, its number or neither', async place => {
  gb.memory.canShare = () => false
  friends.mockResolvedValue({ list: [], me: { place, nick: '我', score: '12' } })
  void kv.ui.show(kv.ui.popup, 'Test/Friends', Friends)
  await game.run(0.4)
  const content = kv.ui.popup.first(Friends)!.node.find('Content')!
  const shown = (...names: string[]) => names.filter(name => content.find(name)!.active)
  const row = { 0: 'RankIcon', 2: 'RankIcon', 3: 'Rank', [-1]: 'Unranked' }[place]
  expect(shown('MyRank/RankIcon', 'MyRank/Rank', 'MyRank/Unranked', 'Empty', 'Share', 'Confirm')).toEqual([
    `MyRank/${row}`,
    'Empty',
    'Confirm',
  ])
  expect(texts(content, 'MyRank/Name', 'MyRank/Rank')).toEqual(['我', `${place + 1}`])
})
