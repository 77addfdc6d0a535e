import { at } from '#engine'
import { _Effect } from '#fight/effects/_Effect'
import { Trail } from '#prefabs/kit/Effect'

export default (
  <node name="DaqiaoHeart">
    <_Effect bodies={[at('Heart')]} />
    <node name="Heart">
      <mesh
        scale={0.7}
        shape={{ make: 'effectSign', kind: 'heart', color: '#FF7FA5', edge: '#B0305C' }}
        material="flat"
      />
    </node>
    <Trail name="Glow" picture="heart" color="#FFB3CB" count={14} />
  </node>
)
