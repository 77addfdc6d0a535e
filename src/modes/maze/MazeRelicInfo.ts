import { register } from '#engine'
import type { RelicCard } from '#fight/ui/relics/RelicCard'
import { PopupBase } from '#game/ui/PopupBase'

declare module '#game/ui/openPopup' {
  interface Popups {
    MazeRelicInfo: [relicId: string]
  }
}

/** One relic on its scroll, over the backpack. */
export class MazeRelicInfo extends PopupBase<string> {
  protected override coverSounds = false

  protected override draw(): void {
    this.getChildComponent<RelicCard>('Content/Relic', 'RelicCard').apply(this.args)
  }
}
register({ MazeRelicInfo })
