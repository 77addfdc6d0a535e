import { Component, register } from '#engine'
import { gb } from '#game/gb'

/** A hero who steps out of a box is a blue shade at first. The clip that lifts him up calls this. */
export class OpenBoxHero extends Component {
  beginBlue(): void {
    this.tint(true)
  }
  endBlue(): void {
    this.tint(false)
  }
  private tint(on: boolean): void {
    gb.MiscHelper.setModelBlue(this.node, on)
    gb.UIHelper.showPart(this.node, 'Shadow', !on)
  }
}
register({ OpenBoxHero })
