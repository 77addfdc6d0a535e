import { WarpathReward } from '#modes/warpath/WarpathReward'
import ZhuBaJie from '#prefabs/Fight/Entity/@bd_zhubajie/ZhuBaJie'
import { Actor, cheers } from '#prefabs/kit/Actor'
import { Chest } from '#prefabs/kit/Chest'
import { PrizePopup } from '#prefabs/kit/PrizePopup'

export default (
  <PrizePopup
    name="WarpathReward"
    titleId="warpath_reward_title"
    view={<WarpathReward />}
    frame="Textures/Home/Stage/post"
    textId="warpath_reward_desc"
  >
    <sprite x={-110} y={-122} w={160} h={40} frame="Textures/UI/shine/shadow" />
    <Actor of={ZhuBaJie} x={-110} y={-126} size={130} yaw={18} unarmed clip={cheers} />
    <sprite x={112} y={-112} w={230} h={54} frame="Textures/UI/shine/shadow" />
    <Chest x={112} y={-124} size={76} open />
  </PrizePopup>
)
