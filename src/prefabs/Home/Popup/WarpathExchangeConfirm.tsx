import { WarpathExchangeConfirm } from '#modes/warpath/WarpathExchangeConfirm'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Button, CostButton } from '#prefabs/kit'
import { Rays } from '#prefabs/kit/Offer'
import { left, right, StagePopup } from '#prefabs/kit/StagePopup'

const stars = [
  [-132, 70, 40],
  [136, 88, 34],
  [146, -62, 44],
  [-146, -84, 30],
] as const

export default (
  <StagePopup
    name="WarpathExchangeConfirm"
    titleId="warpath_buy_title"
    view={<WarpathExchangeConfirm />}
    frame="Textures/Home/Stage/post"
    stage={360}
    below={150}
    buttons={[
      <Button name="Cancel" meaning="paper" {...left} size={42} id="warpath_think" />,
      <CostButton
        name="Buy"
        {...right}
        size={42}
        id="warpath_buy"
        cost=""
        currency="Textures/Home/Warpath/coin_small"
      />,
    ]}
  >
    <Rays r={176} color="#FFF3CE" alpha={220} />
    <node from={RewardCell} y={-10} scale={190 / 115} />
    {stars.map(([x, y, size]) => (
      <sprite x={x} y={y} w={size} h={size} frame="Textures/UI/shine/twinkle" color="#FFF9D8" />
    ))}
  </StagePopup>
)
