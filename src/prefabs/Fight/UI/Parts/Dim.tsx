import { Block, Widget } from '#engine'

const white = { frame: 'Textures/UI/panel/white', color: '#1E1230' }
const shade = 'Textures/Fight/UI/Elements/shade'

/** Darkens a fight behind what opens over it, its bars more than its middle, and takes the touches. */
export default (
  <sprite name="Dim" w={750} h={1334} {...white} alpha={194}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Block />
    <sprite h={200} frame={shade}>
      <Widget left={0} right={0} top={0} />
    </sprite>
    <sprite h={390} scaleY={-1} frame={shade}>
      <Widget left={0} right={0} bottom={0} />
    </sprite>
  </sprite>
)
