import { at, ProgressBar, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { Price } from '#game/parts/Price'
import { Card } from '#home/heroes/Card'
import RedPoint from '#prefabs/Home/Part/RedPoint'
import { Button, Cost, Heading, HeroCard, IconText } from '#prefabs/kit'

const W = 162
const H = 186
const bars = ['green', 'gold', 'grey'].map(colour => `Textures/UI/bar/${colour}`)

export default (
  <node name="Card" w={W} h={H}>
    <Card />
    <sprite
      name="Empty"
      y={H / 2}
      anchorY={1}
      w={W - 4}
      h={193}
      frame="Textures/UI/panel/shade"
      slice={22}
      color="#3A2238"
      alpha={46}
    />
    <sprite name="Add" w={W} h={H} frame="Textures/UI/card/empty">
      <sprite w={64} h={64} frame="Textures/UI/icon/plus" alpha={230} />
    </sprite>
    <sprite
      name="Highlight"
      y={H / 2 + 12}
      anchorY={1}
      w={W + 24}
      h={334}
      frame="Textures/UI/card/chosen"
      slice={34}
      active={false}
    />
    <HeroCard name="Content">
      <node name="Level" y={-37}>
        <Heading name="Level" size={26} id="card_level" />
        <Heading name="From" w={W - 24} h={32} size={23} overflow="shrink" />
      </node>
      <sprite name="ProgressBar" y={-62} w={W - 22} h={26} frame="Textures/UI/bar/track" slice={13}>
        <ProgressBar bar={at('Bar', Sprite)} />
        <sprite name="Bar" x={4 - (W - 22) / 2} anchorX={0} w={W - 30} h={18} slice={9}>
          <MultiStateNode stateFrames={bars} />
        </sprite>
        <Heading name="Label" size={20} id="card_cnt" />
        <sprite name="Arrow" x={62} y={6} w={38} h={38} frame="Textures/UI/icon/up" />
      </sprite>
      <node name="Buttons">
        <Button name="Upgrade" y={-130} w={W} h={62}>
          <Heading name="Label" y={15} on="gold" size={26} id="card_detail_btn_upgrade" />
          <node name="Need" y={-11}>
            <Price />
            <IconText icon={at('Icon')} label={at('Label')} room={W - 30} />
            <sprite name="Icon" w={26} h={26} frame="Textures/UI/price/gold" />
            <Heading name="Label" on="gold" size={22} />
          </node>
        </Button>
        <Button name="Info" meaning="jade" y={-130} w={W} h={62} size={28} id="card_info" />
        <Button name="Use" meaning="jade" y={-191} w={W} h={50} size={26} id="card_use" />
      </node>
    </HeroCard>
    <sprite name="Cover" y={H * 0.14} w={64} h={64} frame="Textures/UI/icon/lock" active={false} />
    <Cost name="Cost" x={-65} y={74} />
    <node from={RedPoint} name="Red" x={74} y={86} />
    <node name="NewbieArea" w={W} h={H} />
  </node>
)
