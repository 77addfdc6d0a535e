import { PetGlow } from '#prefabs/kit/effect/PetGlow'

export default <PetGlow name="BingMoGlowIce" colors={['#8FDBFF', '#2F7FD8', '#FFFFFF']} sign="snow" points={8} />
