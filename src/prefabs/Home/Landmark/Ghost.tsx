import { Landmark } from '#prefabs/kit/Scenery'

export default (
  <Landmark
    kind="fairArch"
    around={[
      [['tree', { color: '#6E62B8', top: '#B9A8FF' }], -4.9, -0.4, 1.25],
      [['tree', { color: '#6E62B8', top: '#B9A8FF' }], 5, -0.3, 1.3],
      [['crystal'], -3.7, 1.3, 0.8],
      [['lantern'], 1.9, 1.7, 0.9],
      [['bush', { color: '#54509A', top: '#9C90E6' }], -2.3, 1.6, 0.9],
    ]}
  />
)
