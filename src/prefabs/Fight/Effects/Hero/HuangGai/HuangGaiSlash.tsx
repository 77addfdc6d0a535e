import { Animation } from '#engine'
import { track } from '#prefabs/kit/Effect'

/** The track of his rods: one goes up, one comes down. */
export default (
  <node name="HuangGaiSlash">
    <Animation
      clips={{
        Swing: {
          length: 0.4,
          tracks: {
            'Rods.rotY': track([0, 70], [0.16, 0], [0.4, -8]),
            'Rods.opacity': track([0, 0], [0.05, 255], [0.24, 255], [0.4, 0]),
          },
        },
      }}
      defaultClip="Swing"
    />
    <node name="Rods" y={0.5} opacity={0}>
      <mesh
        rotX={-22}
        shape={{ make: 'effectFan', color: '#FFB52E', edge: '#D9541E', angle: 130 }}
        material="flat"
        scale={1.6}
      />
    </node>
  </node>
)
