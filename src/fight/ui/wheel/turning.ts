import { type Node, random, stopTweens, tween } from '#engine'
import { gb } from '#game/gb'

const SLOT = 45 // degrees
const TURNS = 3
const SPEED = 720 // degrees a second, all in all
const SPREAD = 20 // how far from a slot's middle it may stop
const COPIES = 15 // ticks that sound together

/** Gathers speed, and runs out slowly. */
const spinning = (time: number): number => {
  const x = 2 * time
  return x < 1 ? x * x * 0.5 : 0.5 * (2 - 2 ** (-10 * (x - 1)))
}

/** Turns the wheel onward until that slot is at the top. False when something stopped it. */
export function turnTo(slot: number, wheel: Node, pointer: Node): Promise<boolean> {
  const from = wheel.angle
  const now = from % 360
  const target = SLOT * slot + (2 * random() - 1) * SPREAD
  const way = target - now + (target < now ? 360 : 0) + 360 * TURNS
  const slotsPassed = () => Math.floor((wheel.angle + SLOT / 2) / SLOT)
  let passed = slotsPassed()
  const tick = (share: number) => {
    if (slotsPassed() === passed) return
    passed = slotsPassed()
    flick(pointer, share < 0.5 ? 2 * share : 2 * (1 - share))
  }
  return tween(wheel)
    .to(way / SPEED, { angle: from + way }, spinning, tick)
    .start().done
}

/** A slot's edge strikes the pointer. */
function flick(pointer: Node, strength: number): void {
  stopTweens(pointer)
  pointer.angle = -40 * strength - 5
  tween(pointer).to(0.05, { angle: 0 }).start()
  gb.AudioHelper.playEffect('turnplate', false, COPIES)
}
