import { Animation, Component, register } from '#engine'

/** Holds all figures below it in one moment of a clip. */
export class Moment extends Component {
  clip = ''
  share = 0 // of the clip's length
  time = -1 // seconds, instead

  override start(): void {
    for (const animation of this.node.all(Animation)) {
      if (!animation.play(this.clip || undefined)) continue
      const state = animation.state(this.clip || undefined)!
      state.speed = 0
      state.time = this.time < 0 ? state.length * this.share : this.time
    }
  }
}
register({ Moment })
