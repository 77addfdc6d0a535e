import { _Effect } from '#fight/effects/_Effect'
import { Gust } from '#prefabs/kit/Effect'

export default (
  <Gust
    name="LvBuRelicSlash"
    colors={['#E8452F', '#8E1D27']}
    clips={['lvbu_relic_slash_in', 'lvbu_relic_slash_out']}
    body="Slash"
    trails
    player={<_Effect />}
  />
)
