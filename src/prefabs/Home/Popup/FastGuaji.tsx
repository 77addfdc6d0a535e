import { at } from '#engine'
import { Price } from '#game/parts/Price'
import { FastGuaji } from '#home/idle/FastGuaji'
import SunWuKong from '#prefabs/Fight/Entity/@bd_sunwukong/SunWuKong'
import { Body, Button, Heading, IconText, Popup, Tag, VideoButton } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Bob } from '#prefabs/kit/Motion'
import { Stage } from '#prefabs/kit/Stage'

const W = 636
const H = 680
const BUTTON = { w: 276, h: 116 }

const rides = { 'Body.rotX': 12, 'ArmL.rotZ': 74, 'ArmL.rotX': -30, 'ArmR.rotZ': -40, 'Back.rotX': -30 }
/** They stream behind him. */
const coins = [
  [-52, 26, 76, 'gold_0'],
  [-126, -40, 66, 'exp'],
  [-138, 48, 60, 'gold_0'],
  [-206, -8, 54, 'jingshi'],
  [-62, -76, 52, 'gold_0'],
  [-226, -78, 44, 'gold_0'],
] as const

export default (
  <Popup
    name="FastGuaji"
    titleId="home_fast_guaji"
    view={<FastGuaji />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    y={20}
    plate={{ w: 376, h: 96, tassels: false }}
  >
    <Stage y={H / 2 - 192} w={572} h={320} frame="Textures/Home/Stage/flight">
      {coins.map(([x, y, size, icon]) => (
        <Bob x={x} y={y} begin={x / 100}>
          <sprite angle={x / 9} w={size} h={size} frame={`Textures/Home/Item/${icon}`} />
        </Bob>
      ))}
      <Bob x={104} y={-104} seconds={1.6}>
        <Actor of={SunWuKong} size={132} yaw={38} unarmed pose={rides} />
      </Bob>
    </Stage>
    <Body name="Desc" y={-58} size={32} id="fast_guaji_desc" />
    <Tag name="VipCnt" colour="violet" y={-116} w={420} h={44} />
    <node name="Buttons" y={-226}>
      <node name="Ad" x={-148}>
        <VideoButton name="Button" {...BUTTON} size={50} id="lack_popup_free" />
      </node>
      <node name="Diamond" x={148}>
        <Button name="Button" {...BUTTON} />
        <node name="Text" y={5}>
          <Price />
          <IconText icon={at('Icon')} label={at('Label')} room={240} />
          <sprite name="Icon" w={56} h={56} frame="Textures/UI/price/gem" />
          <Heading name="Label" on="gold" size={50} />
        </node>
      </node>
    </node>
  </Popup>
)
