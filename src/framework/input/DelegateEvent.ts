import { Component, register } from '#engine'
import { notYet } from '../notYet'

/** Passes an event of its node on to the event bus, under `topic`. */
export class DelegateEvent extends Component {
  topic = ''
  data: any = null // free for whoever sets the node up
  event: any = null

  onEvent(_event: unknown): void {
    notYet()
  }
}
register({ DelegateEvent })
