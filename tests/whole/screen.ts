import { vi } from 'vitest'
import { scene } from '#engine'
import type { FightActionGrid } from '#fight/ui/cards/FightActionGrid'
import type { FightView } from '#fight/ui/view/FightView'
import { kv } from '#framework/kv'
import { playChapters } from './chapter'

const VIEW = 'Canvas/View/FightView'
/** Fights go on without the others: offers are declined, and nobody is revived. */
const shown = [
  'FightView',
  'FightLoadingView',
  'AlarmView',
  'PauseView',
  'RelicDetailView',
  'SpeedUpView',
  'SettleView',
]

/** The whole game with the real screen over its fights, played by touches. */
export async function playScreen(setting?: Parameters<typeof playChapters>[0]) {
  const game = await playChapters(setting)
  vi.mocked(kv.ui.show).mockRestore()
  const { show } = kv.ui
  vi.spyOn(kv.ui, 'show').mockImplementation(async (parent: any, path: any, name: any, ...args: any[]) => {
    const isLeftOut = path.startsWith('Fight/UI/') && !shown.includes(name)
    return isLeftOut ? null : show.call(kv.ui, parent, path, name, ...args)
  })
  return {
    ...game,
    get view(): FightView {
      return scene.find(VIEW)!.get<FightView>('FightView')!
    },
    /** By the hero's id, or that of the lord's skill. */
    card(id: string): FightActionGrid {
      return this.view.grids.find(({ data }) => data.id === id)!
    },
  }
}
