import { Roadside } from '#prefabs/kit/Scenery'

export default (
  <Roadside
    tall={[['pine', { color: '#5C93A0', top: '#FFFFFF' }]]}
    low={['bush', { color: '#A9CBE0', top: '#FFFFFF' }]}
    light={['lamp']}
    stone={['rock', { color: '#8FA9C4', top: '#FFFFFF' }]}
  />
)
