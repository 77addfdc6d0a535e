import { Particles, range } from '#engine'
import { fades, shrinks } from '#prefabs/kit/Effect'

/** Something light on its way to a friend. */
export default (
  <node name="CommonPath">
    <node name="Particle">
      <Particles
        auto={false}
        loop
        picture="Textures/Fight/Particle/star"
        local={false}
        rate={range(60)}
        duration={0.1}
        startLifetime={range(0.25, 0.45)}
        startSpeed={range(0.2)}
        startSizeX={range(0.3, 0.5)}
        startRotationZ={range(0, 6.28)}
        sizeOvertime={shrinks}
        alphaOvertime={fades}
        shapeModule={{ type: 3, radius: 0.12, scale: { x: 1, y: 1, z: 1 }, angle: 0, arc: 360 }}
      />
    </node>
  </node>
)
