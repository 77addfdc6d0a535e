import { Component, Label, register } from '#engine'

/** A badge with the number of things to look at; without any it hides. */
export class RedPoint extends Component {
  setNumber(count?: number | null): void {
    const { node } = this
    node.active = !!count && count > 0
    if (!node.active) return
    const label = node.find('Label')!
    label.get(Label)!.text = String(count)
    node.w = Math.max(node.h, label.w + 20)
  }
}
register({ RedPoint })
