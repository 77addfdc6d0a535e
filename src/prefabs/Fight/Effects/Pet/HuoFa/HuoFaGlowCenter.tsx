import { PetGlow } from '#prefabs/kit/effect/PetGlow'

export default <PetGlow name="HuoFaGlowCenter" colors={['#FFC53A', '#E8452F', '#FFE9A8']} sign="flame" points={10} />
