import { Effect, omen } from '#prefabs/kit/Effect'

/** Here the ice will go in a second: one metre far, and a fifth of it wide. */
export default <Effect name="ShenHaiJuRenOmen" pieces={omen(1, 1, { width: 0.21, near: 0.3 })} />
