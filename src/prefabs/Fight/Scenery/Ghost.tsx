import { Roadside } from '#prefabs/kit/Scenery'

export default (
  <Roadside
    tall={[['lantern'], ['tree', { color: '#6E62B8', top: '#B9A8FF' }], ['pine', { color: '#43437E', top: '#8A7CCB' }]]}
    low={['bush', { color: '#54509A', top: '#9C90E6' }]}
    light={['lantern', { color: '#FFA92E', top: '#FFF0A0' }]}
    stone={['crystal']}
  />
)
