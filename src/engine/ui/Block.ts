import { Component, register } from '../component.ts'
import type { Touchable } from '../input.ts'

/** Takes every touch and does nothing, so that none reaches what lies below. */
export class Block extends Component implements Touchable {
  _takes(): boolean {
    return true
  }
}
register({ Block })
