import { Label, register } from '#engine'
import { FightArenaPlayer } from './FightArenaPlayer'

export interface SettledPlayer {
  name: string
  avatar: string
  avatarFrame: string
  score: number
  scoreChanged: number
  rank?: number // from 1
  rankChanged?: number
}

const RISEN = '#78E41E'
const FALLEN = '#E92541'

/** One of the two on the arena's result screen. */
export class ArenaSettlePlayer extends FightArenaPlayer {
  override show(player: SettledPlayer): void {
    super.show(player)
    const { scoreChanged: change } = player
    const label = this.node.find('Changed')!.get(Label)!
    label.text = `(${change > 0 ? '+' : ''}${change})`
    label.color = change < 0 ? FALLEN : RISEN
  }
}
register({ ArenaSettlePlayer })
