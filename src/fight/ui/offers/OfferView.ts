import type { AdReason } from '#app/telemetry/AdReason'
import type { Behavior } from '#app/telemetry/Behavior'
import type { Node } from '#engine'
import { latest } from '#framework/core/Latest'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { Busy, letSee } from '#game/ui/Busy'
import { once } from '#game/ui/once'
import { onTap } from '#game/ui/onTap'
import { countVideo } from './countVideo'

type Choice<Answer> = () => Answer | null | Promise<Answer | null>

/** What a video is watched for, and under which names that is counted. */
export interface VideoTerms {
  reason: AdReason
  branch: Behavior
  counted: string
}

/**
 * Something that the fight offers and waits for. However a showing ends, the fight hears of it exactly once: what was
 * chosen, or `declined` when something else takes the view away.
 */
export abstract class OfferView<Answer extends unknown[]> extends UIBase {
  canSelect = false // the cards have come to rest

  protected abstract readonly declined: Answer
  private tell: (...answer: Answer) => void = once()
  protected choices = new Busy()
  /** Taken before a wait, it tells afterwards whether that showing still goes on. */
  protected isShowing = (): boolean => false

  protected begin(callback: (...answer: Answer) => void, selectableAfter = 0): void {
    this.unschedule()
    this.tell(...this.declined) // an earlier showing that was cut short
    this.tell = once(callback)
    this.choices = new Busy()
    this.isShowing = latest(this)
    this.lock(selectableAfter)
  }
  /** Takes no choice for so long. */
  protected lock(seconds: number): void {
    this.canSelect = !seconds
    if (seconds) this.scheduleOnce(() => void (this.canSelect = true), seconds)
  }

  /** One choice at a time, videos included. One that gives an answer ends the showing. */
  protected async choose(choice: Choice<Answer>, atOnce = this.canSelect): Promise<void> {
    if (!atOnce) return
    const { isShowing } = this
    await this.choices.run(async () => {
      const answer = await choice()
      if (answer && isShowing()) this.end(...answer)
    })
  }
  protected onChoice(node: Node | null, choice: Choice<Answer>, silent = true): void {
    onTap(node, () => void this.choose(choice), { silent })
  }
  /** A button that ends the showing, also while an answer is late. */
  protected onExit(node: Node, choice: Choice<Answer>, silent = true): void {
    onTap(node, () => void this.choose(choice, true), { silent })
  }
  /** Within a choice: when the line keeps the answer away, the player can only leave by `exit`. It counts all the same. */
  protected async waitFor<T>(answer: Promise<T>, exit: Node): Promise<T> {
    const { isShowing } = this
    const { active } = exit
    const reply = await this.choices.waitFor(answer, () => {
      if (!isShowing()) return
      this.canSelect = false
      exit.active = true
    })
    if (isShowing()) {
      this.canSelect = true
      exit.active = active
    }
    return reply
  }

  /** True when the player has seen it to its end, and the offer still stands. */
  protected async watch({ reason, branch, counted }: VideoTerms): Promise<boolean> {
    const { isShowing } = this
    if (!(await gb.SDKHelper.playVideoAd(reason, branch))) return false
    await countVideo(counted)
    letSee()
    return isShowing()
  }

  protected end(...answer: Answer): void {
    this.leave()(...answer)
  }
  /** Closes it. The answer is what tells the fight. */
  protected leave(): (...answer: Answer) => void {
    const { tell } = this
    this.tell = once()
    void this.hide()
    return tell
  }

  override async hide(): Promise<void> {
    latest(this)
    this.unschedule()
    this.node.active = false
    this.tellAfterHide()
    this.tell(...this.declined)
  }
  override onDestroy(): void {
    this.tell(...this.declined)
  }
}
