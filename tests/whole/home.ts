import { type Node, scene } from '#engine'
import { kv } from '#framework/kv'
import type { TabIndex } from '#game/constants'
import type { Home } from '#home/shell/Home'
import { playGame } from './start'

type Setting = Parameters<typeof playGame>[0]

/** The whole game at home, played by touches. */
export async function playHome(setting?: Setting) {
  const game = await playGame(setting)
  const at = (path: string): Node => {
    const node = home().node.find(path)
    if (!node) throw new Error(`home has no ${path}`)
    return node
  }
  return {
    ...game,
    get starts() {
      return game.starts
    },
    get home(): Home {
      return home()
    },
    at,
    /** A tap on a part of home, and what comes of it within a second. */
    async touch(part: string | Node, seconds = 1): Promise<void> {
      game.tap(typeof part === 'string' ? at(part) : part)
      await game.run(seconds)
    },
    tab: (tab: TabIndex): Node => home().bottomTab.fgLayouter!.getItemNode(tab)!,
    /** Names of the pages that show. */
    pages: (): string[] => at('Middle').children.flatMap(page => (page.active ? page.name : [])),
    /** What lies over home. */
    popups: (): string[] => scene.find('Canvas/Popup')!.children.flatMap(popup => (popup.active ? popup.name : [])),
    CHALLENGE: 'Middle/PageChallenge/Challenge/Button',
  }
}
const home = () => kv.custom.home!
