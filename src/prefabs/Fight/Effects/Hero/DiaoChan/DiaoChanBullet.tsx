import { Shot, Trail } from '#prefabs/kit/Effect'

/** Petals follow her. */
export default (
  <Shot name="DiaoChanBullet" head="Glow" colors={['#F27AC4', '#A8328A']} long={4}>
    <Trail name="Star" picture="petal" color="#FFC1E6" count={14} />
  </Shot>
)
