import { Animation, type Class, Component, Mesh, type Node, register } from '#engine'

// What a model is made of, kept with it so that a fight warms exactly that before it begins.

/** All animations that play on the model. */
export class AnimationComponents extends Component {
  animations: Animation[] = []

  refresh(): void {
    this.animations = activeParts(this.node, Animation)
  }
}

/** All that is drawn of the model. */
export class RendererComponents extends Component {
  renderers: Mesh[] = []

  refresh(): void {
    this.renderers = activeParts(this.node, Mesh)
  }
}
register({ AnimationComponents, RendererComponents })

const activeParts = <T extends Component>(node: Node, type: Class<T>): T[] =>
  node.all(type).filter(part => part.node.activeInTree)
