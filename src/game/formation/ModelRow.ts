import type { Node } from '#engine'
import type { Layouter } from '#framework/lists/Layouter'
import { gb } from '#game/gb'
import { ModelSlot } from '#game/ui/ModelSlot'

const SCALE = 120 // units a metre
const DEPTH = -600
const TILT = 10 // degrees, as the next
const YAWS = [26, 14, -14, -26] // they look towards the middle

/** The heroes of a formation, standing on their stage. `Models` of the kit lays it out. */
export class ModelRow {
  constructor(
    private readonly list: Layouter,
    private readonly heroAt: (place: number) => string | undefined,
    /** Whether he stands back. */
    private readonly isFiltered: (heroId: string) => boolean = () => false,
  ) {
    list.init({
      onRender: (slot, i) => void this.draw(slot, i),
      onRecycle: slot => this.holder(slot).clear(),
    })
  }

  private holder(slot: Node): ModelSlot {
    return slot.find('Model')!.get(ModelSlot)!
  }

  /** All four, or none while something else needs the room. */
  show(on: boolean): void {
    const count = on ? YAWS.length : 0
    if (count === this.list.getItemAmount()) this.redraw()
    else this.list.refresh(count)
  }
  /** Who stands there already isn't loaded anew. */
  redraw(index?: number): void {
    if (index === undefined) this.list.renderAll()
    else this.list.renderByIndex(index)
  }

  private async draw(slot: Node, index: number): Promise<void> {
    const hero = gb.memory.findHeroInfo(this.heroAt(index) ?? '')
    const holder = this.holder(slot)
    slot.find('Shadow')!.active = !!hero
    if (!hero) {
      holder.clear()
      return
    }
    const model = await holder.show({
      modelId: gb.Database.hero.getModel(hero.id, hero.skin),
      scale: SCALE,
      z: DEPTH,
      name: hero.id,
      eulerAngles: { x: TILT, y: YAWS[index]!, z: 0 },
    })
    if (model) this.dim(slot)
  }

  private dim(slot: Node): void {
    const { model } = this.holder(slot)
    const isFiltered = !!model && this.isFiltered(model.name)
    slot.opacity = isFiltered ? 128 : 255
    if (model) gb.MiscHelper.setModelFiltered(model, isFiltered)
  }
}
