import { PopupBase } from '#game/ui/PopupBase'

/** A popup that shows what the service tells. Without an answer it closes again. */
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
