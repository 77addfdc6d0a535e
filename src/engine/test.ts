// Plays the game in tests: a page without browser, on a clock of its own. Nothing waits for real time.
//
//   const g = await play()                       empty canvases and cameras, 750 × 1334, clock at 0
//   const g = await play('Main', { service })    the whole game, with the game service in the same process
//   const g = await play('', { seed: 7 })        other random numbers than usual
//
// A service is any object that answers as `host.post` and `host.socket` do; its `fetch` answers for addresses of files.
import { onTestFinished } from 'vitest'
import { assets, forgetAll } from './assets.ts'
import { Camera } from './camera.ts'
import { frame, restartClock } from './clock.ts'
import { deafen } from './events.ts'
import { failed, forgetLater, hidden, host, install, shown } from './host.ts'
import { hit, touch } from './input.ts'
import { movers } from './moves.ts'
import { Node, scene } from './node.ts'
import { enter, make, type Prefab } from './prefab.ts'
import { seeded, setDice } from './random.ts'
import { resized, screen } from './screen.ts'
import { drawn, seen, tree } from './shown.ts'
import { type Service, TestPage } from './testpage.ts'
import { timers } from './timers.ts'
import { Canvas } from './ui/Canvas.ts'

export type { Service }

type Place = string | Node | { x: number; y: number }
export type Game = Awaited<ReturnType<typeof play>>

const FRAME = 1 / 60

export async function play(start = '', { seed = 1, service = {} as Service } = {}) {
  const page = new TestPage(service)
  clear()
  install(page)
  resized()

  const errors: unknown[] = []
  let asked = false
  host.onError(e => errors.push(e))
  // a promise that nobody caught is the game's affair too
  const others = process.listeners('unhandledRejection')
  const lost = (e: unknown) => failed(e, true)
  process.removeAllListeners('unhandledRejection').on('unhandledRejection', lost)
  onTestFinished(() => {
    process.off('unhandledRejection', lost)
    for (const other of others) if (other !== lost) process.on('unhandledRejection', other)
    if (errors.length && !asked) throw errors[0]
  })

  const numbers: number[] = []
  const usual = seeded(seed)
  setDice(() => numbers.shift() ?? usual())

  const node = (at: string | Node): Node => {
    const found = typeof at === 'string' ? scene.find(at) : at
    if (!found) throw new Error(`nothing is at ${at}:\n${tree(scene)}`)
    return found
  }
  const point = (at: Place) => {
    if (typeof at !== 'string' && !(at instanceof Node)) return at
    const { x, y, w, h } = node(at).worldRect()
    return { x: x + w / 2, y: y + h / 2 }
  }
  const load = (path: string) =>
    new Promise<Prefab>((resolve, reject) =>
      assets.load('prefab', path, (prefab, error) => (prefab ? resolve(prefab) : reject(error))),
    )
  let finger = { x: 0, y: 0 }

  const game = {
    /** Plays frames. Between two of them all that waits goes on, and started loads finish. */
    async run(seconds: number, dt = FRAME): Promise<void> {
      for (let left = seconds; left > 1e-9; left -= dt) {
        if (page.pass(dt)) await page.settle()
        frame(dt)
        await page.settle()
      }
    },
    async until(test: () => unknown, seconds: number): Promise<void> {
      for (let left = seconds; !test(); left -= FRAME) {
        if (left <= 0) throw new Error(`still not so after ${seconds} seconds: ${test}\n${tree(scene)}`)
        await game.run(FRAME)
      }
    },
    /** Loads a prefab, puts it there and plays a frame. */
    async open(path: string, where: string | Node): Promise<Node> {
      const made = make(await load(path))
      made.parent = node(where)
      await game.run(FRAME)
      return made
    },

    /** A real touch, felt in the next frame. An error if something covers the place. */
    tap(at: Place): void {
      const { x, y } = typeof at === 'string' || at instanceof Node ? free(node(at)) : point(at)
      game.press(x, y)
      game.lift()
    },
    press(x: number, y: number): void {
      finger = { x, y }
      touch('start', 0, x, y)
    },
    move(x: number, y: number): void {
      finger = { x, y }
      touch('move', 0, x, y)
    },
    lift(): void {
      touch('end', 0, finger.x, finger.y)
    },
    async drag(from: Place, to: Place, seconds: number): Promise<void> {
      const a = point(from)
      const b = point(to)
      const steps = Math.max(1, Math.round(seconds / FRAME))
      game.press(a.x, a.y)
      for (let i = 1; i <= steps; i++) {
        await game.run(FRAME)
        game.move(a.x + ((b.x - a.x) * i) / steps, a.y + ((b.y - a.y) * i) / steps)
      }
      await game.run(FRAME)
      game.lift()
      await game.run(FRAME)
    },

    seen, // the texts that a player could read now
    drawn, // the visible nodes in drawing order
    tree, // a subtree as text
    heard: (): readonly string[] => page.heard, // the sounds that play now
    /** What the scene carries. Whatever grows here from round to round is never let go. */
    burden() {
      const nodes = allBelow(scene)
      const listeners = nodes.reduce((sum, { _ears }) => sum + (_ears?.length ?? 0), 0)
      return { nodes: nodes.length, listeners, timers: timers.length, moves: movers.length }
    },

    /** An asset, or a bundle '@name', that arrives later. */
    late: (path: string, seconds: number): void => void page.late.set(path, seconds),
    /** One that fails to load. */
    broken: (path: string): void => void page.late.set(path, Number.POSITIVE_INFINITY),

    /** The player looks elsewhere: no frames, but the clocks run on. */
    async hide(seconds: number): Promise<void> {
      hidden()
      page.pass(seconds)
      await page.settle()
      shown()
    },
    resize(w: number, h: number, safe = page.page.safe): void {
      page.page = { w, h, safe }
      resized()
    },
    /** The next values of `random()`. */
    dice: (...next: number[]): void => void numbers.push(...next),
    /** What reached `host.onError`. A test that doesn't ask fails by it. */
    errors(): unknown[] {
      asked = true
      return errors
    },
  }
  if (start) enter(await load(start))
  else emptyStage()
  await page.settle()
  return game
}

/** As if the page had just been opened. */
function clear(): void {
  for (const child of scene.children) child.destroy()
  for (const part of [...scene._parts]) part.destroy()
  deafen(scene)
  movers.length = 0
  forgetLater()
  forgetAll()
  restartClock()
}

function emptyStage(): void {
  const place = (name: string, parent: Node) => {
    const node = new Node(name)
    node.parent = parent
    return node
  }
  place('CanvasBg', scene).add(Canvas).order = -1
  place('FightArea', scene)
  const rig = place('Camera', scene)
  rig.setPos(0, 150, 131.650158)
  const eye = place('MainCamera', rig)
  eye.rotX = -45
  eye.add(Camera).height = (13 * screen.h) / 1334
  const canvas = place('Canvas', scene)
  canvas.add(Canvas)
  for (const name of ['View', 'Effect', 'Popup', 'Loading', 'Alert']) place(name, canvas).setSize(screen.w, screen.h)
}

const allBelow = (node: Node): Node[] => [node, ...node.children.flatMap(allBelow)]

/** Where a finger can reach it: in the middle, else at its upper or lower edge, as behind a popup's panel. */
function free(aim: Node): { x: number; y: number } {
  const { x, y, w, h } = aim.worldRect()
  const reaches = (share: number) => {
    const top = hit(x + w / 2, y + h * share)
    return !!top && related(top, aim)
  }
  const share = [0.5, 0.98, 0.02].find(reaches)
  if (share === undefined) {
    const top = hit(x + w / 2, y + h / 2)
    throw new Error(`${top ? top.path : 'nothing'} takes the tap on ${aim.path}`)
  }
  return { x: x + w / 2, y: y + h * share }
}

/** A tap on a button's text is a tap on the button. */
function related(a: Node, b: Node): boolean {
  for (let up: Node | null = a; up; up = up.parent) if (up === b) return true
  for (let up: Node | null = b; up; up = up.parent) if (up === a) return true
  return false
}
