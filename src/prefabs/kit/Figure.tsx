import { Animation, type Clip, Particles, range, type Shape, type Sizes } from '#engine'
import type { Beast, FigureRow, Person, Thing, Weapon } from '#render/clay/row'
import { carried } from './figure/anchors'
import { attack, combo } from './figure/attacks'
import type { BlowName } from './figure/blows'
import { dead, die, idle, posed, stand, walk } from './figure/clips'
import type { Pose } from './figure/moves'

export { attack, combo, hold, release, windUp } from './figure/attacks'
export * from './figure/bosses'
export { hover, idle, posed, walk } from './figure/clips'
export { moves, swings } from './figure/moves'
export * from './figure/tricks'

type Place = [x: number, y: number, z: number]
interface Common {
  name: string
  height?: number // where its health bar hangs
  fire?: Place[] // where shots begin; they never move with an arm
  clips?: Record<string, Clip>
  anchors?: Record<string, number> // nodes that go with the weapon, so far above the hand
  stance?: Pose // how it carries itself when it stands and walks
  children?: unknown
}
interface HeroProps extends Common {
  look: Omit<Person, 'plan'>
  blow?: BlowName // of the normal attack
}
interface MonsterProps extends Common {
  look: FigureRow
  blow?: BlowName
  body?: [radius: number, height: number] // that can be hit, as in the table of models
  falls?: number // seconds until it lies on the ground when it dies as a boss
  shadow?: number // radius
}

/** A hero, the lord, or who copies them. The weapon is a node of its own: it glows with the stars. */
export function Hero({
  name,
  look,
  blow = 'slash',
  height = 1.72,
  fire = [[-0.25, 0.75, 0.5]],
  clips,
  anchors,
  stance = {},
  children,
}: HeroProps) {
  const { weapon, ...body } = look
  return (
    <Body
      name={name}
      shape={{ make: 'figure', plan: 'person', rim: '#FFE7B0', ...body, sizes: { Head: 0.95, ...body.sizes } }}
      anchors={anchors}
      height={height}
      body={[0.42, 1.4]}
      fire={fire}
      clips={{
        Idle: posed(idle, stance),
        Walk: posed(walk, stance),
        Attack: attack(blow),
        Dead: dead,
        Stand: stand,
        ...clips,
      }}
      shadow={0.56}
    >
      {weapon && <Held weapon={weapon} />}
      {children}
    </Body>
  )
}

/** A monster. It leans back, so that the player sees its face. */
export function Monster({
  name,
  look,
  blow = 'lunge',
  height = 1.4,
  body = [0.45, 1.1],
  fire = [],
  clips,
  anchors,
  falls,
  shadow = 0.46,
  stance = {},
  children,
}: MonsterProps) {
  return (
    <Body
      name={name}
      shape={{ make: 'figure', rim: '#FFC9E0', lean: true, ...look }}
      anchors={anchors}
      height={height}
      body={body}
      fire={fire}
      clips={{
        Idle: posed(idle, stance),
        Walk: posed(walk, stance),
        Attack: attack(blow),
        Die: die(falls, look.sizes?.['Root']),
        ...clips,
      }}
      shadow={shadow}
    >
      {children}
    </Body>
  )
}

interface PetProps extends Pick<Common, 'name' | 'clips'> {
  look: Omit<Beast, 'plan'> | Thing
  blow?: BlowName
  lands?: number // seconds of its attack until the magic works
  glow?: Place[] // where its magic gathers meanwhile
}

/** A battle pet: it comes for one trick, larger than the fighters, and its master sees its back. */
export function Pet({ name, look, blow = 'call', lands = 0.33, glow = [[0, 1.1, 0]], clips }: PetProps) {
  return (
    <Body
      name={name}
      shape={{ make: 'figure', plan: 'beast', rim: '#FFE7B0', ...look }}
      material="pet"
      height={1.4}
      body={[0.45, 1]}
      fire={[]}
      clips={{ Idle: idle, Walk: walk, Attack: combo(lands + 0.5, [lands, blow]), ...clips }}
      shadow={0.42}
    >
      {glow.map(([x, y, z]) => (
        <node name="GlowAnchor" x={x} y={y} z={z} />
      ))}
    </Body>
  )
}

interface BodyProps extends Required<Omit<Common, 'children' | 'anchors' | 'stance'>> {
  anchors?: Record<string, number>
  shape: Shape & { sizes?: Sizes }
  body: [radius: number, height: number]
  material?: 'fighter' | 'pet'
  shadow: number
  children?: unknown
}

/** For the makers' tool that lists all bodies; players' figures do without. */
const isMeasured = import.meta.env.MODE !== 'production'
const tube = { make: 'effectOutline', kind: 'tube', color: '#FF5A4A' }

/** The nodes that every fight binds. */
const Body = ({
  name,
  shape,
  material = 'fighter',
  height,
  body: [radius, tall],
  fire,
  clips,
  anchors = {},
  shadow,
  children,
}: BodyProps) => (
  <mesh name={name}>
    <node name="HitRoot">
      <mesh name="Shadow" shape={{ make: 'shadow', radius: shadow }} material="shadow">
        <mesh
          name="Ring"
          active={false}
          y={0.07} // above what burns on the ground
          shape={{ make: 'footRing', radius: shadow + 0.12 }}
          material="shadow"
        />
      </mesh>
      <mesh
        name="DeadShadow"
        active={false}
        x={-0.1}
        shape={{ make: 'shadow', radius: shadow * 1.5, depth: shadow }}
        material="shadow"
      />
      <mesh name="AnimationRoot" shape={shape} material={material}>
        <Animation clips={carried(clips, anchors, shape.sizes ?? {})} defaultClip="Idle" auto />
        {Object.keys(anchors).map(name => (
          <node name={name} />
        ))}
        {children}
      </mesh>
      <node name="HitAnchor" y={0.62} />
    </node>
    <node name="Hp" y={height} />
    <node name="DeadEffectAnchor" y={0.2 * height} />
    {fire.map(([x, y, z], i) => (
      <node name={`FirePoint${i}`} x={x} y={y} z={z} />
    ))}
    {isMeasured && [
      <node name="Collider" active={false}>
        <mesh name="Cylinder" scaleX={2 * radius} scaleY={tall} scaleZ={2 * radius} shape={tube} material="flat" />
      </node>,
      <node name="Radius" scaleX={2 * radius} />,
    ]}
  </mesh>
)

/** The weapon in the right hand. "Glow" shows from the first star on, "Lightning" with all five. */
export const Held = ({ weapon }: { weapon: Weapon }) => (
  <node name="Weapon">
    <mesh name="Model" shape={{ make: 'weapon', weapon }} material="weapon" part="HandR" />
    <mesh name="Glow" active={false} shape={{ make: 'aura', weapon }} material="glow" part="HandR">
      <node name="Lightning" x={-0.4} y={1} z={0.12} scale={0.1}>
        <Particles
          auto={false}
          loop
          picture="Textures/Fight/Particle/bolt"
          blend="add"
          color="#ff9d8a"
          rate={range(7)}
          startLifetime={range(0.12, 0.2)}
          startSpeed={range(0)}
          startSizeX={range(4, 7)}
          startRotationZ={range(0, Math.PI * 2)}
          shapeModule={{ type: 0, radius: 0, scale: { x: 1, y: 9, z: 1 }, angle: 0, arc: 360 }}
        />
      </node>
      <node name="ParticleGlow" x={-0.4} y={1} z={0.12}>
        <Particles
          auto={false}
          loop
          picture="Textures/Fight/Particle/star"
          blend="add"
          rate={range(6)}
          startLifetime={range(0.4, 0.7)}
          startSpeed={range(0.1, 0.25)}
          startSizeX={range(0.12, 0.2)}
          alphaOvertime={{
            ...range(1),
            mode: 'curve',
            curve: [
              [0, 0],
              [0.3, 1],
              [1, 0],
            ],
          }}
          shapeModule={{ type: 0, radius: 0, scale: { x: 0.12, y: 1, z: 0.12 }, angle: 0, arc: 360 }}
        />
      </node>
    </mesh>
  </node>
)
