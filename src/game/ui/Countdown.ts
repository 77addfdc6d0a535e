import { Component, Label, register } from '#engine'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { formatCountDown } from '#game/helpers/TimeHelper'
import type { Sec } from '#shared/player'
import { once } from './once'

interface Options {
  format?: (seconds: number) => string
  onEnd?: () => void
}

/**
 * A label that counts down to a moment of the service's clock. A text of the text table takes the time in place of {0}.
 *
 *   this.getChildComponent('Time', Countdown).begin(shop.refresh_time, { onEnd: () => this.reload() })
 */
export class Countdown extends Component {
  private until: Sec | null = null
  private shown = -1 // seconds
  private format = formatCountDown as (seconds: number) => string
  private ended = once()

  begin(until: Sec, { format = formatCountDown, onEnd }: Options = {}): void {
    this.until = until
    this.shown = -1
    this.format = format
    this.ended = once(onEnd)
    this.update()
  }

  stop(): void {
    this.until = null
  }

  override update(): void {
    if (this.until === null) return
    const left = Math.max(0, this.until - kv.main.getServerTimeS())
    if (left === this.shown) return
    this.shown = left
    this.write(this.format(left))
    if (left > 0) return
    this.stop()
    this.ended()
  }

  private write(time: string): void {
    const label = this.node.get(Label)!
    if (label instanceof LocalizeLabel && label.configId) label.setFormatString(time)
    else if (label.text !== time) label.text = time
  }
}
register({ Countdown })
