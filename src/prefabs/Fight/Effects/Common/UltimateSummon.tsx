import { Particles, range } from '#engine'
import { fades } from '#prefabs/kit/Effect'

const round = { type: 3, radius: 0.2, scale: { x: 1, y: 1, z: 1 }, angle: 0, arc: 360 } as const

/** Rays, a ring and sparks behind a hero who gathers all his strength; the class gives them the colour of his grade. */
export default (
  <node name="UltimateSummon">
    <node name="Aura">
      <Particles
        auto={false}
        duration={0.4}
        rate={range(8)}
        picture="Textures/Fight/Particle/ring"
        startLifetime={range(0.5)}
        startSpeed={range(0)}
        startSizeX={range(2.2)}
        sizeOvertime={{
          ...range(1),
          mode: 'curve',
          curve: [
            [0, 0.3],
            [1, 1.2],
          ],
        }}
        alphaOvertime={fades}
      />
    </node>
    <node name="Spikes">
      <Particles
        auto={false}
        duration={0.35}
        rate={range(50)}
        picture="Textures/Fight/Particle/spark"
        startLifetime={range(0.25, 0.4)}
        startSpeed={range(4, 7)}
        startSizeX={range(0.3, 0.5)}
        alphaOvertime={fades}
        shapeModule={{ ...round, radius: 0.5 }}
        renderer={{ lengthScale: 2 }}
      />
    </node>
    <node name="Sparkle">
      <Particles
        auto={false}
        duration={0.5}
        rate={range(24)}
        picture="Textures/Fight/Particle/star"
        startLifetime={range(0.4, 0.6)}
        startSpeed={range(1, 2.4)}
        startSizeX={{
          ...range(1),
          mode: 'curve',
          multiplier: 0.34,
          curve: [
            [0, 1],
            [1, 0.6],
          ],
        }}
        startRotationZ={range(0, 6.28)}
        alphaOvertime={fades}
        shapeModule={round}
      />
    </node>
  </node>
)
