import { MazeRevive } from '#modes/maze/MazeRevive'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import HuangYueying from '#prefabs/Fight/Entity/@bd_huangyueying/HuangYueying'
import SunWuKong from '#prefabs/Fight/Entity/@bd_sunwukong/SunWuKong'
import { CostButton, Tag, VideoButton } from '#prefabs/kit'
import { Actor, sits } from '#prefabs/kit/Actor'
import { Dizzy } from '#prefabs/kit/Dizzy'
import { left, right, StagePopup } from '#prefabs/kit/StagePopup'

const fallen = [
  [HuangYueying, -166, 18],
  [SunWuKong, 166, -18],
  [GuanYu, 0, 0],
] as const

export default (
  <StagePopup
    name="MazeRevive"
    titleId="mg_revive_title"
    view={<MazeRevive />}
    frame="Textures/Home/Maze/Stage/dusk"
    stage={320}
    textId="mg_revive_desc"
    below={178}
    buttons={[
      <VideoButton name="Ad" y={-14} {...left} size={48} id="lack_popup_free">
        <Tag name="Left" colour="violet" y={64} w={210} h={42} id="mg_revive_left" />
      </VideoButton>,
      <CostButton
        name="Diamond"
        y={-14}
        {...right}
        size={42}
        id="mg_revive"
        cost=""
        currency="Textures/UI/price/gem"
      />,
    ]}
  >
    {fallen.map(([of, x, yaw]) => (
      <node x={x} y={-96}>
        <sprite w={150} h={40} frame="Textures/UI/shine/shadow" />
        <Actor of={of} size={116} yaw={yaw} unarmed pose={sits} face={{ eyes: 'crossed', brows: 'sad' }} />
        {x !== 0 && <Dizzy y={146} r={54} size={28} />}
      </node>
    ))}
    <sprite name="Icon" y={104} w={110} h={110} frame="Textures/Home/Item/revive_hd" />
  </StagePopup>
)
