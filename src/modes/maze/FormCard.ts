import { ProgressBar, register } from '#engine'
import { FormationCard, type FormationCardArgs, ShowType } from '#game/formation/FormationCard'
import { gb } from '#game/gb'
import { fullLife } from './fullLife'
import { MazeLogic } from './MazeLogic'

interface FormCardArgs extends FormationCardArgs {
  hpp: number // share of his life
  mpp: number // energy
}

const LEVEL = { low: -62, aboveBars: -28 } // y

/** A hero of the maze with the life and energy that he has left. */
export class FormCard extends FormationCard<FormCardArgs> {
  private get isDead(): boolean {
    return this.args.hpp <= 0
  }
  /** Who has fallen must be revived before he can be chosen. */
  protected override answersTaps(): boolean {
    return super.answersTaps() && !(this.args.type === ShowType.LIB && this.isDead)
  }

  protected override drawHero(): void {
    super.drawHero()
    const { id, selected, hpp, mpp } = this.args
    this.part('Content/Dead').active = this.isDead
    this.part('Content/Bars').active = !selected
    this.part('Content/Level').y = selected ? LEVEL.low : LEVEL.aboveBars
    this.write('Content/Bars/Life/Label', gb.MiscHelper.formatNumberSize(Math.ceil(fullLife(id) * Math.max(0, hpp))))
    this.bar('Life').value = hpp
    this.bar('Energy').value = mpp / (MazeLogic.instance.getMaxEnergy() || Number.POSITIVE_INFINITY)
  }
  private bar(name: string): ProgressBar {
    return this.getChildComponent(`Content/Bars/${name}`, ProgressBar)
  }
}
register({ FormCard })
