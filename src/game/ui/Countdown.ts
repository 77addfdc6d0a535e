import { Component, Label, register } from '#engine'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { kv } from '#framework/kv'
import { formatCountDown } from '#game/helpers/TimeHelper'
import type { Sec } from '#shared/player'
import { once } from './once'

interface Options {
  format?: (seconds: number) => string | unknown[]
  onEnd?: () => void
}

/**
 * A label that counts down to a moment of the service's clock. A text of the text table takes the time in place of {0},
 * or, when `format` gives a list, each value in its own place.
 *
 *   this.getChildComponent('Time', Countdown).begin(shop.refresh_time, { onEnd: () => this.reload() })
 *   this.getChildComponent('Season', Countdown).begin(end, { format: left => getTimeTuple(left, TimeUnit.Day) })
 */
export class Countdown extends Component {
  private until: Sec | null = null
  private shown = -1 // seconds
  private format: NonNullable<Options['format']> = formatCountDown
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
    // it runs on: a device's clock that was ahead for a moment is set right, and there is time again
    if (!left) this.ended()
  }

  private write(time: string | unknown[]): void {
    const label = this.node.get(Label)!
    const values = [time].flat()
    const isWorded = label instanceof LocalizeLabel || label instanceof LocalizeRichText
    if (isWorded && label.configId) label.setFormatString(...values)
    else label.text = values.join('')
  }
}
register({ Countdown })
