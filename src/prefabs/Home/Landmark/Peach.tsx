import { Landmark } from '#prefabs/kit/Scenery'

export default (
  <Landmark
    kind="peachGate"
    around={[
      [['tree'], -4.3, 0.4, 1.25],
      [['tree', { color: '#FF8FB0', top: '#FFC9D8' }], 4.4, 0.2, 1.35],
      [['tree', { color: '#FFB0C6', top: '#FFE9EE' }], -5.9, -0.6, 1.1],
      [['tree'], 5.9, -0.8, 1.05],
      [['bush'], -3.2, 1.3, 1],
      [['bush', { color: '#4FA867', top: '#9BD98A' }], 3.3, 1.3, 1],
      [['rock'], -2.5, 1.6, 0.6],
      [['flag', { color: '#3E8BE0' }], -1.25, 1.5, 0.72],
      [['flag'], 1.25, 1.5, 0.72],
    ]}
  />
)
