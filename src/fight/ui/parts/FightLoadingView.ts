import { Label, register, stopTweens, tween } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'

const FADE = 0.5 // s

/** Covers the field while the next level is made ready, and on the way home. */
export class FightLoadingView extends UIBase {
  progressValue = 0
  done = false

  override async show(withProgress = true): Promise<this> {
    const { node } = this
    stopTweens(node)
    node.opacity = 255
    node.active = true
    this.label.node.active = withProgress
    this.set()
    return this
  }
  private get label(): Label {
    return this.getChildComponent('Progress', Label)
  }

  set(): void {
    this.done = false
    this.setProgress(0)
  }
  setProgress(share: number): void {
    this.progressValue = share
    this.label.text = `${Math.round(100 * share)}%`
  }

  /** Resolves when the field is to be seen again. */
  async hideInTime(): Promise<void> {
    this.done = true
    stopTweens(this.node)
    tween(this.node)
      .to(FADE, { opacity: 1 })
      .call(() => void this.hide())
      .start()
    await kv.util.delay(FADE)
  }
  override async hide(): Promise<void> {
    stopTweens(this.node)
    this.node.active = false
    this.tellAfterHide()
  }
}
register({ FightLoadingView })
