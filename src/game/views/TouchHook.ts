import { Component, register, type Touch } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'

declare module '#framework/kv' {
  interface Custom {
    touchHook: TouchHook
  }
}

const events = {
  touchstart: EventId.ANY_TOUCH_START,
  touchmove: EventId.ANY_TOUCH_MOVE,
  touchcancel: EventId.ANY_TOUCH_CANCELLED,
  touchend: EventId.ANY_TOUCH_END,
}

/** Tells everyone of each touch, wherever it lands, and takes it from nobody. */
export class TouchHook extends Component {
  override onLoad(): void {
    kv.custom.touchHook = this
  }
  override onEnable(): void {
    for (const [type, id] of Object.entries(events))
      this.listen(this.node, type, (touch: Touch) => kv.event.emit(id, touch), true)
  }
}
register({ TouchHook })
