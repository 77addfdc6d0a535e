import type { Behavior } from '#app/telemetry/Behavior'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { single } from '#game/singles'
import { Busy } from './Busy'

/**
 * Shares a picture with friends. True when the host says so or, where it says nothing, when the player was away long
 * enough. Title and text have the ids `words` and `words` + "_text".
 *
 *   await share('share_warpath', gb.Database.share.getImageURL('rank_warpath'))
 */
export function share(words: string, imageUrl: string, branch: Behavior | '' = ''): Promise<boolean> {
  const [title, text] = [words, `${words}_text`].map(id => kv.localization.getText(id)) as [string, string]
  return new Promise(callback => gb.LaunchHelper.doShare({ title, text, imageUrl, callback }, branch))
}

class Claims extends Busy {}

/**
 * Shares first, then sends the command that claims the reward for it. Null when the player didn't share or the service
 * refused. A second share that ends while the first is being rewarded claims nothing.
 *
 *   const answer = await shareFor('share_new_pet', picture, Behavior.NEW_PET, () => gb.Protocol.getSharePetRewards(id))
 */
export async function shareFor<T>(
  words: string,
  imageUrl: string,
  branch: Behavior | '',
  claim: () => Promise<T | null>,
): Promise<T | null> {
  if (!(await share(words, imageUrl, branch))) return null
  return (await single(Claims).run(claim)) ?? null
}
