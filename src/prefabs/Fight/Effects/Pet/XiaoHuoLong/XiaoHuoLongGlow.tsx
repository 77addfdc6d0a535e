import { PetGlow } from '#prefabs/kit/effect/PetGlow'

export default <PetGlow name="XiaoHuoLongGlow" colors={['#FFB02E', '#E8452F', '#FFE27A']} sign="flame" points={8} />
