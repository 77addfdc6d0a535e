import { _Effect } from '#fight/effects/_Effect'
import { Gust } from '#prefabs/kit/Effect'

/** The cleaver's wind, with a second edge behind the first. */
export default (
  <Gust
    name="DongZhuoBigSlashV2"
    colors={['#FF5A3A', '#C7372F']}
    clips={['lvbu_relic_slash_in', 'lvbu_relic_slash_out']}
    body="Slash"
    thick={1.8}
    player={<_Effect />}
  >
    <mesh
      name="Trail"
      y={0.42}
      z={-0.95}
      scale={0.62}
      shape={{ make: 'effectFan', color: '#FF8A5A', edge: '#C7372F', angle: 125 }}
      material="flat"
    />
  </Gust>
)
