import { SanZangHandEffect } from '#fight/effects/variants'
import { Dust, Effect, flash, track, wave } from '#prefabs/kit/Effect'

const LANDS = 1 // s

/** A golden hand comes down from heaven. Its shadow tells where. */
export default (
  <Effect
    name="SanZangSkill02"
    player={SanZangHandEffect}
    pieces={[
      wave(1.1, '#FFC53A', 0.5, { delay: LANDS, fill: 0.35 }),
      wave(1.3, '#FFF1C9', 0.5, { delay: LANDS + 0.06, width: 0.02 }),
      flash(LANDS),
    ]}
    moves={{
      'Scale/Hand.y': track([0, 2.6], [0.4, 2.1], [0.7, 1.2], [LANDS, 0], [1.06, 0.05], [1.12, 0]),
      'Scale/Hand.opacity': track([0, 0], [0.15, 255], [1.4, 255], [1.6, 0]),
      'Scale/Dark.scale': track([0, 0.2], [LANDS, 1]),
      'Scale/Dark.opacity': track([0, 0], [0.15, 255], [1.4, 255], [1.6, 0]),
      'Rotate/Burst.scale': track([0, 0], [LANDS, 0], [1.1, 1], [1.3, 1.1]),
      'Rotate/Burst.opacity': track([0, 255], [1.15, 255], [1.3, 0]),
      'RotateAndPos/Light.scale': track([0, 0], [0.15, 1], [0.4, 0.8], [0.6, 0]),
    }}
  >
    <node name="Scale">
      <mesh name="Dark" shape={{ make: 'shadow', radius: 0.42 }} material="shadow" />
      <mesh name="Hand" z={0.08} shape={{ make: 'effectHeavy', kind: 'hand' }} material="thing" />
    </node>
    <node name="Rotate">
      <node name="Burst">
        <mesh
          name="Star"
          scale={1.15}
          shape={{ make: 'effectStar', color: '#FFD23F', edge: '#E08A1E', points: 14 }}
          material="flat"
        />
      </node>
    </node>
    <node name="RotateAndPos" y={2.6}>
      <mesh
        name="Light"
        shape={{ make: 'effectStar', color: '#FFE27A', edge: '#FFC53A', points: 16, inner: 0.3 }}
        material="flat"
      />
    </node>
    <node name="Particle">
      <Dust name="Smoke" color="#F3E2C0" delay={LANDS} count={16} from={0.35} size={[0.1, 0.18]} speed={[0.5, 0.9]} />
    </node>
  </Effect>
)
