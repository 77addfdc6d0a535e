import { single } from '#game/singles'

/** What happens by itself at home, one thing after another. */
export class EventHub {
  static get instance(): EventHub {
    return single(EventHub)
  }

  /** Once, before the first log-in. */
  onBorn(): void {}

  /** At every game start. */
  onLogined(): void {}
}
