import type { HttpCalls } from '#shared/commands/connection'

export enum StartStep {
  INIT_RES = 1,
  GET_ENV = 2,
  CONNECT = 3,
  LOGIN = 4,
  UPDATE_TABLE = 5,
  NEWBIE = 6,
}

export type EnvInfo = HttpCalls['/get_env']['answer']['data']

/** One attempt to start the game. Steps of an older one go on marking their own. */
export class StartContext {
  pending = [
    StartStep.INIT_RES,
    StartStep.GET_ENV,
    StartStep.CONNECT,
    StartStep.UPDATE_TABLE,
    StartStep.LOGIN,
    StartStep.NEWBIE,
  ]
  errorId = -1
  errorData: string | null = null
  stopped = false // the service asked not to try again
  popup = false // and shows what to do instead
  remembers = false // the service that took the log-in knows each call by its id
  /**
   * Ids of calls without an answer. They go out one after the other, the oldest first: each answer tells how things stood
   * after it, and the service remembers only the last ones.
   */
  readonly waiting = new Set<number>()
  carry: { env?: EnvInfo } = {}
  /** Settles when all steps are done, or with the first that fails. */
  readonly ended: Promise<void>
  private end = () => {}

  constructor() {
    this.ended = new Promise(resolve => {
      this.end = resolve
    })
  }

  setFinish(step: StartStep): void {
    this.pending = this.pending.filter(each => each !== step)
    if (!this.pending.length) this.end()
  }

  setError(step: StartStep, data: string | null = null): void {
    if (this.hasError()) return
    this.errorId = step
    this.errorData = data
    this.end()
  }

  hasError(): boolean {
    return this.errorId >= 0
  }
}
