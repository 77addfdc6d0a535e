import { Roadside } from '#prefabs/kit/Scenery'

export default (
  <Roadside
    tall={[['coral'], ['coral', { color: '#F28FC6', top: '#FFD9EE' }], ['pillar']]}
    low={['bush', { color: '#2F9A96', top: '#8FE3D2' }]}
    light={['pillar', { color: '#5FA8A0', top: '#DDF6EE' }]}
    stone={['rock', { color: '#4B86A6', top: '#A9DCE8' }]}
  />
)
