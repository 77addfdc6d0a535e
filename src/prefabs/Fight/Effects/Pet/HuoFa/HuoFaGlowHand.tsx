import { PetGlow } from '#prefabs/kit/effect/PetGlow'

export default <PetGlow name="HuoFaGlowHand" colors={['#FF8A2A', '#C7372F', '#FFE27A']} sign="spark" points={8} />
