import { createHash } from 'node:crypto'
import type { Answer, Ask } from '#shared/commands'
import type { Channel } from './Channel'
import { adSettings } from './config'
import { messages } from './messages'
import type { Player } from './Player'
import { newPlayer } from './player/newPlayer'
import { wasPlayed } from './player/settlement'
import { renew } from './player/time'
import { refuse } from './Refusal'
import type { Service } from './Service'
import { type Fields, maybe, number, readAsk, text, word } from './schema'

const DEVICE = /^[0-9a-z_-]{16,64}$/
const PRODUCTION = 2 // kind of build
const CLOSING = 1000 // ms in which a client that was taken over may still read why

type Session = (service: Service, channel: Channel, data: unknown) => Promise<unknown>
/** The commands that say who speaks. Everything else needs one of them first. */
export const sessions = new Map<string, Session>(Object.entries({ login, reconnect }))

async function login(service: Service, channel: Channel, data: unknown): Promise<Answer<'login'>> {
  const ask = readAsk(loginAsk, data, service.world.tables)
  if (ask.account_type !== 'uuid') refuse(messages.badAccountType, 1, { stop: true })
  if (!DEVICE.test(ask.uuid)) refuse(messages.badDevice)
  const { players } = service
  const account = hash(ask.uuid)
  const cookie = channel.cookie && ask.kind === PRODUCTION && hash(channel.cookie) // testers begin anew by a new id
  const findPlayer = async () => {
    const ofCookie = cookie && (await players.ofAccount(cookie))?.info.player_id
    const known = (await players.ofAccount(account))?.info.player_id
    if (channel.player && channel.player !== known) refuse(messages.badRequest)
    const id = known ?? (ofCookie || (await bear(service, account)))
    if (!known && ofCookie) await players.open(account, id) // the browser has forgotten the id, as Safari does after a week
    if (cookie && ofCookie !== id) await players.open(cookie, id)
    return id
  }
  // pages of a browser that stores nothing have the cookie alone in common
  const id = await players.take(`account ${account}`, () => players.take(`cookie ${cookie || account}`, findPlayer))

  const token = service.world.secret(32)
  const player = await enter(service, channel, id, true, ({ srv, info }) => {
    srv.token = hash(token)
    srv.answers = [] // a page that was opened anew counts its calls from 1
    const { fight } = srv
    if (!fight?.paid || fight.saved || wasPlayed(fight)) return
    info.tili += fight.paid // the page was closed before the fight stood, and can't go on with it
    fight.owed = fight.paid
    fight.paid = 0
  })
  const { srv, info } = player
  const { saved } = srv.fight ?? {}
  return {
    pw: srv.pw,
    time: service.world.now() + srv.delta * 1000,
    token,
    info: { ...info, ...(saved ? { back_info: saved.chapter } : {}), cache_accounts: [] },
    ad: adSettings,
    audio: srv.audio,
    remembers: true,
  }
}

async function reconnect(service: Service, channel: Channel, data: unknown): Promise<Answer<'reconnect'>> {
  const ask = readAsk(reconnectAsk, data, service.world.tables)
  if (channel.player && channel.player !== ask.player_id) refuse(messages.badRequest)
  const { info } = await enter(service, channel, ask.player_id, false, ({ srv }) => {
    if (srv.token === hash(ask.token ?? '')) return
    channel.push('dinghao', {})
    refuse(messages.takenOver, 2)
  })
  return { info }
}

const unread = () => undefined // however long: it must keep nobody out
const loginAsk: Fields<Ask<'login'>> = {
  version: text(),
  channel: text(),
  sub_channel: text(),
  kind: number(),
  language: text(),
  platform: text(),
  device: unread,
  uuid: text(),
  cache_accounts: unread,
  account_type: text(),
  account_data: unread,
  channel_data: unread,
}
const reconnectAsk: Fields<Ask<'reconnect'>> = {
  player_id: word(/^\d{10}$/),
  seq: number(0, Number.MAX_VALUE),
  token: maybe(text()),
}

const hash = (secret: string) => createHash('sha256').update(secret).digest('hex')

/** A new player, whom the account opens from now on. */
async function bear(service: Service, account: string): Promise<string> {
  const { players, world } = service
  const id = String(BigInt(`0x${world.secret(16)}`) % 10n ** 10n).padStart(10, '0')
  if (await players.find(id)) return bear(service, account)
  await players.add(beginner(service, id, account, world.secret(32)))
  return id
}

function beginner({ world: { settings, tables, now } }: Service, id: string, account: string, pw: string): Player {
  return newPlayer({ id, account, pw, now: Math.floor(now() / 1000), settings, tables })
}

/** A record that an older game wrote lacks what is new since: it begins as with a new player. */
function complete(service: Service, player: Player): void {
  const { info, srv } = player
  const fresh = beginner(service, info.player_id, srv.account, srv.pw)
  player.info = { ...fresh.info, ...info }
  player.srv = { ...fresh.srv, ...srv }
}

/** From now on the channel speaks for this player, and an older one doesn't. */
async function enter(
  service: Service,
  channel: Channel,
  id: string,
  isNewLogin: boolean,
  admit: (player: Player) => void,
): Promise<Player> {
  const { players, standings } = service
  await standings.ready // places of what has ended are told now
  return players.take(id, async () => {
    const player = (await players.find(id)) ?? refuse(messages.unknownPlayer)
    // it came too late: the client has given up this channel, and may be here already on the next one
    if (!channel.isOpen) refuse(messages.badRequest)
    admit(player)
    complete(service, player)
    renew(service.callOf(player))
    await players.store(player)
    standings.tell(player) // the ladder's own players may have fought him since
    channel.player = id
    channel.untold.clear()
    takeOver(service, channel, isNewLogin)
    return player
  })
}

/** Ends the player's older channel. Another client hears why; one that only came back has left that channel itself. */
function takeOver({ online, world }: Service, channel: Channel, tell: boolean): void {
  const older = online.get(channel.player)
  online.set(channel.player, channel)
  if (!older || older === channel) return
  older.takenOver = true
  if (tell) older.push('dinghao', {})
  world.after(CLOSING, () => older.close())
}
