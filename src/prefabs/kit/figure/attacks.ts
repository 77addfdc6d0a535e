import type { Clip } from '#engine'
import { type Blow, type BlowName, blows } from './blows'
import { moves, type Pose, swings } from './moves'

/** The shares of an attack: 45 % wind-up, 15 % blow, 40 % back. It lands when `attacks` in data/fighters.ts says. */
export const ATTACK = 0.8
export const attack = (name: BlowName, seconds = ATTACK): Clip => {
  const { raised, struck } = blows[name] as Blow
  return moves([
    [0, null],
    [seconds * 0.45, raised],
    [seconds * 0.6, struck, 'quick'],
    [seconds * 0.68, struck],
    [seconds, atRest(struck)],
  ])
}

/** Several blows, each landing at its second; the figure stands still again at `seconds`. */
export function combo(seconds: number, ...strikes: [lands: number, blow: BlowName][]): Clip {
  const steps: Parameters<typeof moves>[0] = [[0, null]]
  let turns = 0
  strikes.forEach(([lands, name], i) => {
    const before = i ? strikes[i - 1]![0] : 0
    const gap = lands - before
    const { raised, struck } = blows[name] as Blow
    // a whole turn takes longer than a blow
    const whirls = name === 'whirl'
    const swing = whirls ? Math.min(0.4, gap * 0.5) : Math.min(0.1, gap * 0.35)
    steps.push([before + Math.max(gap - swing * 1.5, gap * 0.5), spun(raised, turns)])
    steps.push([lands, spun(struck, turns), whirls ? 'even' : 'quick'])
    if (whirls) turns += 360
  })
  const last = strikes[strikes.length - 1]!
  const struck = spun((blows[last[1]] as Blow).struck, turns - (last[1] === 'whirl' ? 360 : 0))
  const hold = Math.min(last[0] + 0.12, (last[0] + seconds) / 2)
  steps.push([hold, struck], [seconds, atRest(struck)])
  return moves(steps)
}

/** After whole turns a figure stands as before: it needn't turn back. */
const spun = (pose: Pose, turns: number): Pose =>
  turns ? { ...pose, 'Body.rotY': (pose['Body.rotY'] ?? 0) + turns } : pose
const atRest = (pose: Pose): Pose => ({ 'Body.rotY': Math.round((pose['Body.rotY'] ?? 0) / 360) * 360 })

/** Winds up and stays so, until another clip plays. */
export const windUp = (name: BlowName, seconds: number): Clip =>
  moves([
    [0, null],
    [seconds, blows[name].raised],
  ])

/** Holds the wound-up pose or that of the blow, and trembles with the effort. */
export const hold = (name: BlowName, which: keyof Blow = 'struck'): Clip => {
  const pose = (blows[name] as Blow)[which]
  return swings(0.24, turn => {
    const w = Math.sin(turn * 2 * Math.PI)
    return { ...pose, 'Body.rotZ': 1.5 * w, 'Body.y': 0.012 * w, 'Back.rotX': (pose['Back.rotX'] ?? 0) + 5 * w }
  })
}

/** From the wound-up pose: strikes, and stands still again. */
export const release = (name: BlowName, seconds: number): Clip => {
  const { raised, struck } = blows[name] as Blow
  const lands = Math.min(0.12, seconds * 0.35)
  return moves([
    [0, raised],
    [lands, struck, 'quick'],
    [lands + (seconds - lands) * 0.4, struck],
    [seconds, atRest(struck)],
  ])
}
