import { Animation, Particles, range } from '#engine'
import { Grounded } from '#fight/effects/Grounded'
import { fades, track } from '#prefabs/kit/Effect'

const round = { type: 3, radius: 0.2, scale: { x: 1, y: 1, z: 1 }, angle: 0, arc: 360 } as const

/**
 * The road grows dark, and rays, a ring and sparks surround a hero who gathers all his strength; the class gives them the
 * colour of his grade.
 */
export default (
  <node name="UltimateSummon">
    <Animation
      clips={{
        In: {
          length: 0.98,
          tracks: {
            'Ground/Night.opacity': track([0, 0], [0.1, 150], [0.85, 150], [0.98, 0]),
            'Ground/Rays.scale': track([0, 2], [0.14, 13], [0.45, 16], [0.95, 3]),
            'Ground/Rays.opacity': track([0, 0], [0.06, 130], [0.8, 130], [0.98, 0]),
            'Ground/Rays.rotY': track([0, 0], [0.98, 60]),
          },
        },
      }}
      defaultClip="In"
    />
    <node name="Ground" z={-1.5}>
      <Grounded />
      <mesh
        name="Night"
        scale={60}
        shape={{ make: 'effectRing', color: '#1E1230', fill: 1, dashes: 0 }}
        material="shadow"
      />
      <mesh
        name="Rays"
        y={0.03}
        rotX={-90}
        shape={{ make: 'effectStar', color: '#FFFFFF', points: 18, inner: 0.12 }}
        material="flat"
      />
    </node>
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
