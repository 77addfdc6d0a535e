import { fight } from '#fight/runtime/current'
import { attempt } from '#fight/setup/views'
import { kv } from '#framework/kv'

/** The fight stands still under a popup, which lets it go on. One that can't be shown holds nobody up. */
export async function openOver(name: string, ...given: unknown[]): Promise<void> {
  const { scope } = fight
  fight.pause()
  const view = await attempt(kv.ui.show(kv.ui.popup, `Fight/UI/Views/${name}`, name, ...given))
  if (!view && !scope.over) fight.resume()
}
