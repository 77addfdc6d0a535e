import { gb } from '#game/gb'
import * as row from '../cards/row'
import { FightViewBase } from './FightViewBase'

/** Over fights whose heroes all stand there from the start: their cards tell how they are, and can't be dragged. */
export class FormedFightView extends FightViewBase {
  override initActions(): void {
    row.deal(this, row.cardsOf(gb.memory.getFightHeroes()))
  }

  override onDragBegin(): void {}
  override onDrag(): void {}
  override updateDrag(): void {}
  override onDragEnd(): void {}
  override onDragCancel(): void {}
  override clearDrag(): void {}
  override hideDragging(): void {}
}
