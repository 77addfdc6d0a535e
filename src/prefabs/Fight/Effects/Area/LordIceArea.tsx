import { Effect, mark, Strewn } from '#prefabs/kit/Effect'

/** Frost comes down. */
export default (
  <Effect name="LordIceArea" pieces={[mark('#4AA8FF')]} loop>
    <node name="Ground">
      <mesh scale={0.9} shape={{ make: 'effectSpikes', color: '#8FD4FF', count: 13, high: 0.16 }} material="thing" />
    </node>
    <Strewn
      picture="snow"
      color="#FFFFFF"
      keeps
      count={24}
      from={0.45}
      flat
      y={0.3}
      life={0.5}
      size={[0.05, 0.08]}
      falls={0.5}
    />
  </Effect>
)
