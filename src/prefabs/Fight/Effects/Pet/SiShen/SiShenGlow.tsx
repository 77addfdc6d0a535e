import { PetGlow } from '#prefabs/kit/effect/PetGlow'

export default <PetGlow name="SiShenGlow" colors={['#8E6AE0', '#2A1650', '#D9C2FF']} sign="flame" points={8} />
