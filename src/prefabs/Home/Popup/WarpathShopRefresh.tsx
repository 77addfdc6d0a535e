import { WarpathShopRefresh } from '#modes/warpath/WarpathShopRefresh'
import ZhuBaJie from '#prefabs/Fight/Entity/@bd_zhubajie/ZhuBaJie'
import { Button, CostButton } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Bubble } from '#prefabs/kit/Bubble'
import { Chest } from '#prefabs/kit/Chest'
import { left, right, StagePopup } from '#prefabs/kit/StagePopup'

export default (
  <StagePopup
    name="WarpathShopRefresh"
    titleId="zzsd_refresh"
    view={<WarpathShopRefresh />}
    frame="Textures/Home/Stage/post"
    textId="warpath_refresh_desc"
    below={144}
    buttons={[
      <Button name="Cancel" meaning="paper" {...left} size={42} id="warpath_think" />,
      <CostButton name="Confirm" {...right} size={42} id="zzsd_refresh" cost="" currency="Textures/UI/price/gem" />,
    ]}
  >
    <sprite x={-128} y={-124} w={170} h={42} frame="Textures/UI/shine/shadow" />
    <Actor of={ZhuBaJie} x={-128} y={-128} size={140} yaw={16} unarmed face={{ eyes: 'closed', brows: 'calm' }} />
    <sprite x={120} y={-112} w={230} h={54} frame="Textures/UI/shine/shadow" />
    <Chest x={120} y={-124} size={76} />
    <Bubble x={104} y={72} w={290} h={78} size={32} tail={-92} text="刚到了一车新货！" />
  </StagePopup>
)
