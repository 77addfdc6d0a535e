import { crack, Dust, Effect, omen, Sparks, Stones, star, track, wave } from '#prefabs/kit/Effect'

const LANDS = 0.8 // s

/** A star falls out of the sky, and it isn't pleased either. */
export default (
  <Effect
    name="XingMoWuShiSkill02"
    pieces={[
      ...omen(LANDS),
      crack(0.98, '#E07AFF', '#4A2F7A', 0.8, LANDS),
      wave(1.25, '#FF5A4A', 0.5, { delay: LANDS }),
      star(1.2, ['#FFE14A', '#A02FD0'], 0.32, { points: 14, delay: LANDS }),
    ]}
    moves={{
      'Column/Star.x': track([0, 1.5], [LANDS * 0.35, 1.5], [LANDS, 0]),
      'Column/Star.y': track([0, 4], [LANDS * 0.35, 4], [LANDS, 0.12], [LANDS + 0.08, 0.2], [LANDS + 0.16, 0.12]),
      'Column/Star/Body.rotZ': track([0, -60], [LANDS * 0.35, -60], [LANDS, 340], [LANDS + 0.1, 360]),
      'Column/Star/Body.scale': track([0, 0.5], [LANDS + 0.05, 0.5], [LANDS + 0.1, 0]),
      'Column/Star/Tail.opacity': track([0, 255], [LANDS - 0.02, 255], [LANDS, 0]),
    }}
  >
    <node name="Column">
      <node name="Star" rotX={-45} x={1.5} y={4}>
        <mesh name="Body" shape={{ make: 'effectHeavy', kind: 'star' }} material="thing" />
        <node name="Tail" rotZ={-28}>
          <mesh
            rotX={-90}
            z={-0.3}
            scaleX={0.8}
            scaleY={0.8}
            scaleZ={1.6}
            shape={{ make: 'effectTrack', color: '#FFE14A', edge: '#A02FD0' }}
            material="flat"
          />
        </node>
      </node>
    </node>
    <Stones color="#6A5A9A" delay={LANDS} count={14} />
    <Sparks color="#FFE14A" delay={LANDS} count={16} size={[0.07, 0.13]} speed={[1.2, 2.2]} life={[0.35, 0.6]} />
    <Dust color="#E6D6F5" delay={LANDS} count={14} from={0.4} size={[0.12, 0.2]} speed={[0.6, 1]} />
  </Effect>
)
