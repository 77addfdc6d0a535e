import { TalentCard } from '#advisor/TalentCard'
import { TalentTab } from '#advisor/TalentTab'
import { Layout } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Layouter } from '#framework/lists/Layouter'
import { Badge, Button, VideoButton } from '#prefabs/kit'

const icons = [0, 1].map(nth => `Textures/Home/Junshi/talent_${nth}`)

/** What each of its levels does, below its name. */
const Talent = () => (
  <sprite name="Talent" w={706} h={300} frame="Textures/UI/panel/night" slice={20}>
    <TalentCard />
    <sprite name="Icon" x={-252} y={44} w={132} h={132}>
      <MultiStateNode stateFrames={icons} />
    </sprite>
    <VideoButton name="Upgrade" x={-252} y={-86} w={176} h={76} size={32} id="junshi_talent_upgrade">
      <Badge name="Red" x={82} y={32} text="1" />
    </VideoButton>
    <Button name="Unlock" x={-252} y={-86} w={176} h={76} size={34} id="junshi_talent_learn" />
    <node name="Texts" x={-140} h={290}>
      <Layout type="column" gapY={-0.4} />
      <rich name="Name" anchorX={0} font="title" size={30} lineHeight={36} />
      <rich name="Level" anchorX={0} size={20} lineHeight={25} />
    </node>
  </sprite>
)

export const Talents = () => (
  <node name="Talent">
    <TalentTab />
    <node name="List" anchorY={1} y={-582}>
      <Layout type="column" gapY={10} resize="node" />
      <Layouter />
      <Talent />
    </node>
  </node>
)
