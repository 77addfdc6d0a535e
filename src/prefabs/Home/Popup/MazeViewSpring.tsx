import { MazeViewSpring } from '#modes/maze/MazeViewSpring'
import HuangYueying from '#prefabs/Fight/Entity/@bd_huangyueying/HuangYueying'
import XuShu from '#prefabs/Fight/Entity/@bd_xushu/XuShu'
import Spring from '#prefabs/Home/Stop/Spring'
import { Heading } from '#prefabs/kit'
import { Actor, cheers } from '#prefabs/kit/Actor'
import { Stop, StopPopup } from '#prefabs/kit/Stop'

export default (
  <StopPopup
    name="MazeViewSpring"
    view={<MazeViewSpring />}
    title="灵泉"
    text={'泉水清甜\n喝一口，上阵英雄恢复生命'}
    use="喝一口"
  >
    {[-168, 168].map(x => (
      <sprite x={x} y={-84} w={116} h={32} frame="Textures/UI/shine/shadow" />
    ))}
    <Actor of={XuShu} x={-168} y={-86} size={112} yaw={22} unarmed clip={cheers} />
    <Actor of={HuangYueying} x={168} y={-86} size={112} yaw={-22} unarmed back={[]} clip={cheers} />
    <sprite y={-96} w={230} h={56} frame="Textures/UI/shine/shadow" />
    <Stop of={Spring} y={-104} size={104} />
    {[-88, 88].map(x => (
      <Heading x={x} y={72} size={44} color="#A6F56B" outlineColor="#1E6B3A" shadowColor="#1E6B3A" text="+" />
    ))}
  </StopPopup>
)
