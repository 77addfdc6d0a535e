/*
 * Tries the screens that can stand before or above the game: the loading panel, the popup sent by
 * the service, and the comic. Each test gets a freshly opened game whose requests stay unanswered,
 * so the start halts at the loading screen. The tests then call the panels themselves, let game
 * time pass and read the texts on the screen or the state of the nodes.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { host, scene } from '#engine'
import { kv } from '#framework/kv'
import { openGame } from '../../tests/whole/start'
import type { LoadingPanel } from './LoadingPanel'

let game: Awaited<ReturnType<typeof openGame>>
let panel: LoadingPanel
beforeEach(async () => {
  const unanswered = () => new Promise<never>(() => {}) // the start gets no further than this screen
  game = await openGame({ before: () => vi.spyOn(kv.network, 'requestProto').mockImplementation(unanswered) })
  await game.run(0.1)
  panel = kv.custom.loadingPanel
})
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

describe('the loading screen', () => {
  test('never goes back by itself', () => {
    const shown = (progress: number) => {
      panel.setProgress(progress)
      return game.seen().find(text => text.endsWith('%'))
    }
    // A lower value leaves the higher one standing, and 0.999 is rounded down, so 100% is not
    // shown too early. Only after resetProgress is 0.3 accepted.
    expect([0.5, 0.3, 0.999].map(shown)).toEqual(['50%', '50%', '99%'])
    panel.resetProgress()
    expect(shown(0.3)).toBe('30%')
  })

  test('runs fast at first, and waits just before its end', async () => {
    kv.main.setLoadingBegin()
    panel.resetProgress()
    await game.run(6)
    expect(game.seen()).toContain('93%')
    await game.run(20)
    expect(game.seen()).toContain('99%')
    kv.main.resetLoading(15)
    await game.run(1.1)
    expect(game.seen()).toContain('99%')
  })

  test('shows each alert for a moment', async () => {
    panel.showAlert('一')
    await game.run(0.7)
    panel.showAlert('二')
    await game.run(0.45)
    // This is 1.15 seconds after the first alert but 0.45 after the second. Full opacity shows
    // that the end of the first doesn't take the second away; 0.7 seconds later the second has had
    // its own 1.15 and is gone.
    expect(scene.find('Canvas/Loading/LoadingPanel/Alert')!.opacity).toBe(255)
    await game.run(0.7)
    expect(game.seen()).not.toContain('二')
  })

  test('that is wanted again is not closed by an end that was under way', async () => {
    void panel.finish()
    // Not awaited, so that the panel is wanted again while finish is still at work. The late end
    // must then leave both the node and the flag alone.
    void panel.show({ showCopyright: true, playMusic: false })
    await game.run(1)
    expect([panel.node.active, kv.custom.showingLoading]).toEqual([true, true])
    void panel.hideInTime()
    await game.run(0.6)
    expect([panel.node.active, kv.custom.showingLoading]).toEqual([false, false])
  })

  test.each([
    [kv.Types.Channel.KvTest, false],
    [kv.Types.Channel.Kavrel, true],
  ])('on %s shows the notice on healthy playing: %s', async (channel, notice) => {
    kv.config.channel = channel
    await panel.show({ showCopyright: true, playMusic: false })
    // The notice is looked for inside the joined texts, as it may be part of a longer one; the age
    // hint has to be a text of its own. The hint shows on both channels, the notice on one.
    expect([game.seen().join().includes('抵制不良游戏'), game.seen().includes('适龄提示')]).toEqual([notice, true])
    await panel.show({ showCopyright: false, playMusic: false })
    expect(game.seen().join()).not.toMatch(/抵制不良游戏|适龄提示/)
  })
})

// Action 0 does nothing even when an address comes with it. Action 2 opens a web address, but
// neither an empty one nor one that would run a script.
test.each([
  [0, 'https://game/news', []],
  [1, '', ['quit']],
  [2, 'https://game/news', ['open']],
  [2, '', []],
  [2, 'javascript:alert(1)', []],
  [3, '', ['restart']],
] as const)(
  "the button of the service's popup with action %d and address '%s' does %j",
  async (btn_action, url, done) => {
    const calls: string[] = []
    for (const way of ['quit', 'open', 'restart'] as const)
      vi.spyOn(host, way).mockImplementation(() => void calls.push(way))
    kv.main.doPopupWindow({ title: '公告', desc: '', btn_text: '好', btn_action, url })
    await game.run(0.1)
    game.tap('Canvas/Alert/PopupWindow/Content/Button')
    await game.run(0.1)
    expect(calls).toEqual(done)
  },
)

test("the service's popup comes also when it didn't load at first: it may be the only way on", async () => {
  game.broken('Account/PopupWindow')
  kv.main.doPopupWindow({ title: '公告', desc: '', btn_text: '好', btn_action: 0, url: '' })
  await game.run(1)
  expect(kv.ui.alert.first('PopupWindow')).toBeNull()
  // doPopupWindow is not called a second time: once the prefab can be loaded, the popup has to
  // come by itself.
  game.late('Account/PopupWindow', 0)
  await game.run(3)
  expect(kv.ui.alert.first('PopupWindow')).toBeTruthy()
})

test('the comic goes on by itself or by a tap, can be left, and comes only once', async () => {
  const open = () => kv.ui.show(kv.ui.loading, 'Loading/ComicPanel', 'ComicPanel')
  void open()
  await game.run(0.5)
  expect(kv.ui.loading.first('ComicPanel')).toBeNull() // it is off
  vi.spyOn(kv.experiment, 'hasComic').mockReturnValue(true)
  void open()
  await game.run(0.5)
  const texts = () => game.seen().filter(text => /，/.test(text) && !text.startsWith('首次'))
  expect(texts()).toHaveLength(1)
  await game.run(2.5)
  expect(texts()).toHaveLength(2)
  expect(game.seen()).not.toContain('跳过')
  // The count falls from two lines to one, because a new page begins with a single line again.
  for (let i = 0; i < 3; i++) {
    game.press(375, 300)
    game.lift()
    await game.run(0.3)
  }
  expect(texts()).toHaveLength(1) // the second page
  game.tap('Canvas/Loading/ComicPanel/Skip')
  await game.run(0.5)
  expect([kv.ui.loading.first('ComicPanel'), kv.custom.showingComic]).toEqual([null, false])
  void open()
  await game.run(0.5)
  expect(kv.ui.loading.first('ComicPanel')).toBeNull()
})
