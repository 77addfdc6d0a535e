import { Drop } from '#prefabs/kit/Effect'

export default <Drop name="Coin" kind="coin" colors={['#E9961E', '#FFD23F']} shine="#FFF6D0" />
