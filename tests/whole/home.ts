import { type Node, scene, screen } from '#engine'
import { kv } from '#framework/kv'
import { type TabIndex, UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import { EventHub } from '#home/events/EventHub'
import type { Home } from '#home/shell/Home'
import type { Player } from '../../service/Player'
import { type Mood, nextTouch } from './home.finger'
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
    /** The player has always been like this: nothing that is new with it is announced. */
    async alter(change: (player: Player) => unknown): Promise<void> {
      const player = (await game.service.players.find(gb.memory.playerId))!
      player.info.misc.unlock_sys = Array.from({ length: UnlockSystemType.PET_SHOP_TAB }, (_, i) => i + 1)
      change(player)
      await game.service.players.store(player)
      gb.memory.refresh(await gb.Protocol.getMyInfo(), true)
      EventHub.instance.onLogined()
      gb.memory.refresh({})
    },
    tab: (tab: TabIndex): Node => home().bottomTab.fgLayouter!.getItemNode(tab)!,
    /** Plays on as a person would, until it is so. Gives what was touched. */
    async play(until: () => unknown, mood: Mood = {}, seconds = 600): Promise<string[]> {
      const touched: string[] = []
      for (let left = seconds; !until(); left -= 0.5) {
        if (left <= 0)
          throw new Error(
            `still not so: ${until}; the last touches were ${touched.slice(-5)}, open is ${kv.ui.getShowingByAny()}`,
          )
        const touch = nextTouch(mood)
        if (touch) touched.push(touch.what)
        if (touch?.to) await game.drag(place(touch.from), place(touch.to), 0.2)
        else if (touch) game.tap(place(touch.from))
        await game.run(0.5)
      }
      return touched
    },
    /** Names of the pages that show. */
    pages: (): string[] => at('Middle').children.flatMap(page => (page.active ? page.name : [])),
    /** What lies over home. */
    popups: (): string[] => scene.find('Canvas/Popup')!.children.flatMap(popup => (popup.active ? popup.name : [])),
    CHALLENGE: 'Middle/PageChallenge/Challenge/Button',
  }
}
const home = () => kv.custom.home!

/** From pixels of the page to the units that touches are felt in. */
export function place([x, y]: [number, number]) {
  const scale = screen.w / screen.hostW
  return { x: x * scale, y: screen.h - y * scale }
}
