import { Animation } from '#engine'
import { track } from '#prefabs/kit/Effect'

const puffs = [-1, 1].flatMap(side => [0, 1, 2].map(i => ({ side, i, size: 74 - i * 16 })))

/** Somebody has landed: dust flies to both sides. */
export default (
  <node name="DustAirDown" w={300} h={60}>
    <Animation
      clips={{
        In: {
          length: 0.5,
          tracks: Object.fromEntries(
            puffs.flatMap(({ side, i }, n) => [
              [`${n}.x`, track([0, side * 20], [0.2, side * (70 + i * 34)], [0.5, side * (90 + i * 44)])],
              [`${n}.scale`, track([0, 0.3], [0.2, 1], [0.5, 0.7])],
              [`${n}.opacity`, track([0, 255], [0.25, 230], [0.5, 0])],
            ]),
          ),
        },
      }}
      defaultClip="In"
    />
    {puffs.map(({ side, size }, n) => (
      <sprite name={`${n}`} x={side * 20} w={size} h={size} frame="Textures/Fight/Particle/puff" color="#F3E2C0" />
    ))}
  </node>
)
