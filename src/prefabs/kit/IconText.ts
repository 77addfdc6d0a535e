import { Component, type Node, register } from '#engine'

/** Keeps an icon and the text right of it in the middle together, whatever the text, and within the room there is. */
export class IconText extends Component {
  icon: Node | null = null
  label: Node | null = null
  room = 0 // for both
  middle = 0

  override onEnable(): void {
    this.listen(this.label!, 'resize', () => this.place())
    this.place()
  }
  private place(): void {
    const icon = this.icon!
    const label = this.label!
    const gap = icon.w * 0.12
    label.scale = Math.min(1, (this.room - icon.w - gap) / Math.max(label.w, 1))
    const text = label.w * label.scale
    icon.x = this.middle - (text + gap) / 2
    label.x = this.middle + (icon.w + gap) / 2
  }
}
register({ IconText })
