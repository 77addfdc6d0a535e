import { Animation } from '#engine'
import { track } from '#prefabs/kit/Effect'

const flash = (first: string, second: string, from: number) => ({
  [`${first}.opacity`]: track([from, 255], [from + 0.05, 255], [from + 0.051, 0]),
  [`${second}.opacity`]: track([from, 0], [from + 0.05, 0], [from + 0.051, 255], [from + 0.1, 255]),
})

/** Lightning leaps on towards +z, one metre as drawn. Its class calls both clips by name. */
export default (
  <node name="ShanDianMaoLightingChian">
    <Animation
      clips={{
        chainIn: { length: 0.1, loop: true, tracks: flash('One', 'Two', 0) },
        chainOut: {
          length: 0.2,
          tracks: { 'One.opacity': track([0, 255], [0.2, 0]), 'Two.opacity': track([0, 0]) },
        },
      }}
      defaultClip="chainIn"
    />
    {['One', 'Two'].map((name, i) => (
      <mesh
        name={name}
        rotX={90}
        scaleX={i ? -1 : 1}
        shape={{ make: 'effectBolt', color: '#9FE4FF', edge: '#2F6FE0', core: '#FFFFFF', high: 1, width: 0.6 }}
        material="flat"
      />
    ))}
  </node>
)
