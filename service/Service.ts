import type { ServerReply } from '#shared/commands'
import type { PlayerInfo } from '#shared/player'
import { answered, remember } from './answered'
import type { Call } from './Call'
import { Channel, type Line } from './Channel'
import { commands } from './commands'
import type { Files } from './files'
import type { Log } from './log'
import { messages } from './messages'
import type { Player } from './Player'
import { Players } from './Players'
import { renew } from './player/time'
import { Refusal, refuse } from './Refusal'
import { Standings } from './Standings'
import { sessions } from './sessions'
import type { Settings } from './settings'
import type { Tables } from './Tables'

/** What the surroundings lend: the real ones, or a test's. */
export interface World {
  settings: Settings
  tables: Tables
  files: Files
  log: Log
  now(): number // ms since 1970
  random(): number
  secret(digits: number): string // hexadecimal
  after(ms: number, job: () => void): void
}

/** The game service, whatever carries its messages. */
export class Service {
  readonly players: Players
  readonly standings: Standings
  /** The newest channel of each player. */
  readonly online = new Map<string, Channel>()

  private readonly wrongCodes: Call['wrongCodes'] = new Map()

  constructor(readonly world: World) {
    this.players = new Players(world.files, world.log)
    this.standings = new Standings(world.files)
  }

  /** A new connection; whoever meddles may answer a command in the service's place. */
  connect(
    line: Line,
    meddle?: (command: string, data: unknown) => ServerReply | Promise<ServerReply> | undefined,
  ): Channel {
    return new Channel(line, async (channel, n, d, i) => (await meddle?.(n, d)) ?? this.answer(channel, n, d, i))
  }

  /** Always an answer: without one the client would give up the whole connection. */
  private async answer(channel: Channel, command: string, data: unknown, callId = ''): Promise<ServerReply> {
    try {
      const session = sessions.get(command)
      if (session) return { code: 0, msg: '', data: await session(this, channel, data) }
      if (!channel.player) refuse(messages.notLoggedIn)
      return await this.players.take(channel.player, () => this.run(channel, command, data, callId))
    } catch (error) {
      if (error instanceof Refusal) return { code: error.code, msg: error.message, data: error.data }
      this.world.log.error(`command ${command}`, error)
      return { code: 1, msg: messages.broken }
    }
  }

  private async run(channel: Channel, command: string, data: unknown, callId: string): Promise<ServerReply> {
    // what waited on a lost line comes too late: the client is back, and would never hear of it
    const speaker = this.online.get(channel.player) ?? channel
    if (channel.takenOver || speaker !== channel) refuse(messages.takenOver)
    const does = commands.get(command) ?? refuse(messages.unknownCommand)
    await this.standings.ready
    const player = await this.players.find(channel.player)
    if (!player) {
      channel.close() // the client comes back, and begins anew
      refuse(messages.unknownPlayer)
    }
    const known = answered(player, callId)
    if (known) return known
    const call = this.callOf(player)
    const before = texts(player.info)
    renew(call)
    const answer = does(call, data) ?? { info: call.changes }
    renew(call)
    await this.players.store(player, () => remember(player, callId, call, answer))
    this.standings.tell(player)

    for (const [key, text] of Object.entries(texts(player.info))) if (text !== before[key]) channel.untold.add(key)
    if (answer === player.info) channel.untold.clear()
    if (answer === call.changes || answer.info === call.changes) {
      for (const key of channel.untold) Object.assign(call.changes, { [key]: player.info[key as keyof PlayerInfo] })
      channel.untold.clear()
    }
    return { code: call.code, msg: '', data: answer }
  }

  /** The channel has closed. */
  left(channel: Channel): void {
    if (this.online.get(channel.player) === channel) this.online.delete(channel.player)
  }

  callOf(player: Player): Call {
    const { info: me, srv } = player
    const { now, tables, settings, random } = this.world
    const { wrongCodes } = this
    const standings = () => this.standings.seenBy(player)
    const seconds = Math.floor(now() / 1000) + srv.delta
    return { me, srv, now: seconds, tables, settings, standings, wrongCodes, random, changes: {}, code: 0 }
  }
}

/** The record as texts by key, to see what changed. */
const texts = (info: PlayerInfo): Record<string, string> =>
  Object.fromEntries(Object.entries(info).map(([key, value]) => [key, JSON.stringify(value)]))
