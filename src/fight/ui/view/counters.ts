import { type Label, stopTweens, tween } from '#engine'
import { fight } from '#fight/runtime/current'
import { formatCountDown } from '#game/helpers/TimeHelper'
import type { FightViewBase } from './FightViewBase'

const GROWTH = 0.5 // of the bar, each second
const PULSE = 0.3 // s
const LAST_SECONDS = 5
const FULL_BOTTLE = 60 // water

/** Every frame. Gains run up, what is spent is gone at once. Labels change only with the number that they show. */
export function runCounters(view: FightViewBase, dt: number): void {
  const { progreesSpr: bar, toProgress } = view
  if (bar) bar.fill = Math.min(bar.fill + GROWTH * dt, toProgress)
  const { config } = fight
  if (!config) return
  const coin = Math.min(view.coinValue + view.coinSpeed * dt, config.coin)
  if (coin !== view.coinValue) showCoin(view, coin)
  const water = Math.min(view.waterValue + view.waterSpeed * dt, config.water)
  if (water !== view.waterValue) showWater(view, water)
}

export function showCoin(view: FightViewBase, value: number): void {
  if (Math.floor(value) !== Math.floor(view.coinValue)) write(view.coinLbl, value)
  view.coinValue = value
}
export function showWater(view: FightViewBase, value: number): void {
  if (Math.floor(value) !== Math.floor(view.waterValue)) write(view.waterLabel, value)
  view.waterValue = value
  if (view.bottleWater) view.bottleWater.fill = level(value)
}
/** The bottle is never quite empty, nor filled to the brim. */
const level = (water: number) => 0.2 + 0.62 * Math.min(1, Math.max(0, water) / FULL_BOTTLE)

const write = (label: Label | null, value: number) => {
  if (label) label.text = String(Math.floor(value))
}

/** As they are when a level begins: no number runs, nothing sways. */
export function resetCounters(view: FightViewBase): void {
  const { coinLbl, waterLabel, bottle, progreesSpr } = view
  const { coin, water } = fight.config
  if (progreesSpr) progreesSpr.fill = 0
  view.toProgress = 0
  view.coinValue = view.waterValue = Number.NaN
  showCoin(view, coin)
  showWater(view, water)
  calm(coinLbl)
  calm(waterLabel)
  view.coinAnimating = view.waterAnimating = false
  bottle?.stop()
  if (bottle) bottle.node.angle = 0
}
function calm(label: Label | null): void {
  if (!label) return
  stopTweens(label.node)
  label.node.scale = 1
}

/** A drop that comes in while the label still beats adds no beat of its own. */
export async function pulseCoin(view: FightViewBase): Promise<void> {
  if (view.coinAnimating || !view.coinLbl) return
  view.coinAnimating = true
  if (await beat(view.coinLbl, PULSE)) view.coinAnimating = false
}
export async function pulseWater(view: FightViewBase): Promise<void> {
  const { bottle, waterLabel } = view
  if (view.waterAnimating || !waterLabel) return
  view.waterAnimating = true
  bottle?.play()
  if (await beat(waterLabel, bottle?.state()?.length ?? PULSE)) view.waterAnimating = false
}
const beat = ({ node }: Label, seconds: number) =>
  tween(node)
    .to(seconds / 2, { scale: 1.5 })
    .to(seconds / 2, { scale: 1 })
    .start().done

/** The last seconds beat one by one. */
export function showRemain(view: FightViewBase, ms: number): void {
  const seconds = Math.max(0, Math.floor(ms / 1000))
  const { remain } = view
  if (!remain || seconds === view.lastSec) return
  view.lastSec = seconds
  remain.text = formatCountDown(seconds)
  if (seconds > LAST_SECONDS) return
  stopTweens(remain.node)
  remain.node.scale = 1.25
  tween(remain.node).to(0.5, { scale: 1 }, 'backInOut').start()
}
