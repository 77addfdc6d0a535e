import { PetGlow } from '#prefabs/kit/effect/PetGlow'

export default <PetGlow name="TianShiGlow" colors={['#FFE27A', '#E0A02E', '#FFFFFF']} sign="petal" points={12} />
