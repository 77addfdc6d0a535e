import { Animation, type Node, register, stopTweens, tween } from '#engine'
import { UIBase } from '#framework/ui/UIBase'

/** A star of a hero in this fight. */
export class FightActionGridStar extends UIBase {
  private icon: Node | null = null
  private lit: Node | null = null

  apply(): void {
    this.icon ??= this.findChild('Icon')
    this.lit ??= this.findChild('Icon/Lit')
    stopTweens(this.icon!)
    this.icon!.scale = 1
    this.lit!.active = false
  }

  /** It has just been won; `order` of those won at once. */
  highlight(order: number): void {
    const icon = this.icon!
    const lit = this.lit!
    stopTweens(icon)
    lit.active = true
    icon.scale = 0
    tween(icon)
      .wait(0.2 * order)
      .to(0.1, { scale: 2.5 })
      .call(() => icon.get(Animation)?.play())
      .wait(0.5)
      .to(0.3, { scale: 1 }, 'backIn')
      .call(() => {
        lit.active = false
      })
      .start()
  }
}
register({ FightActionGridStar })
