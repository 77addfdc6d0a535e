import { Component, Label, register } from '#engine'

/** A badge with the number of things to look at; without any it hides. */
export class RedPoint extends Component {
  setNumber(count?: number | null): void {
    const { node } = this
    node.active = !!count && count > 0
    if (node.active) node.find('Label')!.get(Label)!.text = String(count)
  }
}
register({ RedPoint })
