import { register } from '#engine'
import { fight } from '#fight/runtime/current'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'

/** Warns of a wave that comes all at once. */
export class AlarmView extends UIBase {
  startTime = 0 // s left

  override async show(): Promise<this> {
    this.node.active = true
    this.node.index = 0 // below the fight's bars, and a monster that is met for the first time
    this.startTime = 2
    void gb.AudioHelper.playEffect('fight_warn')
    return this
  }
  override async hide(): Promise<void> {
    this.node.active = false
    this.tellAfterHide()
  }
  override update(dt: number): void {
    this.startTime -= dt
    if (this.startTime <= 0 || fight.logic.isLogicPause()) void this.hide()
  }
}
register({ AlarmView })
