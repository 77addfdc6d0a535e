import { Shot, Trail } from '#prefabs/kit/Effect'

export default (
  <Shot name="LeiShenBullet" body="Arrow" colors={['#FFE14A', '#8E54DE', '#FFFFFF']}>
    <Trail name="Lighting" picture="bolt" color="#FFF3A0" count={18} size={[0.4, 0.7]} life={[0.1, 0.2]} />
  </Shot>
)
