import { at } from '#engine'
import { _Effect } from '#fight/effects/_Effect'
import { FaceCamara } from '#fight/effects/parts'
import { Trail } from '#prefabs/kit/Effect'

/** A green heart: whoever gets it is well again, and in a hurry. */
export default (
  <node name="DiaoChanHeart">
    <_Effect bodies={[at('Heart')]} />
    <node name="Heart">
      <node name="Front">
        <FaceCamara />
        <mesh
          scale={0.7}
          shape={{ make: 'effectSign', kind: 'heart', color: '#7FE05C', edge: '#1E6B3A' }}
          material="flat"
        />
      </node>
    </node>
    <Trail name="HeartTrail" picture="heart" color="#C8F5A0" count={14} />
  </node>
)
