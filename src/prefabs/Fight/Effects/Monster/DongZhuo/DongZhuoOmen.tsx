import { Effect, omen } from '#prefabs/kit/Effect'

/** Here it will burn in a second: one metre far, 60 degrees wide. */
export default <Effect name="DongZhuoOmen" pieces={omen(1, 1, { width: 1.15, near: 0.2 })} />
