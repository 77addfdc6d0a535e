import { Things } from '#prefabs/kit/Scenery'

/** Where the peaches grow that give strength. */
export default (
  <Things
    all={[
      [['tree'], -2.45, 0, 1.15],
      [['tree', { color: '#FF8FB0', top: '#FFC9D8' }], 2.5, 0.1, 1.2],
      [['tree', { color: '#FFB0C6', top: '#FFE9EE' }], -1.35, -1.8, 0.72],
      [['tree'], 1.4, -2, 0.7],
      [['bush'], -1.75, 1.2, 0.75],
      [['bush', { color: '#4FA867', top: '#9BD98A' }], 1.95, 1.1, 0.8],
    ]}
  />
)
