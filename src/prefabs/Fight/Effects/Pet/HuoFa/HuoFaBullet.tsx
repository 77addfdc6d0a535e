import { Shot, Thing, Trail } from '#prefabs/kit/Effect'

/** Out of the sky, and out of a wizard's hat. */
export default (
  <Shot
    name="HuoFaBullet"
    body="Object"
    tail="Fire"
    colors={['#FFB02E', '#FF5A1E']}
    long={3.4}
    thing={<Thing name="Rock" kind="stone" colors={['#A3322B', '#FF8A2A']} size={0.9} />}
  >
    <Trail name="GlowAB" picture="flame" color="#FF8C33" count={26} from={0.2} size={[0.4, 0.7]} turn={[-30, 30]} />
    <Trail name="Glow" color="#FFE14A" count={8} />
  </Shot>
)
