import { Roadside } from '#prefabs/kit/Scenery'

export default (
  <Roadside
    tall={[['tree'], ['tree', { color: '#FF8FB0', top: '#FFC9D8' }], ['tree', { color: '#FFB0C6', top: '#FFE3EA' }]]}
    low={['bush']}
    light={['lamp']}
    stone={['rock']}
  />
)
