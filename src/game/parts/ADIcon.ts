import { Component, register, Sprite } from '#engine'
import { gb } from '#game/gb'

const MISC = 'Textures/Home/Misc'

/** The film on buttons that open a video. While the player holds passes that skip it, it shows one of them. */
export class ADIcon extends Component {
  static override single = true

  customAdIcon = ''

  private hasPass = false
  private rawScale: number | null = null

  override update(): void {
    const hasPass = gb.memory.mgg > 0
    if (hasPass === this.hasPass) return
    this.hasPass = hasPass
    const { node } = this
    this.rawScale ??= node.scaleX
    node.get(Sprite)!.frame = hasPass ? `${MISC}/ignore_ad` : this.customAdIcon || `${MISC}/ad`
    node.scale = this.rawScale * (hasPass ? 0.9 : 1)
  }
}
register({ ADIcon })
