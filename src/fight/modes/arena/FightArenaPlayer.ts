import { Component, Label, register } from '#engine'
import type { ArenaOpponentConfig } from '#fight/runtime/types'
import { AvatarCell } from '#game/parts/AvatarCell'

type Shown = Partial<Pick<ArenaOpponentConfig, 'name' | 'score' | 'avatar' | 'avatarFrame'>>

/** Who fights, above an arena fight. */
export class FightArenaPlayer extends Component {
  show({ name = '', score = 0, avatar = '', avatarFrame = '' }: Shown): void {
    this.node.find('Name')!.get(Label)!.text = name
    this.node.find('Score')!.get(Label)!.text = `${score}`
    const cell = this.node.find('Avatar')!.first(AvatarCell)!
    void cell.setAvatar(avatar)
    void cell.setFrame(avatarFrame)
  }
}
register({ FightArenaPlayer })
