import { Animation } from '#engine'
import { track } from '#prefabs/kit/Effect'

/** Her energy flows towards +z; a metre long as drawn. */
export default (
  <node name="DiaoChanEnergyBeam">
    <Animation
      clips={{
        Flow: {
          length: 0.4,
          loop: true,
          tracks: {
            'Line.scaleX': track([0, 0.3], [0.2, 0.4], [0.4, 0.3]),
            'Drop1.z': track([0, 0], [0.4, 0.34]),
            'Drop2.z': track([0, 0.34], [0.4, 0.67]),
            'Drop3.z': track([0, 0.67], [0.4, 1]),
          },
        },
      }}
      defaultClip="Flow"
      auto
    />
    <mesh name="Line" shape={{ make: 'effectBeam', color: '#FFE27A', edge: '#F5A52E' }} material="flat" />
    {[1, 2, 3].map(i => (
      <mesh
        name={`Drop${i}`}
        scaleX={0.9}
        scaleY={0.9}
        scaleZ={0.2}
        shape={{ make: 'effectShot', color: '#FFC53A', edge: '#C96A14' }}
        material="flat"
      />
    ))}
  </node>
)
