/*
 * Types the monster book's commands; the book comes bare from `tujian_get_data`, under `tujian`
 * from `fight_bright_tujian`.
 */
import type { MonsterBook } from '../player'
import type { Command, Granted, Nothing } from './Command'

export interface BookCommands {
  fight_bright_tujian: Command<{ monster_id: string }, { tujian: MonsterBook }>
  tujian_get_data: Command<Nothing, MonsterBook>
  tujian_get_rewards: Command<{ id: string }, Granted>
}
