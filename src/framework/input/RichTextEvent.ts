import { Component, register } from '#engine'

/** Passes taps on the links of its rich text to `handler`. */
export class RichTextEvent extends Component {
  handler: ((arg: string) => void) | null = null

  setHandler(handler: ((arg: string) => void) | null): void {
    this.handler = handler
  }
  clk(_event: unknown, arg: string): void {
    this.handler?.(arg)
  }
}
register({ RichTextEvent })
