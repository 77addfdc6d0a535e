import { Component } from '#engine'
import { FitType } from './config/Types'
import { notYet } from './notYet'

/** The component that lives as long as the game: timers, the server's clock, log lines and the table file. */
export class MainBase extends Component {
  static override single = true

  fitType = FitType.AUTO_FIXED
  startTime = 0 // wall clock, milliseconds

  initialize(): Promise<void> {
    return notYet()
  }
  updateFitType(): void {
    notYet()
  }
  syncServerTime(_ms: number): void {
    notYet()
  }
  getServerTimeMs(): number {
    return notYet()
  }
  getServerTimeS(): number {
    return notYet()
  }
  getClientTime(): number {
    return notYet()
  }
  isProduction(): boolean {
    return notYet()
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
  /** The game queues the lines for the service. */
  reportLog(_values: unknown[]): void {}
  /** Fills the tables; rejects when there is nothing sound to fill them with, and then changes none. */
  loadTable(_hash: string, _url: string): Promise<void> {
    return notYet()
  }
  hasLocalTable(): boolean {
    return notYet()
  }
  isForceLocalTable(): boolean {
    return notYet()
  }
}
