// Seven days of a player who comes back each morning.
import { afterEach, expect, test, vi } from 'vitest'
import { Label, type Node } from '#engine'
import { kv } from '#framework/kv'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import { playHome } from '../../tests/whole/home'
import './Checkin'
import './PageActivity'

afterEach(() => void vi.restoreAllMocks())

const DAY = 86400
const ONCE = 1
const TWICE = 2

test('each day has one gift, for a video two, and for another video one more; entries come back overnight', async () => {
  const game = await playHome({ settings: { tester: true } })
  const find = (path: string): Node => kv.ui.popup.find(`Checkin/Content/${path}`)!
  const seeGifts = async () => {
    await game.run(1)
    await game.play(() => game.popups().length === 1)
  }
  /** Diamonds that a tap brings. */
  const claim = async (button: Node): Promise<number> => {
    const before = gb.memory.diamond
    game.tap(button)
    await game.run(0.1)
    const gained = gb.memory.diamond - before
    await seeGifts()
    return gained
  }
  const words = () => game.at('Middle/PageActivity/Resident/view/content').children[1]!.find('Enter/Open/Label')!

  void openPopup('Checkin', {}) // testers are spared it on their first day
  await game.run(1)
  for (let day = 1; day <= 8; day++) {
    expect(game.popups()).toEqual(['Checkin'])
    const ofWeek = ((day - 1) % 7) + 1
    const diamonds = gb.Database.checkin
      .getRewards(ofWeek)
      .reduce((sum, { type, cnt }) => sum + (type === 'diamond' ? cnt : 0), 0)
    const times = day % 2 ? ONCE : TWICE
    expect(await claim(find(times === ONCE ? 'Get' : 'GetDouble'))).toBe(times * diamonds)
    expect([find('Get').active, find('GetDouble').active]).toEqual([false, false])
    if (ofWeek < 7) {
      const again = find('Days')
        .children.find(leaf => leaf.find('Later')!.get(Label)!.text === `第${ofWeek}天`)!
        .find('Ad')!
      expect(await claim(again)).toBe(diamonds)
      expect(again.active).toBe(false)
    }
    game.tap({ x: 375, y: 20 })
    await game.run(1)
    expect(game.popups()).toEqual([])

    await game.touch(game.tab(TabIndex.ACTIVITY), 1)
    expect(words().get(Label)!.text).toMatch(/^进入 (\d+)\/\1$/)
    await game.alter(({ info }) => {
      info.activity.list.find(({ id }) => id === 'sjsl')!.remain = 0
    })
    await game.touch(game.tab(TabIndex.CHALLENGE), 1)
    await game.touch(game.tab(TabIndex.ACTIVITY), 1)
    expect(words().activeInTree).toBe(false)
    await game.touch(game.tab(TabIndex.CHALLENGE), 1)
    await game.hide(DAY)
    await game.run(4)
  }
})
