// What shows for a moment in fights. An effect is made of pieces, drawn one metre wide: it grows to whatever it marks.
import { Animation, at, type Mesh, Particles, type Range, range, type Shape } from '#engine'
import { _Effect } from '#fight/effects/_Effect'

export type Track = number[][] // [second, value]

/** A flat shape of an effect, and how it moves. */
export interface Piece {
  shape: Shape
  material?: Mesh['material']
  ground?: boolean // lies there; else it stands and faces the player
  at?: [x: number, y: number, z: number]
  turn?: number // degrees: about the vertical on the ground, else clockwise
  size?: number
  moves?: Partial<
    Record<'scale' | 'scaleX' | 'scaleY' | 'scaleZ' | 'x' | 'y' | 'z' | 'rotY' | 'rotZ' | 'opacity', Track>
  >
}

const CLOSER = 1.5 // towards the player, so that bodies don't hide it; its place on the screen stays the same

interface Props {
  name: string
  player?: new () => _Effect
  pieces?: Piece[]
  loop?: boolean // its clip, for what stays a while
  children?: unknown // particles, and whatever has a name
}

export function Effect({ name, player: Player = _Effect, pieces = [], loop, children }: Props) {
  const tracks: Record<string, Track> = {}
  const parts: Record<'Ground' | 'Front', any[]> = { Ground: [], Front: [] }
  pieces.forEach(({ shape, material, ground, at = [0, 0, 0], turn = 0, size = 1, moves = {} }, i) => {
    const where = ground ? 'Ground' : 'Front'
    const [x, y, z] = at
    const grown = (key: string, track: Track) =>
      key.startsWith('scale') ? track.map(([time, value]) => [time!, value! * size]) : track
    for (const [key, track] of Object.entries(moves)) tracks[`${where}/${i}.${key}`] = grown(key, track)
    parts[where].push(
      <mesh
        name={`${i}`}
        x={x}
        y={y + (ground ? 0.02 : 0)}
        z={z + (ground ? 0 : CLOSER)}
        rotY={ground ? turn : 0}
        rotZ={ground ? 0 : -turn}
        scale={size}
        shape={shape}
        material={material ?? (ground ? 'shadow' : 'flat')}
      />,
    )
  })
  const bodies = (['Ground', 'Front'] as const).filter(where => parts[where].length)
  const length = Math.max(0, ...Object.values(tracks).map(track => track.at(-1)![0]!))
  return (
    <node name={name}>
      <Player bodies={bodies.map(where => at(where))} />
      {length > 0 && <Animation clips={{ In: { length, loop, tracks } }} defaultClip="In" />}
      {bodies.map(where => (
        <node name={where} rotX={where === 'Front' ? -45 : 0}>
          {parts[where]}
        </node>
      ))}
      {children}
    </node>
  )
}

// ── how pieces move ──

/** Jumps to its size and is gone. */
export const pop = (seconds: number, from = 0.5, delay = 0): Piece['moves'] => ({
  scale: [
    [delay, from],
    [delay + seconds * 0.4, 1],
    [delay + seconds, 1.08],
  ],
  opacity: [
    [0, delay ? 0 : 255],
    [delay, delay ? 0 : 255],
    [delay + 0.01, 255],
    [delay + seconds * 0.7, 255],
    [delay + seconds, 0],
  ],
})

/** Spreads and fades, as a wave does. */
export const spread = (seconds: number, from = 0.2, delay = 0): Piece['moves'] => ({
  scale: [
    [delay, from],
    [delay + seconds * 0.5, from + (1 - from) * 0.8],
    [delay + seconds, 1],
  ],
  opacity: [
    [delay, delay ? 0 : 255],
    [delay + 0.01, 255],
    [delay + seconds * 0.5, 200],
    [delay + seconds, 0],
  ],
})

// ── particles ──

const curve = (...points: [share: number, factor: number][]): Range => ({ ...range(1), mode: 'curve', curve: points })
export const fades = curve([0, 1], [0.65, 1], [1, 0])
export const shrinks = curve([0, 1], [0.5, 0.85], [1, 0])
export const swells = curve([0, 0.4], [0.3, 1], [1, 1.15])

type Span = number | [least: number, most: number]
const span = (value: Span) => (typeof value === 'number' ? range(value) : range(...value))

interface Strewn {
  name: string
  picture: string // of Textures/Fight/Particle
  color: string
  count: number // in a burst; a second, when they keep coming
  keeps?: boolean
  delay?: number
  life: Span
  size: Span
  speed?: Span
  from?: number // metres around their place
  cone?: number // degrees upwards; else to all sides
  flat?: boolean // along the ground
  falls?: number // share of the world's gravity
  turn?: Span // degrees
  grows?: Range
  alpha?: Range
  behind?: boolean // they stay where they were born
  glows?: boolean
  y?: number
  z?: number
}

const BURST = 0.06 // s in which all of a burst are born

/** Many small things that fly about. */
export function Strewn(p: Strewn) {
  const { from = 0.05, cone, flat, y = 0, z = 0 } = p
  const type = cone !== undefined ? 2 : flat ? 1 : 3
  const degrees = (value: Span) => span(Array.isArray(value) ? [radians(value[0]), radians(value[1])] : radians(value))
  return (
    <node name={p.name} y={y} z={z} rotX={type === 3 ? 0 : -90}>
      <Particles
        auto={false}
        loop={p.keeps}
        duration={p.keeps ? 0.1 : BURST}
        picture={`Textures/Fight/Particle/${p.picture}`}
        blend={p.glows ? 'add' : 'normal'}
        color={p.color}
        local={!p.behind}
        startDelay={range(p.delay ?? 0)}
        rate={range(p.keeps ? p.count : p.count / BURST)}
        startLifetime={span(p.life)}
        startSizeX={span(p.size)}
        startSpeed={span(p.speed ?? 0)}
        gravityModifier={range(p.falls ?? 0)}
        startRotationZ={degrees(p.turn ?? [0, 360])}
        sizeOvertime={p.grows ?? shrinks}
        alphaOvertime={p.alpha ?? fades}
        shapeModule={{ type, radius: from, scale: { x: 1, y: 1, z: 1 }, angle: cone ?? 0, arc: 360 }}
      />
    </node>
  )
}
const radians = (degrees: number) => (degrees * Math.PI) / 180

// ── what flies ──

interface ShotProps {
  name: string
  body?: string // the node that its class shows and hides
  color: string
  rim?: string
  core?: string
  tail?: number // as many widths long
  children?: unknown
}

/** Its track grows as it leaves the hand. */
const leaving = (tail: number) => ({
  length: 0.3,
  tracks: {
    'Tail.scaleZ': [
      [0, 0.1],
      [0.3, tail],
    ],
  },
})

/** A ball of light that flies towards −z. */
export const Shot = ({ name, body = 'Body', tail = 5, children, ...tones }: ShotProps) => (
  <node name={name}>
    <_Effect bodies={[at(`Container/${body}`)]} />
    <mesh name="Shadow" shape={{ make: 'shadow', radius: 0.16 }} material="shadow" />
    <node name="Container">
      <node name={body}>
        <Animation clips={{ Leave: leaving(tail) }} defaultClip="Leave" auto />
        <mesh name="Tail" z={0.1} shape={{ make: 'effectTrack', ...tones }} material="flat" />
        <mesh name="Head" shape={{ make: 'effectShot', ...tones }} material="flat" />
      </node>
      {children}
    </node>
  </node>
)
