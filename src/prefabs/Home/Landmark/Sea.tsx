import { Landmark } from '#prefabs/kit/Scenery'

export default (
  <Landmark
    kind="seaPalace"
    around={[
      [['coral'], -4.5, 1, 1.2],
      [['coral', { color: '#F28FC6', top: '#FFD9EE' }], 4.6, 0.8, 1.3],
      [['coral', { color: '#FFB35A', top: '#FFE7B0' }], -5.6, 0.2, 1],
      [['bush', { color: '#2F9A96', top: '#8FE3D2' }], 3.4, 1.8, 0.9],
      [['rock', { color: '#4B86A6', top: '#A9DCE8' }], -3.3, 1.8, 0.9],
    ]}
  />
)
