import { Still } from '#fight/effects/Still'
import { crack, Effect, flash, Stones, track } from '#prefabs/kit/Effect'

const LANDS = 1.1 // s

/** His seal grows in the air, and comes down before him. */
export default (
  <Effect
    name="YuanShuSkill"
    turned
    pieces={[
      flash(LANDS),
      crack(0.5, '#B4540F', '#8F6A2E', 0.6, LANDS),
      {
        shape: { make: 'effectFan', color: '#FFC53A', edge: '#B4540F', angle: 100 },
        material: 'flat',
        ground: true,
        size: 0.5,
        moves: {
          scale: track([0, 0], [LANDS, 0.2], [LANDS + 0.25, 0.95], [LANDS + 0.5, 1]),
          opacity: track([0, 0], [LANDS - 0.01, 0], [LANDS, 255], [LANDS + 0.3, 230], [LANDS + 0.5, 0]),
        },
      },
    ]}
    moves={{
      'Weapon/Seal.scale': track([0, 0], [0.4, 0.34], [0.8, 0.4]),
      'Weapon/Seal.y': track([0, 0.5], [0.4, 0.62], [0.9, 0.72], [LANDS, 0], [LANDS + 0.06, 0.03], [LANDS + 0.12, 0]),
      'Weapon/Seal.rotY': track([0, -200], [0.9, 0]),
      'Weapon/Seal.opacity': track([0, 255], [LANDS + 0.4, 255], [LANDS + 0.6, 0]),
      'Weapon/Dark.scale': track([0, 0], [0.8, 0.5], [LANDS, 1]),
      'Weapon/Dark.opacity': track([0, 255], [LANDS + 0.4, 255], [LANDS + 0.6, 0]),
    }}
  >
    <node name="Weapon">
      <mesh name="Dark" z={0.38} shape={{ make: 'shadow', radius: 0.24 }} material="shadow" />
      <mesh name="Seal" z={0.38} shape={{ make: 'effectHeavy', kind: 'seal' }} material="thing" />
    </node>
    <node name="Spark" z={0.38}>
      <Still />
      <Stones color="#C9A24A" delay={LANDS} count={12} size={[0.04, 0.08]} />
    </node>
  </Effect>
)
