import { Animation } from '#engine'
import { Grounded } from '#fight/effects/Grounded'
import { Still } from '#fight/effects/Still'
import { XingMoWuShiAttack } from '#fight/effects/variants'
import { Dust, Effect, foes, Sparks, track, wave } from '#prefabs/kit/Effect'

/** His mace wakes the stars in the ground: their points break out of it. */
export default (
  <Effect name="XingMoWuShiAttack" player={XingMoWuShiAttack} high pieces={[wave(1.05, foes, 0.45, { fill: 0.3 })]}>
    <node name="Stone">
      <Grounded />
      <Animation
        clips={{
          Grow: {
            length: 0.7,
            tracks: {
              'Points.scaleY': track([0, 0], [0.07, 1.15], [0.12, 1], [0.45, 0.95], [0.7, 0]),
              'Points.scaleX': track([0, 0.6], [0.1, 1]),
              'Points.scaleZ': track([0, 0.6], [0.1, 1]),
            },
          },
        }}
        defaultClip="Grow"
      />
      <mesh
        name="Points"
        shape={{ make: 'effectSpikes', color: '#5B2FA0', top: '#E07AFF', count: 9, high: 0.3, thick: 0.17 }}
        material="thing"
      />
    </node>
    <node name="Around">
      <Still />
      <Sparks color="#FFE14A" count={12} size={[0.06, 0.11]} speed={[0.8, 1.5]} life={[0.3, 0.5]} />
      <Dust color="#E6D6F5" from={0.4} size={[0.08, 0.14]} speed={[0.4, 0.7]} />
    </node>
  </Effect>
)
