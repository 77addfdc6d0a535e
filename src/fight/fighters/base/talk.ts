import type { Vec3 } from '#engine'
import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import type { UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'

/** What somebody says: a text of the tables, a speaker's model, and on which side he stands. */
export interface Line {
  text: string
  names?: string[]
  model: string
  side: 0 | 1
}

type Next = () => void

export const hideGuide = (): void => void gb.NewbieHelper.hideNewbie()

const HOLE = { width: 450, height: 450 }
const LOW = -160 // of the speech box

/**
 * The fight stands still while heroes talk, about a place of the field if there is one; each tap goes on. They say it
 * once in a player's life. When nothing can be shown, the fight just goes on.
 */
export async function talk(lines: Line[], topic: UnlockSystemType, at: Vec3 | null, done?: Next): Promise<void> {
  const { scope } = fight
  let said = 0
  const end = (wasShown: boolean) => {
    said = lines.length
    hideGuide()
    fight.resume()
    if (wasShown) void gb.MiscHelper.markUnlockSysPoped(topic)
    done?.()
  }
  const next = (from: number) => () => {
    if (scope.over) hideGuide()
    if (scope.over || said !== from) return // a second tap
    said++
    void gb.AudioHelper.playEffect('click')
    const line = lines[said]
    if (line) void gb.NewbieHelper.updateNewbieContent(textOf(line), line.model, line.side, next(said))
    else end(true)
  }

  fight.pause()
  const [first] = lines as [Line]
  const { afterNewbie, showNewbieAt3DPos, showNewbieText } = gb.NewbieHelper
  // a card that was being lifted takes every guide away
  afterNewbie(() => said < lines.length && !scope.over && end(true))
  const shown = at
    ? await showNewbieAt3DPos(at, HOLE, textOf(first), first.model, first.side, next(0), true, LOW)
    : await showNewbieText(textOf(first), next(0), first.model, first.side, false, LOW)
  if (!shown && said < lines.length && !scope.over) end(false)
}

const textOf = ({ text, names = [] }: Line) => kv.localization.getText(text, null, ...names)
