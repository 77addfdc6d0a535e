import { register } from '#engine'
import { gb } from '#game/gb'
import { PopupBase } from '#game/ui/PopupBase'

declare module '#game/ui/openPopup' {
  interface Popups {
    BoxExplain: []
  }
}

const BOX = '3' // that the numbers are about
const GRADES = [3, 2, 1, 0] // from row to row

/** Which hero cards the boxes hold for sure. */
export class BoxExplain extends PopupBase {
  protected override draw(): void {
    for (const [row, grade] of GRADES.entries()) this.write(`Content/Row${row}/Cond`, ...this.rateOf(grade))
  }

  /** So many boxes, and the cards in them. */
  private rateOf(grade: number): [boxes: number, cards: number] {
    if (grade < 1) return [1, 1]
    const rate = gb.Database.box_reward.getRow(BOX)?.hero_rate.find(([, , of]) => of === grade)
    return rate ? [rate[0], rate[1]] : [20, 1]
  }
}
register({ BoxExplain })
