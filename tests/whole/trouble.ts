import { clock } from '#engine'
import { KvWebSocket } from '#framework/net/KvWebSocket'
import type { ServerReply } from '#shared/commands'
import type { TestService } from '../../service/inMemory'

const REFUSED = { code: 1, msg: '服务器正在维护' }
const SILENCE = new Promise<never>(() => {})

/** What a service and a line do on a bad day: commands are refused, late or lost, and connections break. */
export class Trouble {
  /** How often each thing happens: to a command, and between two touches. */
  odds = { refused: 0.04, silent: 0.01, lost: 0.02, late: 0.15, down: 0.005, broken: 0.005 }
  private calm = true
  private late: { until: number; go: () => void }[] = []
  private downUntil = 0 // ms

  constructor(
    private readonly service: TestService,
    private readonly random: () => number,
  ) {
    service.meddle = command => this.meddle(command)
  }
  private chance(share: number): boolean {
    return this.random() < share
  }
  private after(from: number, to: number): number {
    return clock.now() + from + (to - from) * this.random()
  }

  begin(): void {
    this.calm = false
  }
  /** Whatever is late arrives. */
  end(): void {
    this.calm = true
    this.service.down = false
    for (const { go } of this.late) go()
    this.late = []
  }

  /** Now and then. */
  happen(): void {
    const { service, late } = this
    this.late = late.filter(({ until }) => until > clock.now())
    for (const { until, go } of late) if (until <= clock.now()) go()
    if (clock.now() >= this.downUntil) service.down = false
    if (this.chance(this.odds.down)) {
      service.down = true
      this.downUntil = this.after(500, 8000)
    }
    if (service.down || this.chance(this.odds.broken)) service.cut()
  }

  private meddle(command: string): ServerReply | Promise<ServerReply> | undefined {
    const { service, odds } = this
    if (this.calm || command === 'login' || command === 'reconnect') return undefined
    // refused, this one would leave the client behind for a while, and that is all right
    if (this.chance(odds.refused) && command !== 'get_my_info') return REFUSED
    if (this.chance(odds.silent)) return SILENCE
    if (this.chance(odds.lost)) queueMicrotask(service.cut) // it is done, and the answer gets lost
    if (!this.chance(odds.late)) return undefined
    const until = this.after(50, 3000)
    const line = KvWebSocket.getInstanceID()
    const arrival = new Promise<undefined>(resolve => {
      // on a line that broke meanwhile it never arrives
      const go = () => line === KvWebSocket.getInstanceID() && resolve(undefined)
      this.late.push({ until, go })
    })
    return arrival as unknown as Promise<ServerReply> // nothing: the service answers itself
  }
}
