import { Particles, type Range, range } from '#engine'
import { curve, fades } from '#prefabs/kit/Effect'

const rises = curve([0, 0.2], [0.15, 1.1], [0.25, 1], [1, 0.9])

interface Props {
  name: string
  picture: string
  color: string
  rate: number
  life: Range
  size: Range
  up: number // m
  speed?: number
  turn?: Range // radians
}

/** Born all along the front, and left behind. */
const Grown = ({ name, picture, color, rate, life, size, up, speed = 0, turn = range(0) }: Props) => (
  <node name={name} y={up} rotX={-90}>
    <Particles
      auto={false}
      loop
      local={false}
      picture={picture && `Textures/Fight/Particle/${picture}`}
      color={color}
      rate={range(rate)}
      startLifetime={life}
      startSizeX={size}
      startSpeed={range(speed)}
      startRotationZ={turn}
      sizeOvertime={rises}
      alphaOvertime={fades}
      shapeModule={{ type: 0, radius: 0, scale: { x: 1, y: 0.5, z: 0 }, angle: 0, arc: 360 }}
    />
  </node>
)

/** Ice grows out of the ground, row after row. */
export default (
  <node name="ShenHaiJuRenIce">
    <Grown name="Glow" picture="" color="#8FDBFF" rate={14} life={range(0.5)} size={range(0.9, 1.3)} up={0.1} />
    <Grown
      name="Sharp"
      picture="spark"
      color="#BFEAFF"
      rate={30}
      life={range(0.8, 1.1)}
      size={range(0.7, 1.2)}
      up={0.4}
      turn={range(-0.35, 0.35)}
    />
    <Grown
      name="Snow"
      picture="puff"
      color="#F4FBFF"
      rate={24}
      life={range(0.6, 0.9)}
      size={range(0.3, 0.5)}
      up={0.1}
    />
    <Grown
      name="SnowFall"
      picture="snow"
      color="#FFFFFF"
      rate={20}
      life={range(0.5, 0.8)}
      size={range(0.1, 0.2)}
      up={0.5}
      speed={1.2}
    />
    <Grown
      name="Flare"
      picture="star"
      color="#FFFFFF"
      rate={12}
      life={range(0.2, 0.4)}
      size={range(0.3, 0.6)}
      up={0.6}
    />
  </node>
)
