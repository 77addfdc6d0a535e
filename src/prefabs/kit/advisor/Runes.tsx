import { RuneTab } from '#advisor/RuneTab'
import { Layout } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import RedPoint from '#prefabs/Home/Part/RedPoint'
import { Badge, Button, Heading, Pill } from '#prefabs/kit'
import { RunePlate } from '#prefabs/kit/RunePlate'
import { Stock } from './Stock'

export const Runes = () => (
  <node name="Rune" active={false}>
    <RuneTab />
    <node name="List" anchorY={1} y={-590}>
      <Layout type="grid" limit="columns" count={5} gapX={22} gapY={24} resize="node" />
      <Layouter />
      <RunePlate>
        <sprite name="Arrow" x={50} y={46} w={44} h={44} frame="Textures/UI/icon/up" />
        <node from={RedPoint} name="Red" x={54} y={54} />
      </RunePlate>
    </node>
    <node name="Buttons" y={-1100}>
      <Button name="Buy" meaning="jade" x={-303} w={100} h={100} icon="Textures/Home/Menu/gift" iconSize={66}>
        <Heading y={-64} size={27} id="junshi_gift" />
        <Badge name="Red" x={44} y={44} text="1" />
      </Button>
      <Button name="Upgrade" x={-43} w={380} h={134}>
        <Heading name="Label" y={32} on="gold" size={54} id="junshi_upgrade" />
        <Stock icon="jingshi" />
        <node from={RedPoint} name="Red" x={184} y={60} />
      </Button>
      <node name="Xinghun" x={260} y={12}>
        <Pill w={192} h={62} />
        <sprite x={-68} w={58} h={58} frame="Textures/Home/Item/xinghun_0" />
        <Heading name="Label" x={24} size={30} />
        <Heading y={-56} on="bare" size={25} color="#7A4A3A" id="junshi_xinghun" />
      </node>
    </node>
    <node name="Focus">
      <sprite name="Marker" active={false} w={140} h={140} frame="Textures/UI/card/light" slice={33} />
    </node>
  </node>
)
