import type { Behavior } from '#app/telemetry/Behavior'
import { kv } from '#framework/kv'

/** Tells the host which choices a player has, and the first that he takes. */
export class Offer {
  private open = true

  constructor(...choices: Behavior[]) {
    for (const choice of choices) kv.sdk.behavior.expose(choice)
  }

  take(choice: Behavior): void {
    if (this.open) kv.sdk.behavior.click(choice)
    this.open = false
  }
}
