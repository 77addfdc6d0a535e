import { Component, Label, register } from '#engine'
import { AvatarCell } from '#game/parts/AvatarCell'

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
export class ArenaSettlePlayer extends Component {
  show({ name, avatar, avatarFrame, score, scoreChanged }: SettledPlayer): this {
    this.label('Name').text = name
    this.label('Score').text = `${score}`
    const changed = this.label('Changed')
    changed.text = `(${scoreChanged > 0 ? '+' : ''}${scoreChanged})`
    changed.color = scoreChanged < 0 ? FALLEN : RISEN
    const cell = this.node.find('Avatar')!.first(AvatarCell)!
    void cell.setAvatar(avatar)
    void cell.setFrame(avatarFrame)
    return this
  }
  private label(name: string): Label {
    return this.node.find(name)!.get(Label)!
  }
}
register({ ArenaSettlePlayer })
