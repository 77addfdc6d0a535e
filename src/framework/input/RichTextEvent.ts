import { Component, RichText, register } from '#engine'

/** Passes taps on the links of its rich text to `handler`, with what the link says. */
export class RichTextEvent extends Component {
  handler: ((arg: string) => void) | null = null

  /** Links may name nothing but `clk`: a player's words must not reach other methods. */
  override onLoad(): void {
    const text = this.node.get(RichText)
    if (text) text.onTag = (name, arg) => name === 'clk' && this.clk(null, arg)
  }

  setHandler(handler: ((arg: string) => void) | null): void {
    this.handler = handler
  }

  clk(_event: unknown, arg: string): void {
    this.handler?.(arg)
  }
}
register({ RichTextEvent })
