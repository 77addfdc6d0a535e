import { Block, Widget } from '#engine'

const color = '#1E1230'
const shade = { frame: 'Textures/Fight/UI/Elements/shade', color }

/** Darkens a fight behind what opens over it, its bars more than its middle, and takes the touches. */
export default (
  <sprite name="Dim" w={750} h={1334} frame="Textures/UI/panel/white" color={color} alpha={194}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Block />
    <sprite name="Upper" h={200} {...shade}>
      <Widget left={0} right={0} top={0} />
    </sprite>
    <sprite name="Lower" h={390} scaleY={-1} {...shade}>
      <Widget left={0} right={0} bottom={0} />
    </sprite>
  </sprite>
)
