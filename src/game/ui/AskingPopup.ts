import { PopupBase } from './PopupBase'

/**
 * A popup that shows what the service tells. Without an answer it closes again.
 *
 *   export class Achievement extends AskingPopup<{ list: Entry[] }> {
 *     protected override ask() { return gb.Protocol.getAchieveData() }
 *     protected override fill({ list }) { … }
 *   }
 */
export abstract class AskingPopup<Answer> extends PopupBase {
  protected abstract ask(): Promise<Answer | null>
  protected abstract fill(answer: Answer): void

  protected get isOpen(): boolean {
    return this.isValid && !this.dying
  }

  protected override async draw(): Promise<void> {
    const answer = await this.ask()
    if (!this.isOpen) return
    if (answer) this.fill(answer)
    else await this.hide(false)
  }
}
