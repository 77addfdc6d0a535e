import { PlainText } from '#prefabs/kit/Plain'

/** A label with a text id. */
export default <PlainText name="Item" w={300} h={34} id="loading_start" />
