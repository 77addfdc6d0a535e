import { Lz4 } from '#shared/codec/Lz4'
import { Utf8 } from '#shared/codec/Utf8'
import type { ServerReply, WsMessage } from '#shared/commands'

export const PACKED = 256 << 10 // bytes of the longest message
const UNPACKED = 2 << 20
const WAITING = 200 // commands that may wait for their turn

/** What carries the bytes: a WebSocket, or a test in the same process. */
export interface Line {
  send(data: Uint8Array): void
  close(): void
  isOpen(): boolean
}

export type Answerer = (channel: Channel, command: string, data: unknown, callId?: string) => Promise<ServerReply>

/** One client's connection. It speaks for one player, and answers in the order in which it was asked. */
export class Channel {
  player = '' // id, once logged in
  cookie = '' // the browser's own key to its player
  takenOver = false
  /** Records that changed and that no answer has told the client yet. */
  untold = new Set<string>()
  private waiting = 0
  private last: Promise<void> = Promise.resolve()

  constructor(
    private line: Line,
    private answerer: Answerer,
  ) {}

  /** Whatever is no message of ours closes the channel. */
  receive(data: Uint8Array): void {
    const message = opened(data)
    if (!message || ++this.waiting > WAITING) {
      this.close()
      return
    }
    this.last = this.last.then(async () => {
      const d = await this.answerer(this, message.n, message.d, message.i)
      this.waiting--
      this.send({ i: message.i, d })
    })
  }

  push(n: string, d: unknown): void {
    this.send({ n, d })
  }

  close(): void {
    this.line.close()
  }

  get isOpen(): boolean {
    return this.line.isOpen()
  }

  /** All that was asked so far is carried out, though nobody may be there any more to hear of it. */
  get done(): Promise<void> {
    return this.last
  }

  private send(message: WsMessage): void {
    this.line.send(Lz4.compress(Utf8.encode(JSON.stringify(message))))
  }
}

function opened(data: Uint8Array): { n: string; d: unknown; i?: string } | null {
  if (data.length > PACKED) return null
  try {
    const message = JSON.parse(Utf8.decode(Lz4.decompress(data, UNPACKED)))
    const { n, d, i } = message
    if (typeof n !== 'string' || n.length > 100) return null
    return typeof i === 'string' || typeof i === 'number' ? { n, d, i: String(i).slice(0, 20) } : { n, d }
  } catch {
    return null
  }
}
