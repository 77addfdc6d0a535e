import { Particles, range } from '#engine'
import { ZhuBaJieSkill02Effect } from '#fight/effects/variants'
import { curve } from '#prefabs/kit/Effect'

interface Rings {
  name: string
  picture: string
  color: string
  rate: number
  size: [number, number]
}

/** Rings that lie level, rise and grow: together they are a funnel. */
const Rings = ({ name, picture, color, rate, size }: Rings) => (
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
      velocityOvertimeModule={{ x: range(0), y: range(5.2), z: range(0) }}
      shapeModule={{ type: 3, radius: 0.12, scale: { x: 1, y: 1, z: 1 }, angle: 0, arc: 360 }}
    />
  </node>
)

/** A storm 3.5 m wide and 5 m high. */
export default (
  <node name="ZhuBaJieSkill02">
    <ZhuBaJieSkill02Effect />
    <mesh name="Shadow" shape={{ make: 'shadow', radius: 1.2 }} material="shadow" />
    <Rings name="Wind" picture="ring" color="#8FE0D0" rate={26} size={[3.2, 3.8]} />
    <Rings name="Inner" picture="ring" color="#FFFFFF" rate={14} size={[2.2, 2.8]} />
    <Rings name="Clods" picture="stone" color="#B97A45" rate={12} size={[0.3, 0.6]} />
  </node>
)
