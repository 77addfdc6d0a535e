import { Widget } from '#engine'
import { PlainButton } from '#prefabs/kit/Plain'

/** Opens and closes the panel beside it. */
export default (
  <PlainButton name="Debug" w={72} h={72} text="战">
    <Widget right={14} top={118} />
  </PlainButton>
)
