import { LordSkill } from '#advisor/LordSkill'
import { PageJunshi } from '#advisor/PageJunshi'
import { Layout, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Layouter } from '#framework/lists/Layouter'
import ZhuGeLiang from '#prefabs/Fight/Entity/@bd_zhugeliang/ZhuGeLiang'
import RedPoint from '#prefabs/Home/Part/RedPoint'
import { Cost, Heading, IconButton, PageTab, PageTabs, Sheet } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Runes } from '#prefabs/kit/advisor/Runes'
import { Souls } from '#prefabs/kit/advisor/Souls'
import { Talents } from '#prefabs/kit/advisor/Talents'
import { Backdrop } from '#prefabs/kit/Backdrop'

/** Distances are from the upper edge of the page. */
const down = (y: number) => -y

/** One of the lord's skills. */
const Skill = () => (
  <node name="Skill" w={140} h={162}>
    <LordSkill />
    <sprite name="Chosen" w={162} h={184} frame="Textures/UI/card/light" slice={33} />
    <sprite name="Content" w={140} h={162} frame="Textures/Fight/UI/Grid/skill">
      <sprite name="Icon" y={18} w={90} h={90} />
      <Heading name="Level" y={-51} size={29} id="card_level" />
      <Heading name="Unlock" y={-51} size={26} id="junshi_skill_unlock" />
    </sprite>
    <sprite name="Lock" y={22} w={58} h={58} frame="Textures/UI/icon/lock" />
    <Cost name="Cost" x={-58} y={65} scale={1.08} />
    <sprite name="Check" x={58} y={67} w={48} h={48} frame="Textures/UI/badge/check" />
    <sprite name="Arrow" x={54} y={-48} w={50} h={50} frame="Textures/UI/icon/up" />
    <node from={RedPoint} name="Red" x={65} y={73} />
  </node>
)

const cape = [{ kind: 'cape', color: '#E8452F', trim: '#FFC53A' }] as const // a banner would hide behind the bar
const gives = { 'ArmL.rotZ': 50, 'ArmL.rotX': -30, 'ArmR.rotZ': -8 }

/** The lord on his observatory, and what he can cast. */
const Top = () => (
  <node name="Top" anchorY={1} w={750} h={560}>
    <node name="Content">
      <sprite x={-215} y={down(452)} w={292} h={96} frame="Textures/Home/Junshi/dais" />
      <Actor
        name="Model"
        of={ZhuGeLiang}
        x={-211}
        y={down(450)}
        size={176}
        yaw={18}
        back={[...cape]}
        unarmed
        pose={gives}
      />
      <IconButton name="DetailInfo" x={-327} y={down(152)} w={72} icon="Textures/UI/icon/info" />
      <node name="Skills" x={161} y={down(296)}>
        <Layout type="grid" limit="columns" count={2} gapX={38} gapY={18} resize="node" />
        <Layouter />
        <Skill />
      </node>
    </node>
  </node>
)

const Tab = ({ name, id, locks, ...place }: NodeAttrs & { id: string; locks?: boolean }) => (
  <PageTab name={name} {...place} y={4} color="#8CCBFF" id={id}>
    {locks && <sprite name="Lock" x={-66} w={40} h={40} frame="Textures/UI/icon/lock" />}
    {locks && <node from={RedPoint} name="Red" x={98} y={24} />}
  </PageTab>
)

export default (
  <node name="PageJunshi" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <PageJunshi />
    <Backdrop name="Bg" anchorY={1} h={620} strip={200} frame="Textures/Home/Bg/pages/advisor">
      <Widget top={0} />
    </Backdrop>
    <Sheet w={770} h={900}>
      <Widget left={-10} right={-10} top={548} bottom={-60} />
    </Sheet>
    <node name="Content" anchorY={1} w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Top />
      <PageTabs name="TabBar" colour="blue" y={down(525)}>
        <Tab name="Talent" x={-232} id="junshi_tab_talent" />
        <Tab name="Rune" id="junshi_tab_rune" locks />
        <Tab name="Soul" x={232} id="junshi_tab_soul" locks />
      </PageTabs>
      <Talents />
      <Runes />
      <Souls />
    </node>
  </node>
)
