import type { PassState } from '#shared/player'
import type { Call } from '../Call'
import { messages } from '../messages'
import { refuse } from '../Refusal'

/** State of a paid reward that players without the pass have for a video: every fifth level's. */
export const VIDEO = 1
const BY_VIDEO = 5

/** Medals raise the pass; each level reached opens its free reward, and the paid one once that track is bought. */
export function addMedals(call: Call, medals: number): void {
  const { tzjq: pass } = call.me
  if (!pass.entry) refuse(messages.locked)
  pass.medal += medals
  pass.total_medal += medals
  while (pass.medal >= neededMedals(call)) {
    pass.medal -= neededMedals(call)
    pass.level++
    const reached = pass.reward_states.find(({ lv }) => lv === pass.level)!
    if (!isAtTop(call)) reached.l = 2 // the last level has only the paid one
    if (pass.is_active) reached.h = 2
    else if (pass.level % BY_VIDEO === 0) reached.h = VIDEO
  }
  pass.final_cnt = isAtTop(call) ? 1 : 0
  if (isAtTop(call)) pass.medal = call.tables.row('tzjq_reward', pass.level)!.medal // a full bar
  countOpen(pass)
}

/** From this level to the next; no number is enough at the top. */
export function neededMedals({ me: { tzjq: pass }, tables }: Call): number {
  const top = tables.rows('tzjq_reward').at(-1)!.level
  return pass.level < top ? tables.row('tzjq_reward', pass.level)!.medal : Number.POSITIVE_INFINITY
}

const isAtTop = (call: Call): boolean => neededMedals(call) === Number.POSITIVE_INFINITY

/** The paid track of this season, with all that was reached so far. */
export function openPaidTrack({ me: { tzjq: pass } }: Call): void {
  pass.is_active = true
  for (const reward of pass.reward_states) if (reward.lv <= pass.level && reward.h <= VIDEO) reward.h = 2
  countOpen(pass)
}

export function countOpen(pass: PassState): void {
  pass.reward_red = pass.reward_states.reduce((sum, { h, l }) => sum + Number(h === 2) + Number(l === 2), 0)
}
