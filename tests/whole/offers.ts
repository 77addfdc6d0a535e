import { vi } from 'vitest'
import type { Node } from '#engine'
import { Fight } from '#fight/runtime/Fight'
import type { FightSetup } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import type { UIBase } from '#framework/ui/UIBase'
import { FlagKey } from '#game/constants'
import { gb } from '#game/gb'
import { playFight, QuietRules } from './fight'

import.meta.glob(['../../src/fight/ui/**/*.ts', '!**/*.test.ts'], { eager: true })

/** Hears what the offers tell it. */
export class HeardRules extends QuietRules {
  heard: string[] = []
  override revive(): void {
    this.heard.push('revive')
  }
  override onFail(): void {
    this.heard.push('fail')
  }
  override onTreasureClose(): void {
    this.heard.push('close')
    this.waitingForTreasureOpen = false
    Fight.inst.resume()
  }
  override useKey(): void {
    this.heard.push('key')
  }
}

/** A running fight whose views open as in the game. Videos and the service answer as the test wants them to. */
export async function playOffers(setup: Partial<FightSetup> = {}) {
  const { game, fight } = await playFight(setup, HeardRules)
  const flags = { [FlagKey.REVIVE_IN_BATTLE_DIAMOND]: true, [FlagKey.SHARE]: true }
  gb.memory.refresh({ diamond: 100, misc: { ...gb.memory.misc!, flags } })
  const asked: string[] = []
  const answers: Record<string, unknown> = {} // by command; without one there is no reply
  vi.spyOn(kv.network, 'wsCall').mockImplementation(async name => {
    asked.push(name)
    const answer = answers[name]
    const data = typeof answer === 'function' ? await answer() : answer
    return data ? { code: 0, msg: '', data } : null
  })
  vi.spyOn(kv.network, 'isWsConnected').mockReturnValue(true)
  vi.spyOn(kv.network, 'requestProto').mockResolvedValue({ code: 0 })
  vi.spyOn(kv, 'error').mockReturnValue()
  const video = { seconds: 0.5, seen: true, played: 0 }
  const playVideoAd: typeof gb.SDKHelper.playVideoAd = async (_reason, _branch, _silent, _block, onEarned) => {
    video.played++
    const { seen } = video
    await kv.util.delay(video.seconds)
    if (seen) onEarned?.()
    return seen
  }
  gb.SDKHelper = { ...gb.SDKHelper, playVideoAd }

  const node = (path: string): Node => kv.ui.view.find(path)!
  return {
    game,
    fight,
    rules: fight.logic as HeardRules,
    asked,
    answers,
    video,
    node,
    /** The view, half a second after it has opened. */
    async open(name: string, ...given: unknown[]): Promise<UIBase> {
      const shown = kv.ui.show(kv.ui.view, `Fight/UI/Views/${name}`, name, ...given)
      await game.run(0.6)
      return (await shown)!
    },
    /** Taps by whoever is impatient; a button that is gone by then takes none. */
    async tap(button: Node, times = 1): Promise<void> {
      const { x, y, w, h } = button.worldRect()
      for (let i = 0; i < times; i++) {
        game.press(x + w / 2, y + h / 2)
        game.lift()
        await game.run(0.05)
      }
    },
  }
}
