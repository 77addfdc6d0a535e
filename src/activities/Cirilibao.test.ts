import { afterEach, expect, test, vi } from 'vitest'
import { Label } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import { playHome } from '../../tests/whole/home'
import './Cirilibao'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllEnvs()
})

const CHANGE = Date.UTC(2026, 0, 10, 21) / 1000 // the day of the game, in which it is five in the morning then

test.each([
  ['Asia/Shanghai', 6, '明天5点后来领'],
  ['Asia/Shanghai', 1, '今天5点后来领'],
  ['UTC', 22, '明天21点后来领'],
  ['UTC', 20, '今天21点后来领'],
  ['America/New_York', 20, '明天16点后来领'],
  ['America/New_York', 3, '今天16点后来领'],
])('in %s, %d hours before the day changes, the gift says %s', async (zone, hours, words) => {
  const game = await playHome({ settings: { tester: true } })
  vi.stubEnv('TZ', zone)
  gb.memory.misc!.crlb.et = CHANGE
  vi.spyOn(kv.main, 'getServerTimeS').mockReturnValue(CHANGE - hours * 3600)
  void openPopup('Cirilibao', {})
  await game.run(1)
  expect(kv.ui.popup.find('Cirilibao/Content/Time/Label')!.get(Label)!.text).toBe(words)
})
