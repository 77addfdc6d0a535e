// src/home/Notice.ts
import { Component, type Label, type Node, register } from '#engine'

export class Notice extends Component {
  seconds = 1
  title: Label | null = null
  choices: Node[] = []
  show(text: string, onChoice: (i: number) => void) {
    this.title!.text = text
    this.choices.forEach((n, i) =>
      n.on('click', () => {
        onChoice(i)
        this.scheduleOnce(() => this.node.destroy(), this.seconds)
      }),
    )
  }
}
register({ Notice })
