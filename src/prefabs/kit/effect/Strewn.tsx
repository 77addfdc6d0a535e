import { Particles, type Range, range } from '#engine'

type Span = number | [least: number, most: number]
const span = (value: Span) => (typeof value === 'number' ? range(value) : range(...value))
const radians = (degrees: number) => (degrees * Math.PI) / 180
const angle = (value: Span) => span(Array.isArray(value) ? [radians(value[0]), radians(value[1])] : radians(value))

export const curve = (...points: [share: number, factor: number][]): Range => ({
  ...range(1),
  mode: 'curve',
  curve: points,
})
export const fades = curve([0, 1], [0.65, 1], [1, 0])
export const shrinks = curve([0, 1], [0.5, 0.85], [1, 0])
export const swells = curve([0, 0.4], [0.3, 1], [1, 1.15])

export interface StrewnProps {
  name?: string
  picture?: string // of Textures/Fight/Particle
  color: string
  count?: number // in a burst; a second, when they keep coming
  keeps?: boolean
  delay?: number // s
  life?: Span
  size?: Span
  speed?: Span
  from?: number // metres around their place
  up?: number // degrees that they spread on their way up; else they fly to all sides
  ahead?: number // the same towards +z
  flat?: boolean // along the ground
  falls?: number // share of the world's gravity
  turn?: Span // degrees
  long?: number // they point where they fly, and are so much longer
  grows?: Range
  alpha?: Range
  behind?: boolean // they stay where they were born
  glows?: boolean
  x?: number
  y?: number
}

const BURST = 0.06 // s in which all of a burst are born
const CLOSER = 1 // m up and towards the player, which is the same place of the screen, but in front of bodies

/** Many small things that fly about. */
export function Strewn(p: StrewnProps) {
  const { picture = 'star', keeps, count = 6, from = 0.05, up, ahead, flat, behind, x = 0, y = 0 } = p
  const type = (up ?? ahead) !== undefined ? 2 : flat ? 1 : 3
  const closer = flat || behind ? 0 : CLOSER
  return (
    <node
      name={p.name ?? picture.charAt(0).toUpperCase() + picture.slice(1)}
      x={x}
      y={y + closer}
      z={closer}
      rotX={type === 3 || ahead !== undefined ? 0 : -90}
    >
      <Particles
        auto={false}
        loop={keeps}
        duration={keeps ? 0.1 : BURST}
        picture={picture && `Textures/Fight/Particle/${picture}`}
        blend={p.glows ? 'add' : 'normal'}
        color={p.color}
        local={!behind}
        startDelay={range(p.delay ?? 0)}
        rate={range(keeps ? count : count / BURST)}
        startLifetime={span(p.life ?? [0.3, 0.5])}
        startSizeX={span(p.size ?? [0.15, 0.25])}
        startSpeed={span(p.speed ?? 0)}
        gravityModifier={range(p.falls ?? 0)}
        startRotationZ={angle(p.turn ?? [0, 360])}
        sizeOvertime={p.grows ?? shrinks}
        alphaOvertime={p.alpha ?? fades}
        shapeModule={{ type, radius: from, scale: { x: 1, y: 1, z: 1 }, angle: up ?? ahead ?? 0, arc: 360 }}
        renderer={{ lengthScale: p.long ?? 1 }}
      />
    </node>
  )
}

// ── the usual ones; whatever is given counts more ──

/** Clouds of paper smoke. */
export const Puffs = (p: StrewnProps) => (
  <Strewn
    picture="puff"
    count={7}
    from={0.25}
    life={[0.35, 0.55]}
    size={[0.4, 0.65]}
    speed={[0.7, 1.3]}
    turn={[-40, 40]}
    grows={swells}
    {...p}
  />
)
/** The same along the ground. */
export const Dust = (p: StrewnProps) => <Puffs flat count={10} size={[0.2, 0.34]} speed={[0.8, 1.4]} y={0.1} {...p} />
/** Sparks that burst out of a blow. */
export const Sparks = (p: StrewnProps) => <Strewn count={6} life={[0.2, 0.35]} speed={[2, 3.6]} {...p} />

/** What flies when the ground breaks. */
export const Stones = (p: StrewnProps) => (
  <Strewn picture="stone" count={10} up={35} speed={[1, 1.8]} falls={0.4} size={[0.07, 0.13]} {...p} />
)

/** Signs that rise around somebody. */
export const Rising = (p: StrewnProps) => (
  <Strewn up={0} count={6} from={0.4} life={[0.5, 0.8]} size={[0.18, 0.28]} speed={[1.2, 2]} turn={[-12, 12]} {...p} />
)
/** What a flying thing loses on its way. */
export const Trail = (p: StrewnProps) => (
  <Strewn keeps behind count={12} life={[0.22, 0.36]} size={[0.2, 0.36]} {...p} />
)
