import { clock, host } from '#engine'
import { kv } from '#framework/kv'
import type { HttpCalls } from '#shared/commands/connection'
import { discreet } from './discreet'
import { KvWebSocket } from './KvWebSocket'

const RECENT = 10

/** The one door to the game service: requests of the start, and the channel with its commands. */
export class Network {
  private _wsConnection: KvWebSocket | null = null
  private _connecting = false
  private giveUp: (() => void) | null = null // ends the wait for the connection that is being made
  private readonly _recentC2S: string[] = []

  requestProto<P extends keyof HttpCalls>(
    path: P,
    body: HttpCalls[P]['ask'],
    timeoutMs?: number | null,
    quiet?: boolean,
  ): Promise<HttpCalls[P]['answer'] | null>
  requestProto(path: string, body: object, timeoutMs?: number | null, quiet?: boolean): Promise<any>
  async requestProto(path: string, body: object, timeoutMs?: number | null, quiet = false): Promise<any> {
    const url = kv.config.baseUrl + path
    const sent = this._getTimeStamp()
    if (!quiet) kv.log(`[Request] ${url} - ${discreet(path, body)} - ${sent}`)
    try {
      const reply = JSON.parse(await this.httpPost(url, JSON.stringify(body), timeoutMs))
      if (!quiet) kv.log(`[Response] ${url} - ${discreet(path, reply)} - ${this._getTimeStamp()}`)
      return reply
    } catch {
      // always the same line for a path, so that only one report of it waits to be sent
      kv.error(`network error ${path}:`, '(body left out)')
      return null
    }
  }

  /** Rejects on everything but status 200. */
  async httpPost(url: string, text: string, timeoutMs?: number | null): Promise<string> {
    const reply = await host.post(url, text, (timeoutMs || kv.config.requestTimeout) / 1000)
    if (reply?.status !== 200) throw new Error(`status ${reply?.status}`)
    return reply.text
  }

  /**
   * True once the new connection is open, false when it closed or was cleared first. `onClose` hears of every close but
   * that of a cleared connection, and whether it had been open: only then is it sensible to connect again at once.
   */
  wsInit(
    url: string,
    onClose: ((wasOpen: boolean) => void) | null,
    onPush: (name: string, data: any) => void,
  ): Promise<boolean> {
    kv.log('wsInit', url)
    this._connecting = true
    this.wsClear()
    const connection = new KvWebSocket()
    this._wsConnection = connection
    return new Promise(resolve => {
      this.giveUp = () => resolve(false)
      let wasOpen = false
      connection.connect(url, {
        onWsOpen: () => {
          wasOpen = true
          this._connecting = false
          resolve(true)
        },
        onWsClose: () => {
          this._connecting = false
          onClose?.(wasOpen)
          resolve(false)
        },
        onWsPush: onPush,
      })
    })
  }

  /** The reply's data; null after every kind of failure. An id from `newCallId` allows to send the same call again. */
  async wsCall(cmd: string, data: object, noReply = false, quiet = false, timeoutMs = -1, callId = ''): Promise<any> {
    if (!this.isWsConnected()) {
      kv.debug('ws call when not connected', cmd, discreet(cmd, data))
      return null
    }
    this.enququeRecent(cmd)
    const loud = !quiet && !kv.main.isProduction()
    let id = ''
    const onSent = (sent: string) => {
      id = sent
      if (loud) kv.log('[C2S]', this._getTimeStamp(), cmd, id, discreet(cmd, data))
    }
    try {
      const reply = await this._wsConnection!.call(cmd, data, noReply, onSent, timeoutMs, callId)
      if (noReply) return null
      if (!reply) throw new Error('empty call reply')
      const d = reply.d || null
      if (loud) kv.log('[S2C]', this._getTimeStamp(), cmd, id, discreet(cmd, d))
      return d
    } catch (error) {
      kv.error('wsCall error', cmd, discreet(cmd, data), noReply, error)
      return null
    }
  }

  newCallId(): string {
    return this._wsConnection!.genCallId()
  }

  wsClear(): void {
    this._wsConnection?.clear()
    this.giveUp?.()
  }

  isWsConnected(): boolean {
    return !!this._wsConnection?.isConnected()
  }

  isWsConnecting(): boolean {
    return this._connecting
  }

  getSeqNumber(): number {
    return clock.wall()
  }

  /** The last commands, as JSON text, for error reports. */
  getRecentLogStr(): string {
    return JSON.stringify(this._recentC2S)
  }

  _getTimeStamp(): number {
    return kv.main.getServerTimeMs()
  }

  private enququeRecent(cmd: string): void {
    if (cmd === 'heartbeat') return
    if (this._recentC2S.length >= RECENT) this._recentC2S.shift()
    this._recentC2S.push(`${this._getTimeStamp()}:${cmd}`)
  }
}
