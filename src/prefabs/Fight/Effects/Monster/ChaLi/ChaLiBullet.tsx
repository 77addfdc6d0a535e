import { Shot, Thing, Trail } from '#prefabs/kit/Effect'

/** A laughing head. */
export default (
  <Shot
    name="ChaLiBullet"
    body="Head"
    tail="Dark"
    colors={['#FF4F7E', '#4A1F4A']}
    long={3}
    thing={<Thing name="Sphere" kind="skull" colors={['#F4EFE6']} size={0.9} />}
  >
    <Trail name="FireLocal-High" picture="flame" color="#FF4F7E" count={16} size={[0.4, 0.7]} turn={[-20, 20]} />
    <Trail name="Particle-High" color="#FFE9A8" count={6} />
    <Trail name="Glow-High" picture="puff" color="#6E2A5A" count={6} size={[0.3, 0.5]} turn={[-30, 30]} />
    <Trail name="Eye1-High" picture="dot" color="#FF8C33" size={0.12} x={0.17} />
    <Trail name="Eye2-High" picture="dot" color="#FF8C33" size={0.12} x={-0.17} />
  </Shot>
)
