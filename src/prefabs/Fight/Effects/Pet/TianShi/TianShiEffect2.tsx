import { Animation } from '#engine'
import { Effect, Rising, track, wave } from '#prefabs/kit/Effect'

const FEATHERS = [0, 1, 2, 3]

/** One of the two wings on the back of a fallen hero. */
const Wing = ({ name, side }: { name: string; side: 1 | -1 }) => (
  <node name={name} x={side * 0.12} y={1} z={-0.7} scale={1.5}>
    <Animation
      clips={{
        In: {
          length: 1.4,
          tracks: {
            '.rotZ': track([0, side * 60], [0.35, side * -8], [0.7, side * 16], [1, side * -4], [1.4, side * 10]),
            '.opacity': track([0, 0], [0.15, 255], [1.1, 255], [1.4, 0]),
          },
        },
      }}
      defaultClip="In"
    />
    {FEATHERS.map(i => (
      <mesh
        rotX={30}
        rotZ={side * -(30 + i * 24)}
        scale={1.3 - i * 0.2}
        shape={{ make: 'effectFeather', color: '#FFFFFF', edge: '#9FC8F5' }}
        material="flat"
      />
    ))}
  </node>
)

/** An angel lifts him up. */
export default (
  <Effect name="TianShiEffect2" pieces={[wave(1.6, '#FFD23F', 0.8, { fill: 0.35 })]}>
    <Wing name="Left" side={-1} />
    <Wing name="Right" side={1} />
    <Rising picture="petal" color="#FFFFFF" count={9} life={[0.7, 1.1]} />
  </Effect>
)
