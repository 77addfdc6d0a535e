import { Shot, Trail } from '#prefabs/kit/Effect'

export default (
  <Shot name="HuoLongBullet" head="Beam" tail="BeamAB" colors={['#FF7A1E', '#B4231F', '#FFE14A']} long={4}>
    <Trail picture="flame" color="#FFB02E" count={18} size={[0.4, 0.7]} turn={[-20, 20]} />
  </Shot>
)
