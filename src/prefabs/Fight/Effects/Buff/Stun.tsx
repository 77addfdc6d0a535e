import { Animation, type Clip } from '#engine'

const stars = [0, 1, 2]
const STEPS = 12

/** Three places of one flat circle; those behind are smaller. */
const round: Clip = { length: 1, loop: true, tracks: {} }
for (const i of stars) {
  const points = Array.from({ length: STEPS + 1 }, (_, step) => {
    const turn = (step / STEPS + i / 3) * 2 * Math.PI
    return { time: step / STEPS, x: Math.cos(turn) * 24, y: Math.sin(turn) * 7, scale: 0.85 - Math.sin(turn) * 0.2 }
  })
  for (const key of ['x', 'y', 'scale'] as const) round.tracks[`${i}.${key}`] = points.map(p => [p.time, p[key]])
}

/** Stars turn around his head. */
export default (
  <node name="Stun" w={60} h={30}>
    <Animation clips={{ Round: round }} defaultClip="Round" auto />
    {stars.map(i => (
      <sprite name={`${i}`} w={22} h={22} frame="Textures/UI/icon/star" />
    ))}
  </node>
)
