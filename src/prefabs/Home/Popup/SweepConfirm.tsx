import { at, element, type Prefab } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { Price } from '#game/parts/Price'
import { SweepConfirm } from '#home/chapters/SweepConfirm'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import MoGuXiao from '#prefabs/Fight/Entity/@bd_moguxiao/MoGuXiao'
import XiaoYouLing from '#prefabs/Fight/Entity/@bd_xiaoyouling/XiaoYouLing'
import { Heading, IconText, Pill, Popup, VideoButton } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { hold } from '#prefabs/kit/Figure'
import { Bob } from '#prefabs/kit/Motion'
import { Stage } from '#prefabs/kit/Stage'

const Rich = element(LocalizeRichText)

const W = 636
const H = 690

/** Knocked through the air. */
const Flying = ({ of, begin, ...place }: NodeAttrs & { of: Prefab; begin: number }) => (
  <Bob begin={begin} {...place}>
    <Actor
      of={of}
      y={-44}
      size={84}
      yaw={-20}
      face={{ eyes: 'crossed' }}
      pose={{ 'ArmL.rotZ': 60, 'ArmR.rotZ': -60 }}
    />
  </Bob>
)

const bursts = [
  [16, 66, 54],
  [130, 30, 40],
  [250, 10, 46],
] as const

export default (
  <Popup
    name="SweepConfirm"
    titleId="sweep_title"
    view={<SweepConfirm />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    plate={{ w: 300, h: 92, tassels: false }}
  >
    <Stage y={H / 2 - 182} w={572} h={300} frame="Textures/Home/Stage/charge">
      <sprite x={-150} y={-112} w={190} h={44} frame="Textures/UI/shine/shadow" />
      <Flying of={MoGuXiao} begin={0} x={70} y={6} angle={-32} />
      <Flying of={XiaoYouLing} begin={0.35} x={176} y={-40} angle={24} />
      <Flying of={MoGuXiao} begin={0.7} x={206} y={70} angle={-64} />
      <Actor of={GuanYu} x={-150} y={-114} size={142} yaw={14} clip={hold('slash')} />
      {bursts.map(([x, y, size]) => (
        <sprite x={x} y={y} w={size} h={size} frame="Textures/UI/shine/twinkle" color="#FFF9D8" />
      ))}
    </Stage>
    <Rich name="Desc" y={-44} size={30} lineHeight={46} color="#3A2238" configId="sweep_desc" />
    <node name="Tili" y={-140}>
      <Price />
      <Pill w={150} h={50} />
      <IconText icon={at('Icon')} label={at('Label')} room={130} />
      <sprite name="Icon" w={42} h={42} frame="Textures/Home/Item/tili" />
      <Heading name="Label" size={32} />
    </node>
    <node name="Buttons" y={-240}>
      <VideoButton name="Sweep" w={340} h={112} size={50} id="sweep_title" />
    </node>
  </Popup>
)
