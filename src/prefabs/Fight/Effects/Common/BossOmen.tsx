import { Effect, omen } from '#prefabs/kit/Effect'

/** Here a boss will strike in a second. Whoever needs another time plays it faster or slower. */
export default <Effect name="BossOmen" pieces={omen(1)} />
