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
export const LOW = -160 // of the speech box

/**
 * Says lines one after another; each tap goes on. `end` runs once, also when nothing can be shown or something else takes
 * the guide away, but not after the fight.
 */
export async function converse(
  lines: Line[],
  open: (text: string, next: Next) => Promise<unknown>,
  end: (wasShown: boolean) => void,
): Promise<void> {
  const { scope } = fight
  let said = 0
  const close = (wasShown: boolean) => {
    said = lines.length
    hideGuide()
    end(wasShown)
  }
  const next = (from: number) => () => {
    if (scope.over) hideGuide()
    if (scope.over || said !== from) return // a second tap
    said++
    void gb.AudioHelper.playEffect('click')
    const line = lines[said]
    if (line) void gb.NewbieHelper.updateNewbieContent(textOf(line), line.model, line.side, next(said))
    else close(true)
  }
  // a card that was being lifted takes every guide away
  gb.NewbieHelper.afterNewbie(() => said < lines.length && !scope.over && close(true))
  const shown = await open(textOf(lines[0]!), next(0))
  if (!shown && said < lines.length && !scope.over) close(false)
}

/**
 * The fight stands still while heroes talk, about a place of the field if there is one. They say it once in a player's
 * life. When nothing can be shown, the fight just goes on.
 */
export function talk(lines: Line[], topic: UnlockSystemType, at: Vec3 | null, done?: Next): Promise<void> {
  const { model, side } = lines[0]!
  const { showNewbieAt3DPos, showNewbieText } = gb.NewbieHelper
  const open = (text: string, next: Next) =>
    at
      ? showNewbieAt3DPos(at, HOLE, text, model, side, next, true, LOW)
      : showNewbieText(text, next, model, side, false, LOW)
  fight.pause()
  return converse(lines, open, wasShown => {
    fight.resume()
    if (wasShown) void gb.MiscHelper.markUnlockSysPoped(topic)
    done?.()
  })
}

const textOf = ({ text, names = [] }: Line) => kv.localization.getText(text, null, ...names)
