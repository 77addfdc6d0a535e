import { Landmark } from '#prefabs/kit/Scenery'

export default (
  <Landmark
    kind="pagoda"
    around={[
      [['bamboo'], -3.6, -0.6, 1.15],
      [['bamboo'], 3.7, -0.5, 1.1],
      [['bamboo'], -5.2, 0.5, 0.9],
      [['bamboo'], 5.3, 0.6, 0.95],
      [['lamp'], -1.5, 2.2, 0.95],
      [['lamp'], 1.5, 2.2, 0.95],
      [['bush'], -3.1, 1.5, 1.1],
      [['bush', { color: '#4FA867', top: '#9BD98A' }], 3, 1.5, 1.1],
      [['rock', { color: '#8FA79C', top: '#D5E4D6' }], 3.9, 1.9, 0.8],
    ]}
  />
)
