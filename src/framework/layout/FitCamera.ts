import { Camera, Component, register } from '#engine'
import { notYet } from '../notYet'

/** Shows more height on taller screens, so that the design's width stays in view. */
export class FitCamera extends Component {
  static override needs = [Camera]

  defaultOrthoHeight = 50

  fit(): void {
    notYet()
  }
}
register({ FitCamera })
