/*
 * Takes pooled icons one at a time, puts them on the popup layer and gives each its own chain of
 * tweens: out to a ring around the start, a pause, then on to the target. The icons go back to the
 * pool together, once the slowest chain has ended.
 */
import { random, tween, type Vec3 } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { FlyCoinType } from '#game/constants'
import { playEffect } from '../AudioHelper'

export interface FlyCoinsArgs {
  type: FlyCoinType
  fromWorldPos: Vec3
  toWorldPos: Vec3
  radius?: number
  cnt?: number
  spawnTime?: number // seconds between two icons, as the next three
  spreadTime?: number
  preFlyTime?: number
  flyTime?: number
}

const PART = 'Home/Part/FlyCurrency'
const { Tili, Medal, Ticket } = FlyCoinType
const ring = () => playEffect('medal_fly')

/** Icons burst out of something and fly to their counter. Settles when the last has arrived. */
export async function flyCoins(args: FlyCoinsArgs): Promise<void> {
  const { type, fromWorldPos, toWorldPos } = args
  // `||` replaces 0 as well, so a delay passed as 0 becomes the default.
  const radius = args.radius || 60
  const count = args.cnt || 10
  const spawnTime = args.spawnTime || 0.04
  const spreadTime = args.spreadTime || 0.45
  const preFlyTime = args.preFlyTime || 0.2
  const flyTime = args.flyTime || 0.5
  // Ten icons stand 36 degrees apart; a draw of 0.35 turns the whole ring by three steps, to 108.
  const step = Math.round(360 / count)
  const start = step * Math.floor(random() * count)
  const layer = kv.ui.popup
  const from = layer.toLocal(fromWorldPos)
  const { x, y } = layer.toLocal(toWorldPos)

  const flights: Promise<unknown>[] = []
  const coins = []
  for (let i = 0; i < count; i++) {
    const coin = await kv.pool.aGet(PART)
    // Without another icon the burst stays smaller: those already taken still fly and are
    // returned.
    if (!coin) break
    coins.push(coin)
    coin.get(MultiStateNode)?.setState(type)
    coin.parent = layer
    coin.setPos(from.x, from.y)
    const angle = ((step * i + start) * Math.PI) / 180 // clockwise from straight up
    const far = radius * (0.6 + 0.4 * random())
    const spread = { x: from.x + far * Math.sin(angle), y: from.y + far * Math.cos(angle) }
    coin.opacity = 1
    tween(coin).to(spreadTime, { opacity: 255 }).start()
    // By default the tenth icon waits 0.36 seconds, then takes 1.15 more to arrive.
    const flight = tween(coin)
      .wait(spawnTime * i)
      .call(() => void ((type === Tili || type === Medal) && ring()))
      .to(spreadTime, spread, 'quadOut')
      .wait(preFlyTime)
      .to(flyTime, { x, y })
      .call(() => void ((type === Tili || type === Medal || type === Ticket) && ring()))
    flights.push(flight.start().done)
  }
  await Promise.all(flights)
  for (const coin of coins) kv.pool.put(coin)
}
