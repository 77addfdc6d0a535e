import { Component, register } from '../component.ts'
import { Changed, mark } from '../seam.ts'
import { settings } from './settings.ts'

/** Cuts off what lies outside its w × h, for the eye and for the finger. */
export class Mask extends Component {
  declare round: boolean
}
settings(Mask, { round: false }, mask => mark(mask.node, Changed.Look))
register({ Mask })
