import type { Node } from '#engine'
import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'

/** The finger that shows beginners what to tap. */
interface Guide {
  showNewbieAtNode(
    node: Node,
    text: string,
    model: string,
    done: () => void,
    circle?: boolean,
    tag?: string,
  ): Promise<unknown>
  hideNewbie(): Promise<unknown>
}
const guide = () => gb.NewbieHelper as unknown as Partial<Guide>

export const hideGuide = (): void => void guide().hideNewbie?.()

/** The fight stands still until the player has tapped there. Where no guide can be shown, it just goes on. */
export async function pointAt(node: Node, textId: string, tag: string, tapped: () => void): Promise<void> {
  const { scope } = fight
  fight.pause()
  const shown = await guide().showNewbieAtNode?.(node, kv.localization.getText(textId), '', tapped, false, tag)
  if (!shown && !scope.over) fight.resume()
}
