import { Drop } from '#prefabs/kit/Effect'

/** Pieces of a hero. */
export default <Drop name="Card" kind="card" colors={['#FFF6E2', '#8E54DE']} shine="#E6D0FF" />
