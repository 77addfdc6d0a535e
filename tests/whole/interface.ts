import { vi } from 'vitest'
import { type Node, scene } from '#engine'
import { kv } from '#framework/kv'
import { fillGb } from '#game/Globals'
import { gb } from '#game/gb'
import type { InfoChange } from '#shared/player'
import { tables } from '../../data/tables'
import { playFramework } from './framework'

/** What the interface reads of a player who has seen a little of everything. */
const player = {
  gold: 12800,
  diamond: 1680,
  mgg: 0,
  chapter: 3,
  wave: 4,
  shop: { entry: true },
  hero: { list: [], groups: [['01', '', '07', '']], cur_group: 0 },
  misc: { flags: {}, vip: { level: 0 }, unlock_sys: [] },
  sub: { list: [], gots: {} },
} as unknown as InfoChange

/** The shared interface on empty layers: all tables, no service, no sound. Views open as in the game. */
export async function playInterface(info: InfoChange = {}) {
  const game = await playFramework()
  kv.config.languages = ['cn']
  kv.table.setAllTables(structuredClone(tables))
  fillGb({} as never)
  gb.memory.refresh({ ...player, ...info })
  kv.audio.setMusicOn(false)
  kv.audio.setEffectOn(false)
  const errors = vi.spyOn(kv, 'error').mockReturnValue()
  return {
    ...game,
    /** The first words of each line that went to the error log. */
    logged: () => errors.mock.calls.map(([line]) => line),
    node: (path: string): Node => scene.find(path)!,
    /** Names of the nodes in a layer: what is open there. */
    open: (layer: Node = kv.ui.popup) => layer.children.map(({ name }) => name),
    /** An impatient finger: five taps on the same place, whatever lies there by then. */
    async hammer(at: Node): Promise<void> {
      const { x, y, w, h } = at.worldRect()
      for (let i = 0; i < 5; i++) {
        game.press(x + w / 2, y + h / 2)
        game.lift()
        await game.run(0.03)
      }
    },
  }
}
