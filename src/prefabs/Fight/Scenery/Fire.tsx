import { Roadside } from '#prefabs/kit/Scenery'

export default (
  <Roadside
    tall={[['ember'], ['rock', { color: '#5A2F48', top: '#A85C6A' }]]}
    low={['ember']}
    light={['flag', { color: '#FF8A2A' }]}
    stone={['rock', { color: '#5A2F48', top: '#A85C6A' }]}
  />
)
