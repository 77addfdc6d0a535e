import { notYet } from '../notYet'

/** Device id, log lines, the back key, and the way out. */
export class Misc {
  init(): void {
    notYet()
  }
  getIdentifier(): string {
    return notYet()
  }
  setDebug(_on: boolean): void {
    notYet()
  }
  logInfo(_message: unknown, ..._more: unknown[]): void {
    notYet()
  }
  logDebug(_message: unknown, ..._more: unknown[]): void {
    notYet()
  }
  logError(_message: unknown, ..._more: unknown[]): void {
    notYet()
  }
  exitGame(): void {
    notYet()
  }
}
