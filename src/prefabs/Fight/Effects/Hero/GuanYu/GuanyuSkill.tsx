import { Animation } from '#engine'
import { FaceCamara } from '#fight/effects/parts'
import { Still } from '#fight/effects/Still'
import { crack, Dust, Effect, flash, ours, Stones, star, track, wave } from '#prefabs/kit/Effect'

const LANDS = 0.4 // s

/** His glaive comes out of the sky, as large as a tree. */
export default (
  <Effect
    name="GuanyuSkill"
    turned
    pieces={[
      flash(LANDS),
      crack(0.98, '#2FD69C', '#1C7A55', 0.8, LANDS),
      wave(1.14, ours, 0.5, { delay: LANDS }),
      star(0.9, ['#2FD69C', '#0F6B5F'], 0.26, { points: 12, delay: LANDS, y: 0.22 }),
    ]}
  >
    <node name="ModelContainer">
      <node name="Model" z={0.3}>
        <FaceCamara />
        <Animation
          clips={{
            In: {
              length: 0.95,
              tracks: {
                'Glaive.y': track([0, 2.4], [0.12, 2.3], [LANDS, 0.74], [LANDS + 0.06, 0.8], [LANDS + 0.12, 0.76]),
                'Glaive.rotZ': track([0, 190], [LANDS, 180], [LANDS + 0.06, 184], [LANDS + 0.14, 180]),
                'Glaive.scale': track([0, 0.48], [0.75, 0.48], [0.95, 0]),
              },
            },
          }}
          defaultClip="In"
        />
        <node name="Glaive" y={2.4}>
          <node rotY={90}>
            <mesh
              x={0.4}
              y={-0.4}
              shape={{ make: 'weapon', weapon: { kind: 'glaive', color: '#B8FFE4', pole: '#1C7A55' } }}
              material="thing"
            />
          </node>
        </node>
      </node>
    </node>
    <node name="Around">
      <Still />
      <Stones name="Ground" color="#7FA898" delay={LANDS} count={12} from={0.3} />
      <Dust name="Ground1" color="#E3FBF0" delay={LANDS} count={14} from={0.42} size={[0.12, 0.2]} speed={[0.6, 1]} />
    </node>
  </Effect>
)
