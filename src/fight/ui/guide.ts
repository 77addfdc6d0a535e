import type { Node } from '#engine'
import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { once } from '#game/ui/once'

export const hideGuide = (): void => void gb.NewbieHelper.hideNewbie()

/** The fight stands still until the player has tapped there. Where no guide can be shown, it just goes on. */
export async function pointAt(node: Node, textId: string, tag: string, tapped: () => void): Promise<void> {
  const { scope } = fight
  fight.pause()
  const goOn = once(() => void (scope.over || fight.resume()))
  gb.NewbieHelper.afterNewbie(goOn) // a finger that lay there already may take it away, too
  const text = kv.localization.getText(textId)
  if (!(await gb.NewbieHelper.showNewbieAtNode(node, text, '', tapped, false, tag))) goOn()
}
