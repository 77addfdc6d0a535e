import { Component, Label, register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { AvatarCell } from './AvatarCell'

export interface Ranked {
  place: number // from 0; negative when the player isn't ranked
  nick: string
  score: string
  avatar?: string // an id or the address of the player's own picture
  frame?: string
}

const MEDALS = 3

/**
 * A row of a ranking. `RankRow` of the kit carries it.
 *
 *   node.get(RankRow)!.show({ place: i, nick, avatar, frame, score: kv.util.numberWithCommas(score) })
 */
export class RankRow extends Component {
  show({ place, nick, score, avatar = '', frame = '' }: Ranked): void {
    const part = (name: string) => this.node.find(name)!
    const write = (name: string, text: string) => {
      part(name).get(Label)!.text = text
    }
    const hasMedal = place >= 0 && place < MEDALS
    part('RankIcon').active = hasMedal
    part('Rank').active = place >= MEDALS
    part('Unranked').active = place < 0
    if (hasMedal) part('RankIcon/Medal').get(MultiStateNode)!.setState(place)
    write('RankIcon/Medal/Label', `${place + 1}`)
    write('Rank', `${place + 1}`)
    write('Name', nick)
    write('Score', score)
    const face = this.node.find('Avatar')?.first(AvatarCell)
    void face?.setAvatar(avatar)
    void face?.setFrame(frame)
  }
}
register({ RankRow })
