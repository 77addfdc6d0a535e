import { Animation } from '#engine'
import { Effect, light, Rising, track, wave } from '#prefabs/kit/Effect'

/** One of the two wings that carry a fallen hero back. */
const Wing = ({ name, side }: { name: string; side: 1 | -1 }) => (
  <node name={name} x={side * 0.2} y={0.8} z={-0.25}>
    <Animation
      clips={{
        In: {
          length: 1.4,
          tracks: {
            '.rotY': track([0, side * 80], [0.4, side * -10], [0.8, side * 20], [1.4, side * -5]),
            '.opacity': track([0, 0], [0.2, 255], [1, 255], [1.4, 0]),
          },
        },
      }}
      defaultClip="In"
    />
    {[0, 1, 2].map(feather => (
      <mesh
        rotZ={side * (62 - feather * 26)}
        scaleX={side}
        shape={{ make: 'effectFeather', color: '#FFFFFF', edge: '#9FC8F5', length: 1.1 - feather * 0.2 }}
        material="flat"
      />
    ))}
  </node>
)

/** An angel lifts him up. */
export default (
  <Effect
    name="TianShiEffect2"
    pieces={[wave(1.5, '#FFE9A8', 0.6, { fill: 0.3 }), light(0.8, 2.2, ['#FFF6D0', '#FFD23F'], 1)]}
  >
    <Wing name="Left" side={-1} />
    <Wing name="Right" side={1} />
    <Rising picture="petal" color="#FFFFFF" count={9} life={[0.7, 1.1]} />
  </Effect>
)
