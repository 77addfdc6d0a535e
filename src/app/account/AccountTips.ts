import { register, stopTweens, tween } from '#engine'
import { AccountView } from './AccountView'

const FADE = 0.35 // seconds

/** A short message to someone who isn't in the game yet. A newer one takes its place. */
export class AccountTips extends AccountView {
  override async show(message: string, seconds = 0): Promise<this> {
    this.write('Tips/Label', message)
    const tips = this.part('Tips')
    stopTweens(tips)
    tips.opacity = 255
    tween(tips)
      .wait(seconds > 0 ? seconds : 1)
      .to(FADE, { opacity: 1 })
      .call(() => this.kill())
      .start()
    return this
  }
}
register({ AccountTips })
