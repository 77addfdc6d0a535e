import { PetGlow } from '#prefabs/kit/effect/PetGlow'

export default <PetGlow name="HuaXianZiGlow" colors={['#FF8FC0', '#C7457E', '#FFD0E4']} sign="petal" points={10} />
