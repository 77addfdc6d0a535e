import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { PopupBase } from './PopupBase'

/**
 * A popup that shows what the service tells. Without an answer it closes again.
 *
 *   export class Achievement extends AskingPopup<{ list: Entry[] }> {
 *     protected override ask() { return gb.Protocol.getAchieveData() }
 *     protected override fill({ list }) { … }
 *     async claim(id: string) { const answer = await this.claimed(gb.Protocol.getAchieveReward(id)) … }
 *   }
 */
export abstract class AskingPopup<Answer> extends PopupBase {
  private isOutdated = false

  protected abstract ask(): Promise<Answer | null>
  protected abstract fill(answer: Answer): void

  protected get isOpen(): boolean {
    return this.isValid && !this.dying
  }

  override onEnable(): void {
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.catchUp, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  protected override async draw(): Promise<void> {
    const answer = await this.ask()
    if (!this.isOpen) return
    if (answer) this.fill(answer)
    else await this.hide(false)
  }

  /**
   * For what changes the things shown. The answer may be lost with its connection, but not what was done: when the
   * player's records are back, the popup asks again. Else he would watch a video for what he has already.
   */
  protected async claimed<T>(claim: Promise<T | null>): Promise<T | null> {
    const answer = await claim
    this.isOutdated = !answer
    return answer
  }
  private catchUp(): void {
    if (!this.isOutdated || !this.isOpen) return
    this.isOutdated = false
    void this.draw()
  }
}
