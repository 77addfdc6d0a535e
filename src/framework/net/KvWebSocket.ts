import { failed, host, type Socket } from '#engine'
import { kv } from '#framework/kv'
import { Lz4 } from '#shared/codec/Lz4'
import { Utf8 } from '#shared/codec/Utf8'
import { discreet } from './discreet'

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

/**
 * One connection to the game service: it matches replies to calls, closes once, and is never opened again. A call that
 * gets no reply in time gives up the whole connection.
 */
export class KvWebSocket {
  private static instanceID = 0
  private static _callId = 0
  private static hasFailed = false // since a connection was last open

  private ws: Socket | null = null
  private open = false
  private _closed = false
  private _quiet = false
  private _handler: WsHandler | null = null
  private _host = ''
  private readonly pendingCalls = new Map<string, (reply: WsMessage) => void>() // in the order of their ids

  connect(url: string, handler: WsHandler): void {
    this._host = url
    this._handler = handler
    this._quiet = false
    try {
      this.ws = host.socket(url)
      KvWebSocket.incInstanceID()
    } catch (error) {
      kv.error('ws error', error, url)
      // not inside the call: whoever connects again on a close would never come out of it
      kv.main.scheduleOnce(() => this.close(), 0)
      return
    }
    kv.main.scheduleOnce(() => {
      if (!this.ws || this.open) return
      kv.error('ws connect timeout', url, KvWebSocket.instanceID)
      this.close()
    }, kv.config.connectTimeout / 1000)
    this.ws.onOpen(() => {
      if (this._closed) return
      this.open = true
      KvWebSocket.hasFailed = false
      handler.onWsOpen()
    })
    this.ws.onData(bytes => this.receive(bytes))
    this.ws.onError?.(event => {
      // a lost line fails twice a second until it is back: one report is enough
      if (!KvWebSocket.hasFailed) kv.error('ws onerror', event, url, KvWebSocket.instanceID)
      KvWebSocket.hasFailed = true
      this.close()
    })
    this.ws.onClose(() => {
      kv.debug('ws onclose', url, KvWebSocket.instanceID)
      this.close()
    })
  }

  /**
   * The reply; one without data when the connection closes first, null when none is awaited. With the `id` of a call
   * whose connection closed, it is the same call once more.
   */
  async call(
    cmd: string,
    data: unknown,
    noReply = false,
    onSent: ((id: string) => void) | null = null,
    timeoutMs = -1,
    id = '',
  ): Promise<WsMessage | null> {
    if (!this.ws) {
      kv.error('ws call before websocket created', KvWebSocket.instanceID)
      return null
    }
    if (!this.open) {
      kv.error('ws call in bad state', this._host, KvWebSocket.instanceID)
      return null
    }
    id ||= this.genCallId()
    if (noReply) {
      this.ws.send(this.pack({ n: cmd, d: data }))
      onSent?.(id)
      return null
    }
    const reply = new Promise<WsMessage>(resolve => this.pendingCalls.set(id, resolve))
    try {
      this.ws.send(this.pack({ n: cmd, d: data, i: id }))
    } catch (error) {
      this.pendingCalls.delete(id)
      throw error
    }
    onSent?.(id)
    kv.main.scheduleOnce(
      () => {
        if (this._closed || !this.pendingCalls.has(id)) return
        kv.error('wscall timeout', cmd, discreet(cmd, data), id, this._host, KvWebSocket.instanceID)
        this.close()
      },
      (timeoutMs > 0 ? timeoutMs : kv.config.wsTimeout) / 1000,
    )
    return reply
  }

  /** Every waiting call ends first, then the owner hears of it. */
  close(): void {
    if (this._closed) return
    this._closed = true
    this.open = false
    try {
      this.ws?.close()
    } catch {
      // it is gone either way
    }
    this.ws = null
    for (const [id, complete] of this.pendingCalls) complete({ i: id, d: null })
    this.pendingCalls.clear()
    if (!this._quiet) this._handler?.onWsClose()
  }

  /** Closes without telling the owner. */
  clear(): void {
    this._quiet = true
    this.close()
    kv.debug('clear ws', this._host, KvWebSocket.instanceID)
  }

  isConnected(): boolean {
    return this.open
  }

  pack(message: WsMessage): Uint8Array {
    return Lz4.compress(Utf8.encode(JSON.stringify(message)))
  }

  unpack(bytes: Uint8Array): WsMessage {
    return JSON.parse(Utf8.decode(Lz4.decompress(bytes)))
  }

  genCallId(): string {
    return String(++KvWebSocket._callId)
  }

  getPendingCall(id: string): ((reply: WsMessage) => void) | undefined {
    const complete = this.pendingCalls.get(id)
    this.pendingCalls.delete(id)
    return complete
  }

  static incInstanceID(): void {
    KvWebSocket.instanceID++
  }

  static getInstanceID(): number {
    return KvWebSocket.instanceID
  }

  /** A message that can't be read is lost; the connection and the waiting calls stay. */
  private receive(bytes: Uint8Array): void {
    if (this._closed) return
    try {
      const message = this.unpack(bytes)
      if (message.i) this.getPendingCall(String(message.i))?.(message)
      else this._handler!.onWsPush(message.n!, message.d)
    } catch (error) {
      failed(error)
    }
  }
}
