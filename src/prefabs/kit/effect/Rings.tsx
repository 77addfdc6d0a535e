import { Particles, range } from '#engine'
import { curve } from './Strewn'

interface Props {
  name: string
  picture?: string
  color: string
  rate: number
  size: [number, number]
  up?: number // m a second
}

/** Rings that lie level, rise and grow: together they are a funnel. */
export const Rings = ({ name, picture = 'ring', color, rate, size, up = 5.2 }: Props) => (
  <node name={name} y={0.2}>
    <Particles
      auto={false}
      loop
      duration={0.1}
      picture={`Textures/Fight/Particle/${picture}`}
      color={color}
      rate={range(rate)}
      startLifetime={range(0.9)}
      startSpeed={range(0)}
      startSizeX={range(...size)}
      startRotationX={range(-Math.PI / 2)}
      startRotationZ={range(0, 6.28)}
      sizeOvertime={curve([0, 0.25], [1, 1])}
      alphaOvertime={curve([0, 0], [0.1, 1], [0.8, 0.9], [1, 0])}
      velocityOvertimeModule={{ x: range(0), y: range(up), z: range(0) }}
      shapeModule={{ type: 3, radius: 0.12, scale: { x: 1, y: 1, z: 1 }, angle: 0, arc: 360 }}
    />
  </node>
)
