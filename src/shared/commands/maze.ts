/*
 * Types the maze: its map, its units and the commands that move through it. Answers carry the maze
 * under `mgtx`, often beside the cells that changed; `maze_get_detail` and `maze_set_form_hero`
 * give it bare, and `maze_refresh_relic` gives none. After a fight `maze_end_fight` sends the
 * units as `MazeUnitSync` and gets back lists of the dead.
 */
import type { RewardEntry } from '../reward'
import type { Boxes, Command, Granted, GrantedBoxes, Info, Nothing } from './Command'

export interface MazeMonster {
  uid: string
  id: string
  hpp: number
  mpp: number
  r: number
  rot: number
  summon?: boolean
  /**
   * `z` may be missing here, while a `pos` in `MazeUnitSync` has all three numbers.
   */
  pos?: [x: number, y: number, z?: number] // on the map, where a fight has left it
}

/** A hero or monster as a fight has left it. */
export interface MazeUnitSync {
  uid: string
  id: string
  type: number // 0 hero, 1 monster, 2 elite, 3 boss
  row: number
  col: number
  hpp: number
  mpp: number
  ratio: number
  summon: boolean // born in a fight
  soulStatus: Record<string, unknown>
  pos?: [x: number, y: number, z: number] // of a monster that lives, as the next
  rot?: number
}

export interface MazeCell {
  s: 0 | 1 | 2 // open, in use, done
  c: number // 0 empty, 1 monster, 2 elite, 3 boss, 4 energy, 5 relic, 6 key, 7 shop, 8 ruins, 9 spring
  h?: boolean
  g?: boolean
  ch?: boolean
  /**
   * Optional, so test for it before looping over the monsters.
   */
  m?: MazeMonster[]
}

export interface MazeDetail {
  level: number
  avg_hero_lv: number
  tile: string
  pos: [number, number]
  map: MazeCell[][]
  relics: { id: string; owner?: string }[]
  session: string
  key: number
  box: { rewards: RewardEntry[]; open: number[]; final: number }
  max_energy: number
  jingli: number
  jl_up_t: number
  jl_full: boolean
  buy_jingli: number
  left_revive: number
  hero_states: { id: string; uid: string; hpp: number; mpp: number; soulStatus: Record<string, unknown> }[]
  form: string[]
  lib: string[]
  pet_status: Record<string, Record<string, unknown>>
}

export interface Maze {
  mgtx: MazeDetail
}

interface At {
  row: number
  col: number
}

/**
 * A tuple, so the order counts: row before column, as in `move_to` nothing names the numbers.
 */
type Change = [row: number, col: number, kind: number]

interface Moved {
  changes: Change[]
  /**
   * Missing when the reply names no place to move to; `changes` is there even then.
   */
  move_to?: [number, number]
}

export interface MazeGoods {
  id: string
  reward: RewardEntry
  buy: boolean
}

export interface MazeCommands {
  maze_get_detail: Command<Nothing, MazeDetail>
  maze_set_form_hero: Command<{ id: string; index: number }, MazeDetail>
  /**
   * `Partial` makes `changes` optional as well, unlike in `maze_select_cell`: a click may answer
   * without it.
   */
  maze_click_cell: Command<At, Maze & Info & Partial<Moved> & { action: number; type?: number; args?: unknown }>
  maze_select_cell: Command<At, Maze & Info & Moved & { type: number; args?: unknown }>
  maze_use_spring: Command<At, Maze & Info & Moved & { heal_list: { id: string; add_hpp: number }[] }>
  /**
   * `use_res` is a single object, where `maze_use_spring` answers with a list.
   */
  maze_use_soul_ruins: Command<
    At,
    Maze &
      Info &
      Moved & { use_res: { id: string; is_revive: boolean; to_hpp: number; to_mpp: number; add_hpp: number } }
  >
  /**
   * The ask has only an index, so the answer says which relic it was.
   */
  maze_select_relic: Command<
    At & { index: number },
    Maze & Info & Moved & { relic_info: { id: string; owner?: string } }
  >
  maze_refresh_relic: Command<At, { relics: string[] }>
  maze_drop_shop: Command<At, Maze & Info & Moved>
  /**
   * `items` comes with the reply, so the goods and their `buy` marks can be renewed from it.
   */
  maze_buy_item: Command<At & { index: number }, Maze & GrantedBoxes & { items: MazeGoods[] }>
  /**
   * `pet_status` takes its type from `MazeDetail`, so a change there changes what is sent here.
   */
  maze_end_fight: Command<
    At & { win: boolean; payload: string; sync_datas: MazeUnitSync[]; pet_status: MazeDetail['pet_status'] },
    Maze & Granted & Moved & { new_dead_heroes: string[]; dead_monsters: string[] }
  >
  maze_next_level: Command<Nothing, Maze & Info>
  maze_do_revive: Command<{ is_ad: boolean }, Maze & Info>
  maze_buy_jingli: Command<{ is_ad: boolean }, Maze & Info & { add_cnt: number }>
  /**
   * `reward` is one entry, not the list that `Granted` has.
   */
  maze_open_box: Command<{ index: number }, Maze & Info & Boxes & { reward: RewardEntry }>
  maze_ad_get_box_key: Command<Nothing, Maze & Info>
  maze_reset_box: Command<Nothing, Maze & Info>
}
