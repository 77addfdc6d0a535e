import { SoulTab } from '#advisor/SoulTab'
import { element, Layout } from '#engine'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { Layouter } from '#framework/lists/Layouter'
import RedPoint from '#prefabs/Home/Part/RedPoint'
import { Button, Heading, NightPanel, Well } from '#prefabs/kit'
import { Amount } from '#prefabs/kit/Amount'
import { Sparkle } from '#prefabs/kit/Sparkle'
import { Stock } from './Stock'

const Rich = element(LocalizeRichText)

/** One of the four souls on its card; the chosen one is gold. */
const Soul = () => (
  <node name="Soul" w={164} h={140}>
    <sprite w={164} h={140} frame="Textures/UI/panel/goods" slice={28} />
    <node name="Selected">
      <sprite y={-87} w={52} h={26} frame="Textures/Home/Junshi/notch" />
      <sprite w={164} h={140} frame="Textures/UI/panel/row_own" slice={26} />
    </node>
    <sprite name="Icon" y={18} w={88} h={88} />
    <Sparkle r={70} y={18} />
    <node name="Level" y={-42}>
      <Heading name="Value" size={29} />
    </node>
    <node from={RedPoint} x={72} y={60} />
  </node>
)

const Skill = () => (
  <node name="Skill" w={130} h={130}>
    <sprite name="Icon" y={10} w={100} h={100} />
    <Sparkle r={70} y={10} />
    <node name="Level" y={-42}>
      <Heading name="Value" size={28} />
    </node>
    <node name="Lock">
      <sprite y={12} w={50} h={50} frame="Textures/UI/icon/lock" />
      <Heading name="Value" y={-42} size={26} />
    </node>
  </node>
)

const Attrs = () => (
  <node name="Attrs" y={-825}>
    {['life', 'attack', 'defense', 'crit'].map((name, i) => (
      <NightPanel x={i % 2 ? 171 : -171} y={i < 2 ? 31 : -31} w={332} h={56}>
        <sprite name="Icon" x={-136} w={36} h={36} frame={`Textures/Home/Attr/${name}`} color="#76C7FF" />
        <Heading name="Name" x={-106} anchorX={0} on="bare" size={25} color="#76C7FF" id={`card_detail_attr_${name}`} />
        <Rich name="Value" x={150} anchorX={1} font="title" size={28} outlineSize={3} configId="junshi_soul_attr" />
      </NightPanel>
    ))}
  </node>
)

/** Stands above the skill that was touched. */
const Tips = () => (
  <node name="SoulTips" active={false}>
    <sprite name="Box" y={62} anchorY={0} w={502} frame="Textures/Home/Junshi/tips" slice={26}>
      <Layout type="column" padTop={18} padBottom={18} resize="node" />
      <rich name="Label" w={462} size={23} lineHeight={32} alignX="left" wrap color="#FFFFFF" />
      <node name="Space" h={6} />
      <rich name="NextLabel" w={462} size={21} lineHeight={30} alignX="left" wrap color="#B9ABD6" />
    </sprite>
    <sprite y={52} w={44} h={28} frame="Textures/Home/Junshi/tips_tip" />
  </node>
)

export const Souls = () => (
  <node name="Soul" active={false}>
    <SoulTab />
    <Well y={-886} w={706} h={274} />
    <node name="List" y={-654} h={140}>
      <Layout type="row" gapX={12} resize="node" />
      <Layouter />
      <Soul />
    </node>
    <Attrs />
    <node name="Skills" y={-948} h={130}>
      <Layout type="row" gapX={88} resize="node" />
      <Layouter />
      <Skill />
    </node>
    <node name="Buttons" y={-1104}>
      <Button name="Upgrade" w={440} h={134}>
        <Heading name="Label" y={32} on="gold" size={54} id="junshi_upgrade" />
        <Stock icon="blood" />
        <node from={RedPoint} name="Red" x={214} y={60} />
      </Button>
      <Amount name="Owned" icon="Textures/UI/price/blood" text="" w={260} h={72} />
    </node>
    <Tips />
  </node>
)
