import { Landmark } from '#prefabs/kit/Scenery'

export default (
  <Landmark
    kind="fortress"
    around={[
      [['cactus'], -4.9, 0.8, 1.2],
      [['cactus'], 4.9, 0.4, 1.4],
      [['rock', { color: '#C98F4E', top: '#F2CE96' }], -3.9, 1.8, 1],
      [['rock', { color: '#C98F4E', top: '#F2CE96' }], 4.1, 1.8, 0.9],
      [['flag', { color: '#E8452F' }], -1.3, 1.5, 0.85],
      [['flag', { color: '#2FA3A0' }], 1.3, 1.5, 0.85],
    ]}
  />
)
