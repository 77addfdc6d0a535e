import { Component, register } from '../component.ts'

export class Toggle extends Component {
  on = false
  setQuietly(on: boolean): void {
    this.on = on
  }
}
register({ Toggle })
