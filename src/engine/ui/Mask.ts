import { Component, register } from '../component.ts'

/** Cuts off what lies outside its w × h. */
export class Mask extends Component {
  round = false
}
register({ Mask })
