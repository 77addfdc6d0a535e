/*
 * Types a bounty fight: the `fight_id` that `sjsl_begin` may give goes back with `sjsl_settle`.
 */
import type { Command, Granted, Named, Nothing, Unfought } from './Command'

export interface BountyCommands {
  sjsl_begin: Command<Unfought, Named> // code 2: too soon after the last
  sjsl_ad_rand: Command<Nothing, Nothing>
  sjsl_settle: Command<Named & { progress: number }, Granted>
  sjsl_ad_get_multi: Command<Nothing, Granted>
}
