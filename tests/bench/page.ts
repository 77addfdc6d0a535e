// The heaviest fight, in a page of its own: `heaviestFight.ts` opens it and calls what `window.bench` offers.
import '../../src/files'
import { scene } from '#engine'
import { Fight } from '#fight/runtime/Fight'
import { NetSync } from '#fight/runtime/NetSync'
import { clock, frame, steps } from '../../src/engine/clock'
import { start } from '../../src/render/start'
import fightPage, { holdFrames } from '../page/fight.page'
import { Crowd } from './Crowd'
import { Direct } from './Direct'
import { median, quantile } from './figures'

const WARM = 1800 // frames, until everything has been compiled and all pools are full
const STEP = 1 / 60 // s

const nextFrame = window.requestAnimationFrame.bind(window)
const stage = (await start())!
// beginners get no gifts, which would hold the fight up
await fightPage(new URLSearchParams({ team: '13,15,03,20', stars: '5', fights: '1' }), stage)
await stage.open3d()
holdFrames() // from now on they are ours
while (!Fight.inst.logic.levelStarted) await playOn(10)
const crowd = new Crowd(Fight.inst)
const calls = countCalls(stage.gl)

async function play(frames: number, act: (i: number) => void): Promise<void> {
  for (let i = 0; i < frames; i++)
    await new Promise<void>(go =>
      nextFrame(() => {
        act(i)
        go()
      }),
    )
}
function playOn(frames: number): Promise<void> {
  return play(frames, () => {
    frame(STEP)
    stage.draw()
  })
}

/** Adds the time that each call takes to what stands in `spent`. */
function timed<T extends string>(of: any, name: string, spent: Record<T, number>, as: T): void {
  const run = of[name]
  of[name] = (...args: unknown[]) => {
    const begun = performance.now()
    const result = run.apply(of, args)
    spent[as] += performance.now() - begun
    return result
  }
}

/** Script time of the parts of a frame in ms, at the median. */
async function measureFight(frames: number) {
  const spent = { hooks: 0, rest: 0 }
  for (const step of ['start', 'update', 'lateUpdate']) timed(steps, step, spent, 'hooks')
  for (const step of ['touches', 'timers', 'moves', 'layout']) timed(steps, step, spent, 'rest')
  let turns = 0
  Fight.inst.onPreTurnFrame = () => void turns++
  await playOn(WARM)

  const all = { whole: [] as number[], hooks: [] as number[], rest: [] as number[], drawing: [] as number[] }
  const there: ReturnType<Crowd['count']>[] = []
  calls.count = 0
  await play(frames, i => {
    Object.assign(spent, { hooks: 0, rest: 0 })
    const before = turns
    frame(STEP)
    const begun = performance.now()
    stage.draw()
    const drawing = performance.now() - begun
    // the budget is that of a frame in which the fight has its turn
    if (turns > before) all.hooks.push(spent.hooks)
    all.rest.push(spent.rest)
    all.drawing.push(drawing)
    all.whole.push(spent.hooks + spent.rest + drawing)
    if (i % 30 === 0) there.push(crowd.count())
  })
  const usual = (what: keyof (typeof there)[0]) => median(there.map(each => each[what]))
  return {
    there: { fighters: usual('fighters'), shots: usual('shots'), effects: usual('effects'), numbers: usual('numbers') },
    hooks: median(all.hooks),
    rest: median(all.rest),
    drawing: median(all.drawing),
    whole: median(all.whole),
    late: quantile(all.whole, 0.99),
    calls: calls.count / frames,
  }
}

/** Without a graphics card drawing takes longer than all the rest: one triangle of each figure keeps the script going. */
function countCalls(gl: WebGL2RenderingContext): { count: number } {
  const calls = { count: 0 }
  const flat = gl.drawElements.bind(gl)
  const solid = gl.drawElementsInstanced.bind(gl)
  gl.drawElements = (...how) => {
    calls.count++
    flat(...how)
  }
  gl.drawElementsInstanced = (mode, _count, type, offset) => {
    calls.count++
    solid(mode, 3, type, offset, 1)
  }
  return calls
}

/** The same scene, moved through our nodes and by hand in turn: how many times as long do the nodes take? */
async function compare(frames: number): Promise<number> {
  const bodies = Fight.inst.presentation.fightArea.children.filter(node => node.active)
  const marks = ['Hud', 'DamageText'].flatMap(name => scene.all(name)).map(({ node }) => node)
  const shown = marks.filter(node => node.activeInTree)
  const places = new Map([...bodies, ...shown].map(node => [node, node.pos]))
  const direct = new Direct(stage)
  const through = {
    move3d: (n: any, x: number, z: number) => n.setPos(x, n.y, z),
    move2d: (n: any, x: number, y: number) => n.setPos(x, y),
  }
  const move = (mover: typeof through | Direct, time: number) => {
    bodies.forEach((node, i) => {
      const { x, z } = places.get(node)!
      mover.move3d(node, x + Math.sin(time + i), z + Math.cos(time + i))
    })
    shown.forEach((node, i) => {
      const { x, y } = places.get(node)!
      mover.move2d(node, x + 30 * Math.sin(time + i), y + 30 * Math.cos(time + i))
    })
  }
  const ours: number[] = []
  const plain: number[] = []
  await play(WARM + 2 * frames, i => {
    const begun = performance.now()
    if (i % 2) {
      move(direct, i * STEP)
      direct.draw()
    } else {
      move(through, i * STEP)
      steps.moves(clock.dt)
      stage.draw()
    }
    if (i >= WARM) (i % 2 ? plain : ours).push(performance.now() - begun)
  })
  return median(ours) / median(plain)
}

/** Turns of a fight that nobody draws, in ms: without a graphics card drawing takes the processor's caches away. */
async function measureTurns(frames: number): Promise<{ usual: number; late: number }> {
  const sync = NetSync.inst
  const spent: number[] = []
  const { onUpdate } = sync
  const { onPreTurnFrame } = Fight.inst
  let isTurn = false
  Fight.inst.onPreTurnFrame = () => {
    isTurn = true
  }
  sync.onUpdate = dt => {
    isTurn = false
    const begun = performance.now()
    onUpdate.call(sync, dt)
    if (isTurn) spent.push(performance.now() - begun)
  }
  for (let i = 0; i < WARM + frames; i++) {
    if (i === WARM) spent.length = 0
    frame(STEP)
    if (i % 10 === 0) await new Promise(go => setTimeout(go)) // what loads comes in
  }
  Object.assign(sync, { onUpdate })
  Object.assign(Fight.inst, { onPreTurnFrame })
  return { usual: median(spent), late: quantile(spent, 0.99) }
}

declare global {
  interface Window {
    bench?: {
      measureFight: typeof measureFight
      measureTurns: typeof measureTurns
      compare: typeof compare
      playOn: typeof playOn
    }
  }
}
window.bench = { measureFight, measureTurns, compare, playOn }
