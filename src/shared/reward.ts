/** What can be granted. `tili` and `rune` have no icon and never stand in a list that is shown. */
export type RewardKind =
  | 'gold'
  | 'diamond'
  | 'tili'
  | 'exp'
  | 'jingshi'
  | 'xinghun'
  | 'medal'
  | 'score'
  | 'warpath_coin'
  | 'hero'
  | 'hero_card'
  | 'item'
  | 'skill'
  | 'rune'
  | 'frame'
  | 'pet'

export interface RewardEntry {
  type: RewardKind
  id: string // "" for currencies
  cnt: number
  grade?: number // pets alone, as the next two
  sub_grade?: number
  level?: number
}

/** A box whose content is already rolled; the player opens one after the other. */
export interface RewardBox {
  id: string
  rewards: RewardEntry[]
}
