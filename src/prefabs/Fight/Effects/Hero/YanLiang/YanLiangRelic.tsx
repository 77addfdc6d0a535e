import { Animation, at } from '#engine'
import { _Effect } from '#fight/effects/_Effect'
import { Strewn, track } from '#prefabs/kit/Effect'

const band = { make: 'effectRing', color: '#FFC53A', width: 0.06, fill: 0, dashes: 8 }

/** Two bands of force run around him. */
export default (
  <node name="YanLiangRelic">
    <_Effect bodies={[at('Shield')]} />
    <Animation
      clips={{
        Turn: {
          length: 1.2,
          loop: true,
          tracks: {
            'Shield/One/Band.rotY': track([0, 0], [1.2, 360]),
            'Shield/Two/Band.rotY': track([0, 0], [1.2, -360]),
          },
        },
      }}
      defaultClip="Turn"
    />
    <node name="Shield">
      <node name="One" rotZ={24}>
        <mesh name="Band" scale={1.75} shape={band} material="flat" />
      </node>
      <node name="Two" rotZ={-24}>
        <mesh name="Band" scale={1.75} shape={band} material="flat" />
      </node>
    </node>
    <Strewn name="Glitter" color="#FFE27A" keeps count={5} from={0.7} size={[0.12, 0.2]} />
  </node>
)
