import { at, Particles, range } from '#engine'
import type { _Effect } from '#fight/effects/_Effect'
import { Grounded } from '#fight/effects/Grounded'
import { foes } from './pieces'
import { curve } from './Strewn'

/** How far it reaches as drawn (m), and how wide: a cone opens to all sides, a fan along the ground. */
const forms = {
  jet: { reach: 6.5, falls: 0, shape: { type: 2, angle: 3, arc: 360 } },
  cone: { reach: 7, falls: 0, shape: { type: 2, angle: 20, arc: 360 } },
  fan: { reach: 15, falls: 1.9, shape: { type: 1, angle: 0, arc: 120 } }, // out of a mouth high above the ground
  heart: { reach: 15, falls: 1.9, shape: { type: 2, angle: 22, arc: 360 } }, // of a fan
} as const

interface Tongues {
  name: string
  form: keyof typeof forms
  picture?: string
  color: string
  rate: number
  life: number // s
  size: number // m, at its end
  slow?: number // share of the way that they come
  begins?: number // share of the size
}

/** They grow on their way, and point where they fly. */
const Tongues = ({ name, form, picture = 'flame', color, rate, life, size, slow = 1, begins = 0.25 }: Tongues) => {
  const { reach, falls, shape } = forms[form]
  return (
    <node name={name}>
      <Particles
        auto={false}
        loop
        duration={0.1}
        picture={`Textures/Fight/Particle/${picture}`}
        color={color}
        rate={range(rate)}
        startLifetime={range(life * 0.85, life)}
        startSpeed={range(((reach * slow) / life) * 0.85, ((reach * slow) / life) * 1.12)}
        startSizeX={range(size * 0.8, size * 1.15)}
        gravityModifier={range(falls)}
        sizeOvertime={curve([0, begins], [0.7, 1], [1, 0.8])}
        alphaOvertime={curve([0, 1], [0.8, 1], [1, 0])}
        renderer={{ lengthScale: 1.25 }}
        shapeModule={{ ...shape, radius: 0.04, scale: { x: 1, y: 1, z: 1 } }}
      />
    </node>
  )
}

interface Props {
  name: string
  player: new () => _Effect // stretches it
  form: keyof typeof forms
  colors: [edge: string, fire: string, core?: string]
  names?: [edge: string, fire: string, core?: string]
  flakes?: string // the picture of what flies along
  ground?: string
  size?: number // of the tongues at their end, m
  children?: unknown
}

/** Fire or frost that comes out of a mouth towards +z, with its light on the ground. */
export const Breath = ({
  name,
  player: Player,
  form,
  colors: [edge, fire, core],
  names = ['Smoke', 'Fire', 'Sparkle-High'],
  flakes = 'star',
  ground = foes,
  size = 1.5,
  children,
}: Props) => (
  <node name={name}>
    <Player bodies={[at('Ground')]} lingers={0.25} />
    <node name="Ground">
      <Grounded />
      <mesh y={0.02} shape={{ make: 'effectLane', color: ground, near: form === 'jet' ? 1 : 0.2 }} material="shadow" />
    </node>
    <Tongues name={names[0]} form={form} color={edge} rate={90} life={0.52} size={size} />
    <Tongues name={names[1]} form={form} color={fire} rate={80} life={0.48} size={size * 0.8} slow={0.96} />
    {core && (
      <Tongues
        name={names[2]!}
        form={form === 'fan' ? 'heart' : form}
        color={core}
        rate={50}
        life={0.36}
        size={size * 0.55}
        slow={0.7}
      />
    )}
    {core && (
      <Tongues
        name="Sparkle01-High"
        form={form}
        picture={flakes}
        color={core}
        rate={30}
        life={0.5}
        size={size * 0.24}
      />
    )}
    {children}
  </node>
)
