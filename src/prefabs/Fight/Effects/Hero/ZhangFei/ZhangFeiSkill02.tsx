import { _Effect } from '#fight/effects/_Effect'
import { Gust } from '#prefabs/kit/Effect'

/** The shadow of his spear. */
export default (
  <Gust
    name="ZhangFeiSkill02"
    colors={['#FFB52E', '#B4540F']}
    clips={['zhanfgei_slash_big_in', 'zhangfei_slash_big_out']}
    body="TrailWind"
    player={<_Effect />}
  >
    <mesh
      name="Spear"
      x={0.26}
      z={-0.7}
      rotX={90}
      scale={0.65}
      shape={{ make: 'weapon', weapon: { kind: 'spear' } }}
      material="thing"
    />
  </Gust>
)
