import { MazeAddJingli } from '#modes/maze/MazeAddJingli'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import HuangYueying from '#prefabs/Fight/Entity/@bd_huangyueying/HuangYueying'
import Energy from '#prefabs/Home/Stop/Energy'
import { CostButton, Heading, Tag, VideoButton } from '#prefabs/kit'
import { Actor, cheers } from '#prefabs/kit/Actor'
import { left, right, StagePopup } from '#prefabs/kit/StagePopup'
import { Stop } from '#prefabs/kit/Stop'

const stars = [
  [-96, 64, 40],
  [104, 84, 34],
  [92, -20, 26],
] as const

export default (
  <StagePopup
    name="MazeAddJingli"
    titleId="mg_add_jingli_title"
    view={<MazeAddJingli />}
    frame="Textures/Home/Maze/Stage/day"
    stage={320}
    below={184}
    buttons={[
      <VideoButton name="Ad" y={-16} {...left} size={48} id="lack_popup_free">
        <Tag name="Left" colour="violet" y={64} w={276} h={38} />
      </VideoButton>,
      <CostButton
        name="Diamond"
        y={-16}
        {...right}
        size={42}
        id="lack_popup_top_up"
        cost=""
        currency="Textures/UI/price/gem"
      />,
    ]}
  >
    {[HuangYueying, GuanYu].map((of, i) => (
      <node x={i ? 186 : -186} y={-94}>
        <sprite w={124} h={32} frame="Textures/UI/shine/shadow" />
        <Actor of={of} y={-4} size={108} yaw={i ? -18 : 18} unarmed clip={cheers} />
      </node>
    ))}
    <sprite y={-96} w={210} h={48} frame="Textures/UI/shine/shadow" />
    <node name="Icon" y={-108}>
      <Stop of={Energy} size={122} />
    </node>
    {stars.map(([x, y, size]) => (
      <sprite x={x} y={y} w={size} h={size} frame="Textures/UI/shine/twinkle" color="#FFF9D8" />
    ))}
    <Heading name="Count" y={-104} size={80} on="gold" />
  </StagePopup>
)
