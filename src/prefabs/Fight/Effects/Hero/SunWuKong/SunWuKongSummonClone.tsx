import { Effect, ours, Puffs, Sparks, star, wave } from '#prefabs/kit/Effect'

/** A cloud, and there he is once more. */
export default (
  <Effect
    name="SunWuKongSummonClone"
    pieces={[wave(3.2, ours, 0.5, { fill: 0.25 }), star(2.6, ['#FFD23F', '#F5872B'], 0.24, { points: 10 })]}
  >
    <Puffs color="#FFFDF6" count={12} from={0.7} size={[0.9, 1.4]} speed={[0.8, 1.6]} life={[0.45, 0.7]} />
    <Sparks color="#FFC53A" count={8} size={[0.3, 0.5]} speed={[2.4, 4]} />
  </Effect>
)
