import type { Command, Info, Nothing } from '#shared/commands/Command'

/** Commands that no screen sends yet. The local service refuses them like unknown ones. */
export interface Unanswered {
  junshi_unset_skill: Command<Nothing, Info>
  hd_del_exchange_red: Command<Nothing, Info>
  up_subscribe: Command<{ tmpl_ids: string[] }, Info>
  jfdh_exchange: Command<{ id: string }, Info>
  jfdh_refresh: Command<Nothing, Info>
  arena_get_look_rank: Command<Nothing, unknown>
}
