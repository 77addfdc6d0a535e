import { Component, register } from '#engine'
import { kv } from '#framework/kv'

/** Passes an event on to the event bus, under `topic` and with itself as the argument. */
export class DelegateEvent extends Component {
  topic = ''
  type = 'click' // the node's event that it listens to
  data: any = null // free for whoever sets the node up
  event: any = null // the last one

  override onEnable(): void {
    this.listen(this.node, this.type, event => this.onEvent(event))
  }

  onEvent(event: unknown): void {
    if (!this.topic) {
      kv.error('no topic on DelegateEvent', this.node.name)
      return
    }
    this.event = event
    kv.event.emit(this.topic, this)
  }
}
register({ DelegateEvent })
