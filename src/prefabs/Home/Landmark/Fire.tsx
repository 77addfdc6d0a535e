import { Landmark } from '#prefabs/kit/Scenery'

export default (
  <Landmark
    kind="volcano"
    around={[
      [['rock', { color: '#6E3A50', top: '#B5655A' }], -3.8, 1.6, 1.4],
      [['rock', { color: '#6E3A50', top: '#B5655A' }], 3.9, 1.4, 1.2],
      [['ember'], -4.9, 0.6, 1.1],
      [['ember'], 5, 0.4, 1.2],
      [['flag'], -2.2, 2.9, 0.8],
    ]}
  />
)
