import { type Node, Sprite } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'

const ALL = 0
const PICTURES = 'Textures/Home/Soul/'

/** Five buttons beside the library's title: all heroes, or those of one soul. */
export class SoulFilter {
  curSoul = ALL
  readonly souls = [ALL, 4, 3, 2, 1]
  private readonly list: Layouter

  /** `tapped` decides what becomes of a tap. */
  constructor(
    title: Node,
    private readonly tapped: (soul: number) => void,
  ) {
    this.list = title.find('Filter')!.get(Layouter)!
    this.list.init({ onRender: (node, i) => this.drawButton(node, i) })
    this.list.refresh(this.souls.length)
  }

  choose(soul: number): void {
    this.curSoul = soul
    this.list.renderAll()
  }
  leavesOut(heroId: string): boolean {
    return this.curSoul !== ALL && gb.Database.hero.getSoul(heroId) !== String(this.curSoul)
  }

  private drawButton(node: Node, index: number): void {
    const soul = this.souls[index]!
    const icon = soul === ALL ? 'soul_filter_all' : gb.Database.soul.getIcon(String(soul))
    void gb.UIHelper.setSpriteFrame(node.find('Icon')!.get(Sprite), PICTURES + icon)
    node.find('Selected')!.active = soul === this.curSoul
    onTap(node, () => this.tapped(soul))
  }
}
