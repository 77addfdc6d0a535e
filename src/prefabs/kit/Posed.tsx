import type { Prefab } from '#engine'

/** A figure that stands for a picture. */
export const Posed = (p: { of: Prefab; x?: number; z?: number; yaw?: number; size?: number }) => (
  <node x={p.x ?? 0} z={p.z ?? 0} rotY={p.yaw ?? 0} scale={p.size ?? 1}>
    <node from={p.of} />
  </node>
)
