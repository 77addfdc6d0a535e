import { Layout, Widget } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { PopupJinquanTask } from '#modes/pass/PopupJinquanTask'
import { Heading, IconButton, TitlePlate } from '#prefabs/kit'
import { Amount } from '#prefabs/kit/Amount'
import JinquanNoticeTask from '../Part/JinquanNoticeTask'

const GAP = 10
const WIDEST = 4000

/** Shows for a few seconds what has just been done for the challenge pass. */
export default (
  <node name="PopupJinquanTask" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <PopupJinquanTask />
    <node name="Content">
      <sprite name="Band" w={WIDEST} h={200} frame="Textures/UI/panel/white" color="#2A1B4A" alpha={242}>
        <sprite name="Top" w={WIDEST} h={27} frame="Textures/Fight/UI/Sign/band_edge" />
        <sprite name="Bottom" w={WIDEST} h={27} frame="Textures/Fight/UI/Sign/band_edge" />
      </sprite>
      <node name="Tasks" w={700} h={104}>
        <Layouter />
        <Layout type="column" gapY={GAP} resize="node" />
        <node from={JinquanNoticeTask} />
      </node>
      <node name="Header" active={false}>
        <TitlePlate name="Page" w={270} h={80} size={42} id="jq_notice_page" />
        <Amount name="Finished" x={-200} y={6} w={106} h={48} icon="Textures/UI/badge/check" text="" />
        <Amount name="Open" x={200} y={6} w={106} h={48} icon="Textures/Home/Menu/hourglass" text="" />
        <IconButton name="Previous" x={-316} y={6} w={72} icon="Textures/UI/icon/left" />
        <IconButton name="Next" x={316} y={6} w={72} icon="Textures/UI/icon/right" />
      </node>
      <Heading name="CloseHint" active={false} y={-230} size={28} color="#E6DCF2" id="common_click_continue" />
    </node>
  </node>
)
