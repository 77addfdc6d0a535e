import type { HttpCalls } from '#shared/commands/connection'
import { notYet } from '../notYet'

/** The one door to the game service: requests of the start, and the channel's commands. */
export class Network {
  requestProto<P extends keyof HttpCalls>(
    path: P,
    body: HttpCalls[P]['ask'],
    timeoutMs?: number | null,
    quiet?: boolean,
  ): Promise<HttpCalls[P]['answer'] | null>
  requestProto(path: string, body: object, timeoutMs?: number | null, quiet?: boolean): Promise<any>
  requestProto(_path: string, _body: object, _timeoutMs?: number | null, _quiet = false): Promise<any> {
    return notYet()
  }
  /** Rejects on everything but status 200. */
  httpPost(_url: string, _text: string, _timeoutMs?: number | null): Promise<string> {
    return notYet()
  }
  /** True once the new connection is open, false when it closed first. `onClose` hears of every close but a cleared one. */
  wsInit(_url: string, _onClose: (() => void) | null, _onPush: (name: string, data: any) => void): Promise<boolean> {
    return notYet()
  }
  /** The reply's data; null after every kind of failure. */
  wsCall(_cmd: string, _data: object, _noReply = false, _quiet = false, _timeoutMs = -1): Promise<any> {
    return notYet()
  }
  wsClear(): void {
    notYet()
  }
  isWsConnected(): boolean {
    return notYet()
  }
  isWsConnecting(): boolean {
    return notYet()
  }
  getSeqNumber(): number {
    return notYet()
  }
  /** The last commands, as JSON text. */
  getRecentLogStr(): string {
    return notYet()
  }
}
