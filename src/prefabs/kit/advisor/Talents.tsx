import { TalentCard } from '#advisor/TalentCard'
import { TalentTab } from '#advisor/TalentTab'
import { at, Layout, Widget } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Layouter } from '#framework/lists/Layouter'
import { Badge, Button, VideoButton } from '#prefabs/kit'

const icons = [0, 1].map(nth => `Textures/Home/Junshi/talent_${nth}`)

const TEXTS = 524 // width

/** What each of its levels does, below its name. */
const Talent = () => (
  <sprite name="Talent" w={706} h={304} frame="Textures/Home/Junshi/tips" slice={26}>
    <TalentCard />
    <sprite x={-266} w={150} frame="Textures/UI/panel/shade" slice={20} color="#5A4690">
      <Widget top={15} bottom={15} />
    </sprite>
    <sprite x={-266} y={46} w={150} h={150} frame="Textures/UI/shine/halo" color="#FFE9A0" alpha={110} />
    <sprite name="Icon" x={-266} y={46} w={132} h={132}>
      <MultiStateNode stateFrames={icons} />
    </sprite>
    <VideoButton name="Upgrade" x={-266} y={-78} w={140} h={76} size={32} id="junshi_talent_upgrade">
      <Badge name="Red" x={64} y={32} text="1" />
    </VideoButton>
    <Button name="Unlock" x={-266} y={-78} w={140} h={76} size={34} id="junshi_talent_learn" />
    <node name="Name" x={80} h={44} w={TEXTS}>
      <Widget top={12} />
      <rich x={10 - TEXTS / 2} anchorX={0} font="title" size={33} />
    </node>
    <node name="Levels" x={80} w={TEXTS}>
      <Widget top={58} bottom={14} />
      <Layout type="grid" byColumn limit="rows" count={5} gapX={4} gapY={4} resize="children" />
      <sprite w={TEXTS / 2} h={44} frame="Textures/UI/panel/white">
        <rich x={10 - TEXTS / 4} anchorX={0} size={25} />
      </sprite>
    </node>
  </sprite>
)

export const Talents = () => (
  <node name="Talent">
    <TalentTab />
    <node name="List" w={706} h={628}>
      <Widget target={at('../..')} top={574} bottom={138} />
      <Layout type="column" gapY={8} resize="children" />
      <Layouter />
      <Talent />
    </node>
  </node>
)
