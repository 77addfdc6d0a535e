import { Animation } from '#engine'
import { _Effect } from '#fight/effects/_Effect'
import { Trail, track } from '#prefabs/kit/Effect'

/** A sword out of the sky sticks in the ground for a moment. */
export default (
  <node name="SiMaYiRelic">
    <_Effect />
    <Animation
      clips={{
        simayi_sword_in: { length: 0.1, tracks: { 'Container/Sword.scale': track([0, 0.9]) } },
        simayi_sword_out: {
          length: 0.5,
          tracks: { 'Container/Sword.scale': track([0, 0.9], [0.3, 0.9], [0.5, 0]) },
        },
      }}
      defaultClip="simayi_sword_in"
    />
    <node name="Container">
      <mesh name="Sword" shape={{ make: 'effectHeavy', kind: 'sword' }} material="thing" />
    </node>
    <Trail name="Trail-High" color="#BFA6F5" count={24} from={0.2} y={1} />
  </node>
)
