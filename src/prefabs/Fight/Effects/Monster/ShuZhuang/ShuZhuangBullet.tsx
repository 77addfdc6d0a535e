import { Shot, Thing, Trail } from '#prefabs/kit/Effect'

/** An acorn with wings. */
export default (
  <Shot
    name="ShuZhuangBullet"
    tail="Glow"
    colors={['#A8D87A', '#4F7A2E']}
    long={2}
    thing={<Thing name="BigGlow" kind="nut" colors={['#B4743A', '#6E4424']} size={0.8} />}
  >
    <Thing name="Wings" kind="wings" colors={['#8BD05C', '#D6F5A8']} size={0.9} />
    <Trail name="WingsBlur-High" picture="petal" color="#A8D87A" count={7} />
  </Shot>
)
