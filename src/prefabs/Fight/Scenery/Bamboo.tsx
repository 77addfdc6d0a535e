import { Roadside } from '#prefabs/kit/Scenery'

export default (
  <Roadside
    tall={[['bamboo', {}, 0.6]]}
    low={['bush', { color: '#4FA867', top: '#9BD98A' }]}
    light={['lamp']}
    stone={['rock', { color: '#8FA79C', top: '#D5E4D6' }]}
  />
)
