import { PlainText } from '#prefabs/kit/Plain'

/** The same without one. */
export default <PlainText name="ItemNoLocalize" w={300} h={34} text="开始守关" />
