import { Component, register } from '#engine'
import { notYet } from '../notYet'

/** Stretches the node over its canvas, inside the safe area at the chosen edges. */
export class FitResolutionNode extends Component {
  static override order = 1001
  static override single = true

  leftSafe = false
  topSafe = false
  rightSafe = false
  bottomSafe = false

  refresh(_force = false): void {
    notYet()
  }
}
register({ FitResolutionNode })
