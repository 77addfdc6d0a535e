import { Roadside } from '#prefabs/kit/Scenery'

export default (
  <Roadside
    tall={[['cactus'], ['rock', { color: '#C98F4E', top: '#F2CE96' }]]}
    low={['rock', { color: '#D9A05E', top: '#F6D7A6' }]}
    light={['flag']}
    stone={['rock', { color: '#C98F4E', top: '#F2CE96' }]}
  />
)
