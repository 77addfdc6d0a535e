import { notYet } from '../notYet'

/** One message of the channel: command or push name, data, and the call that it belongs to. */
export interface WsMessage {
  n?: string
  d?: any
  i?: string
}

export interface WsHandler {
  onWsOpen(): void
  onWsClose(): void
  onWsPush(name: string, data: any): void
}

/** One connection to the game service. It closes once and is never opened again. */
export class KvWebSocket {
  connect(_url: string, _handler: WsHandler): void {
    notYet()
  }
  call(
    _cmd: string,
    _data: unknown,
    _noReply = false,
    _onSent: ((id: string) => void) | null = null,
    _timeoutMs = -1,
  ): Promise<WsMessage | null> {
    return notYet()
  }
  close(): void {
    notYet()
  }
  clear(): void {
    notYet()
  }
  isConnected(): boolean {
    return notYet()
  }
}
