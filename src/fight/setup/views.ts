import { failed } from '#engine'
import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import type { FightLogic } from './FightLogic'

/** Null when it fails, and the error is reported: a fight waits for no view that can't be shown. */
export async function attempt<T>(opening: Promise<T>): Promise<T | null> {
  try {
    return await opening
  } catch (error) {
    failed(error)
    return null
  }
}

/** Opens a view over the fight, which closes with it. False when there is nothing to see. */
export async function openView(rules: FightLogic, name: string, ...given: unknown[]): Promise<boolean> {
  const { scope } = fight
  rules.openViews.add(name)
  const view = await attempt(kv.ui.show(kv.ui.view, `Fight/UI/Views/${name}`, name, ...given))
  const isShown = view !== null && !scope.over
  if (!isShown) kv.ui.kill(kv.ui.view, name)
  return isShown
}

export function closeViews(rules: FightLogic): void {
  for (const name of rules.openViews) kv.ui.kill(kv.ui.view, name)
  rules.openViews.clear()
}

/**
 * What the player answers: a view gets the offer and a callback. `none` is the answer when there is no view, or nothing
 * to offer; null asks all the same. The answer comes once, and never after the fight.
 */
export function ask<Answer extends unknown[]>(
  rules: FightLogic,
  name: string,
  offer: string | string[] | null | undefined,
  none: Answer,
): Promise<Answer> {
  const { scope } = fight
  return new Promise(resolve => {
    const answer = (...chosen: Answer) => {
      if (!scope.over) resolve(chosen)
    }
    if (offer !== null && !offer?.length) answer(...none)
    else void openView(rules, name, offer ?? [], answer).then(isShown => isShown || answer(...none))
  })
}
