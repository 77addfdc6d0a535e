import { PetGlow } from '#prefabs/kit/effect/PetGlow'

export default <PetGlow name="MengMaGlow" colors={['#C79BFF', '#6F4FC8', '#F0E0FF']} sign="star" points={8} />
