import { curve, Status, Strewn, Veil } from '#prefabs/kit/Effect'

/** Stuck in ice. */
export default (
  <Status name="Freeze">
    <mesh name="Ice" shape={{ make: 'effectSpikes', color: '#8FD4FF' }} material="thing" />
    <Veil name="Glow-High" color="#8FDBFF" y={0.45} />
    <Strewn
      name="Spin-High"
      picture="snow"
      color="#FFFFFF"
      keeps
      count={5}
      from={0.5}
      y={0.5}
      life={[0.6, 0.9]}
      size={[0.12, 0.2]}
      speed={[0.05, 0.15]}
    />
    <Strewn
      name="Smoke-High"
      picture="puff"
      color="#DDF3FF"
      keeps
      count={4}
      from={0.45}
      flat
      y={0.08}
      life={[0.6, 0.9]}
      size={[0.2, 0.3]}
      speed={[0.1, 0.3]}
      turn={[-30, 30]}
      alpha={curve([0, 0], [0.3, 0.5], [1, 0])}
    />
  </Status>
)
