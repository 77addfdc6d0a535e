import { PetGlow } from '#prefabs/kit/effect/PetGlow'

export default <PetGlow name="YeMoGlow" colors={['#7C8CFF', '#2A2560', '#FFF1C9']} sign="star" points={8} />
