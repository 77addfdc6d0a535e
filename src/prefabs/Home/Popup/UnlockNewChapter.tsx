import { Mask, Widget } from '#engine'
import { UnlockNewChapter } from '#home/events/UnlockNewChapter'
import Festive from '#prefabs/Home/Part/Festive'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Body, Button, Dim, Heading, Sheet, TitlePlate } from '#prefabs/kit'

const SILK = { w: 588, h: 760, top: 415 } // units; the upper edge, from the middle of the screen
const RISE = 60
const SKY = { w: 524, h: 470, y: -62 }

const Rod = ({ name, y }: { name: string; y: number }) => (
  <sprite name={name} y={y} w={SILK.w + 84} h={46} frame="Textures/Home/Scroll/rod" slice={44} />
)

export default (
  <node name="UnlockNewChapter" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <UnlockNewChapter />
    <Dim share={0.86} />
    <node from={Festive} y={107} />

    <node name="Chapter" y={SILK.top} anchorY={1} w={SILK.w} h={SILK.h}>
      <Mask />
      <sprite anchorY={1} w={SILK.w} h={SILK.h} frame="Textures/Home/Scroll/silk" />
      <node name="Sky" y={SKY.y} anchorY={1} w={SKY.w} h={SKY.h}>
        <Mask />
        <sprite name="Picture" y={110} anchorY={1} w={SKY.w} h={640} />
      </node>
      <sprite y={SKY.y + 10} anchorY={1} w={SKY.w + 20} h={SKY.h + 20} frame="Textures/Home/Scroll/frame" slice={28} />
      {/* the landmark may rise above the frame */}
      <node name="Front" y={SKY.y + RISE} anchorY={1} w={SKY.w} h={SKY.h + RISE}>
        <Mask />
        <sprite name="Icon" y={-150 - RISE} fit scale={1.13} />
      </node>
    </node>
    <Rod name="TopRod" y={SILK.top + 5} />
    <Rod name="Rod" y={SILK.top - SILK.h - 5} />

    <Sheet name="Desc" y={-230} w={SILK.w - 36} h={150}>
      <Body name="Label" y={-10} w={SILK.w - 66} h={100} size={26} lineHeight={38} overflow="shrink" wrap />
    </Sheet>
    <TitlePlate name="Name" y={-140} w={480} h={92} size={50} id="home_chapter_name" />

    <TitlePlate y={523} w={500} h={104} size={60} id="new_chapter_title" />
    {[-263, 263].map(x => (
      <sprite x={x} y={521} w={110} h={110} frame="Textures/UI/icon/cloud" />
    ))}

    <node name="Close" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <node name="Layout" y={-467}>
        <Heading name="ClickClose" size={30} color="#E6DCF2" id="common_click_close" />
        <node name="Share">
          <Button name="Button" meaning="jade" w={400} h={116}>
            <sprite x={-135} y={6} w={56} h={56} frame="Textures/UI/icon/share" />
            <Heading name="Label" x={-30} y={6} on="jade" size={50} id="new_chapter_share" />
            <node from={RewardCell} x={116} y={6} scale={0.76} />
          </Button>
        </node>
      </node>
    </node>
  </node>
)
