import { Shot, Trail } from '#prefabs/kit/Effect'

/** A ball of fire, out of the sky and out of a wizard's hat. */
export default (
  <Shot
    name="HuoFaBullet"
    body="Object"
    tail="Fire"
    colors={['#FF9A1E', '#E2341E', '#FFF3B0']}
    long={3.4}
    thing={
      <mesh
        name="Ball"
        scale={1.7}
        shape={{ make: 'effectShot', color: '#FF9A1E', edge: '#E2341E', core: '#FFF3B0' }}
        material="flat"
      />
    }
  >
    <Trail name="GlowAB" picture="flame" color="#FF5A1E" count={34} from={0.35} size={[0.9, 1.3]} turn={[-25, 25]} />
    <Trail name="Glow" picture="flame" color="#FFC53A" count={22} from={0.25} size={[0.5, 0.8]} turn={[-25, 25]} />
  </Shot>
)
