import { expect, test, vi } from 'vitest'
import { clock } from '#engine'
import { kv } from '#framework/kv'
import { fillGb } from '#game/Globals'
import { gb } from '#game/gb'
import { playFramework } from '../../../tests/whole/framework'

const NOW = 1_000_000 // server's seconds

/** A player at home. `asks(seconds)` tells how often the service is asked meanwhile; it answers with `reply`. */
async function atHome(player: object, reply: () => object | null = () => ({})) {
  const game = await playFramework()
  fillGb({} as never)
  kv.main.syncServerTime(NOW * 1000)
  const home = { atHome: true }
  Object.assign(kv.custom, { home })
  Object.assign(gb.memory, player)
  let asked = 0
  Object.assign(gb, {
    Database: { common: { getValue: () => 360, getTzMedalRecover: () => [600, 1] } },
    Protocol: {
      async getMyInfo() {
        asked++
        return reply()
      },
    },
  })
  const asks = async (seconds: number) => {
    const before = asked
    for (let frames = seconds * 60; frames > 0; frames--) {
      gb.Crons.Instance.onUpdate()
      await game.run(1 / 60)
    }
    return asked - before
  }
  return { home, asks }
}

const activities = (...list: object[]) => ({ activityData: { entry: true, list } })
test.each([
  // what runs                                                                    has run out
  [{ tiliBeginTime: 0 }, false],
  [{ tiliBeginTime: NOW - 350 }, false],
  [{ tiliBeginTime: NOW - 360 }, true],
  [{ tzMedalBeginTime: NOW - 360 }, false],
  [{ tzMedalBeginTime: NOW - 600 }, true],
  [activities({ t: 0 }, { t: NOW - 1, lock: true }, { t: NOW + 10 }), false],
  [activities({ t: NOW }), true],
  [{ activityData: { ...activities({ t: NOW }).activityData, entry: false } }, false],
  [{ shopData: { egg_time_1: NOW + 10 } }, false],
  [{ shopData: { egg_time_1: NOW } }, true],
  [{ shopData: { egg_time_0: NOW, egg_time_1: NOW + 10 } }, true],
])('%j: the service is asked: %j', async (player, due) => {
  const { asks } = await atHome(player)
  expect((await asks(0.1)) > 0).toBe(due)
})

test('again half a second after an answer, three after none, and never away from home', async () => {
  let reply: object | null = {}
  const { home, asks } = await atHome({ tiliBeginTime: 1 }, () => reply)
  expect(await asks(3)).toBe(6)
  reply = null
  await asks(1)
  expect(await asks(6)).toBe(2)
  home.atHome = false
  expect(await asks(6)).toBe(0)
})

test('also when the device’s clock was ahead for a moment', async () => {
  const { asks } = await atHome({ tiliBeginTime: NOW - 360 })
  const ahead = vi.spyOn(clock, 'wall').mockReturnValue(clock.wall() + 86_400_000)
  expect(await asks(1)).toBe(2)
  ahead.mockRestore()
  kv.main.syncServerTime(NOW * 1000)
  expect(await asks(3)).toBe(6)
})
