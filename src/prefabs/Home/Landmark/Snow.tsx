import { Landmark } from '#prefabs/kit/Scenery'

export default (
  <Landmark
    kind="snowGate"
    around={[
      [['pine', { color: '#5C93A0', top: '#FFFFFF' }], -4.7, 0.6, 1.3],
      [['pine', { color: '#5C93A0', top: '#FFFFFF' }], 4.8, 0.5, 1.4],
      [['pine', { color: '#5C93A0', top: '#FFFFFF' }], -5.9, 0, 1.1],
      [['pine', { color: '#5C93A0', top: '#FFFFFF' }], 6, -0.2, 1.1],
      [['rock', { color: '#8FA9C4', top: '#FFFFFF' }], -2.9, 1.7, 0.8],
      [['lamp'], 1.7, 1.7, 0.9],
      [['lamp'], -1.7, 1.7, 0.9],
    ]}
  />
)
