import { afterEach, expect, test, vi } from 'vitest'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import type {} from '#modes/arena/ArenaMain'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

/** Before the arena's door, with three heroes of this level. */
async function playArena(level = 10) {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(({ info }) => {
    info.misc.vip.level = 0
    for (const hero of info.hero.list) hero.level = level
  })
  const popup = (path: string) => {
    const [name, ...rest] = path.split('/')
    const node = kv.ui.popup.find(name!)
    return rest.length ? node?.find(rest.join('/')) : node
  }
  const touch = async (path: string, seconds = 1) => {
    const node = popup(path)
    if (!node) throw new Error(`no ${path}; open are ${game.popups()}`)
    game.tap(node)
    await game.run(seconds)
  }
  return {
    ...game,
    get home() {
      return game.home
    },
    popup,
    touch,
  }
}

test.each([
  ['won', 60, '擂台得胜'],
  ['lost', 1, '惜败一招'],
])('from its door to a fight that is %s, and back there', async (_, level, words) => {
  const game = await playArena(level)
  void openPopup('ArenaMain')
  await game.run(1)
  expect(game.seen()).toContain('第001赛区')
  await game.touch('ArenaMain/Bottom/Challenge')
  expect(game.seen()).toContain('免费')
  await game.touch('ArenaOpponents/Content/List/view/content/Item/Challenge')
  expect(game.popups()).toEqual(['ArenaMain', 'ArenaFightForm'])
  await game.touch('ArenaFightForm/Foot/Challenge', 0)
  await game.until(() => Fight.inst.fighting && Fight.inst.type !== 0, 10)
  await game.until(() => game.seen().includes(words), 70)
  await game.run(3)
  game.tap('Canvas/View/ArenaSettleView/Content/Close/Body/Button')
  await game.until(() => game.popup('ArenaMain')?.activeInTree, 10)
  expect(gb.memory.getArenaBrief()).toMatchObject({ ticket: 5 })
})
