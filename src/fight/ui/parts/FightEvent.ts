import { type Node, register, stopTweens, tween } from '#engine'
import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'

const FALL = 0.3 // s
const HEIGHT = 500 // units

/** Somebody with an offer drops onto the field and waits for the heroes. */
export class FightEvent extends UIBase {
  private shadow!: Node
  private character!: Node

  override async init(): Promise<void> {
    this.setInited(true)
    this.shadow = this.findChild('Shadow')!
    this.character = this.findChild('Character')!
  }

  override async show(): Promise<void> {
    if (!this.hasInited()) void this.init()
    const { node, shadow, character } = this
    for (const each of [node, shadow, character]) stopTweens(each)
    node.active = true
    node.opacity = 255
    character.y = HEIGHT
    tween(character).to(FALL, { y: 0 }, 'quadIn').start()
    shadow.scale = 0
    tween(shadow).to(FALL, { scale: 1 }, 'quadIn').start()
    this.scheduleOnce(() => this.raiseDust(), 0.2)
    void gb.AudioHelper.playEffect('fight_npc')
  }
  private raiseDust(): void {
    const { parent, pos } = this.shadow
    fight.presentation.showCommonUIEffect('Fight/UI/Effect/DustAirDown', 'DustAirDown', { parent, position: pos })
  }

  override async hide(): Promise<void> {
    const { node } = this
    stopTweens(node)
    await tween(node).to(0.35, { opacity: 1 }).start().done
    kv.pool.put(node)
    this.tellAfterHide()
  }
}
register({ FightEvent })
