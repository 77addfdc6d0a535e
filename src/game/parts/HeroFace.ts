import { Component, register, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { gb } from '#game/gb'

const LOCKED = '#8c8c8c'

/**
 * A hero's portrait on a ground of his grade's colour. `HeroCard` of the kit carries it.
 *
 *   this.getChildComponent('Hero', HeroFace).show(id, skin)
 */
export class HeroFace extends Component {
  private get head(): Sprite {
    return this.node.find('Head')!.get(Sprite)!
  }

  /** Grey when the player doesn't own him. */
  show(id: string, skin = 0, isOwned = true): void {
    const { head, node } = this
    const { hero } = gb.Database
    for (const name of ['Bg', 'Shadow']) node.find(name)!.get(MultiStateNode)!.setState(hero.getGrade(id))
    head.grey = !isOwned
    head.color = isOwned ? '#ffffff' : LOCKED
    void gb.UIHelper.setSpriteFrame(head, `Textures/Home/Hero/${hero.getAvatar(id, skin)}`)
  }

  /** Removes the portrait, so that a card that is used again never shows its last hero. */
  clear(): void {
    gb.UIHelper.clearSprite(this.head)
  }
}
register({ HeroFace })
