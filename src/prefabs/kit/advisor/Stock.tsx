import { Layout } from '#engine'
import { Heading } from '#prefabs/kit'

/** On a button: what the player owns, and what the next step takes. */
export const Stock = ({ icon }: { icon: string }) => (
  <node name="Layout" y={-28} h={50}>
    <Layout type="row" gapX={3} resize="node" />
    <sprite w={52} h={52} frame={`Textures/UI/price/${icon}`} />
    <Heading name="Cnt" size={39} on="gold" />
    <Heading name="Need" size={39} on="gold" color="#FFE9B0" />
  </node>
)
