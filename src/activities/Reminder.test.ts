import { afterEach, expect, test, vi } from 'vitest'
import { Toggle } from '#engine'
import { Channel } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import { playHome } from '../../tests/whole/home'
import './Checkin'
import './Cirilibao'

afterEach(() => void vi.restoreAllMocks())

type Touched = (touch: { changedTouches: { clientX: number; clientY: number }[] }) => void

/** At home in a mini-game host that can remind the player. */
async function playHosted(answer: string) {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(({ info }) => {
    Object.assign(info.checkin, { states: [2, 0, 0, 0, 0, 0, 0], first: true })
    Object.assign(info.misc.crlb, { et: info.create_time + 1e5, got: false })
  })
  const listeners = new Set<Touched>()
  const env = {
    getSetting: ({ success }: any) =>
      success({ subscriptionsSetting: { mainSwitch: true, itemSettings: { gift: 'accept', checkin: 'accept' } } }),
    onTouchEnd: (fn: Touched) => listeners.add(fn),
    offTouchEnd: (fn: Touched) => listeners.delete(fn),
    requestSubscribeMessage: vi.fn(({ tmplIds, success }: any) => success({ [tmplIds[0]]: answer })),
  }
  vi.spyOn(kv.util, 'getMiniEnv').mockReturnValue(env as any)
  kv.config.channel = Channel.WechatMini
  const told = vi.fn()
  game.service.meddle = command => void (command === 'do_subscribe' && told())
  return {
    ...game,
    env,
    listeners,
    told,
    /** The host hears it, too. */
    async tap(x: number, y: number): Promise<void> {
      game.tap({ x, y })
      for (const heard of listeners) heard({ changedTouches: [{ clientX: x, clientY: 1334 - y }] })
      await game.run(1)
    },
  }
}

test.each([
  ['Checkin', 'accept', true, 1, 1],
  ['Checkin', 'reject', true, 1, 0],
  ['Checkin', 'accept', false, 0, 0],
  ['Cirilibao', 'accept', true, 1, 1],
] as const)('%s: the host is asked when the player leaves (%s, tick %s)', async (name, answer, tick, asked, told) => {
  const game = await playHosted(answer)
  void openPopup(name, {})
  await game.run(1)
  const toggle = kv.ui.popup.find(`${name}/Content/Subscribe/Toggle`)!.get(Toggle)!
  expect([toggle.node.activeInTree, toggle.on]).toEqual([true, true])
  toggle.on = tick
  await game.tap(375, 667) // on the panel
  expect([game.popups(), game.env.requestSubscribeMessage.mock.calls.length]).toEqual([[name], 0])
  await game.tap(375, 20)
  expect([game.popups(), game.listeners.size]).toEqual([[], 0])
  expect([game.env.requestSubscribeMessage.mock.calls.length, game.told.mock.calls.length]).toEqual([asked, told])
  expect(gb.MiscHelper.isPopupShowing()).toBe(false)
})
