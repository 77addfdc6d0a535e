import { notYet } from '../notYet'

/** Asks the store's service whether the player may play: 0 yes, 1 failed, 2 left. */
export class AntiAddiction {
  init(): void {
    notYet()
  }
  antiAddiction(_player: string): Promise<number> {
    return notYet()
  }
  onAntiAddiction(_code: number): void {
    notYet()
  }
}
