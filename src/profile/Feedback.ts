import { register } from '#engine'
import { PopupBase } from '#game/ui/PopupBase'

/** Where to tell what is wrong with the game. */
export class Feedback extends PopupBase {
  protected override draw(): void {}
}
register({ Feedback })
