import { PetGlow } from '#prefabs/kit/effect/PetGlow'

export default <PetGlow name="YanMoGlow" colors={['#FF7A3A', '#A3222B', '#FFC53A']} sign="flame" points={10} />
