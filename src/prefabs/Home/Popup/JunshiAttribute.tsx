import { JunshiAttribute } from '#advisor/JunshiAttribute'
import { element } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import ZhuGeLiang from '#prefabs/Fight/Entity/@bd_zhugeliang/ZhuGeLiang'
import { Heading, NightPanel, Popup } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Stage } from '#prefabs/kit/Stage'

const W = 636
const H = 706
/** Distances from the panel's upper edge. */
const down = (y: number) => H / 2 - y

const Rich = element(LocalizeRichText)
const cape = [{ kind: 'cape', color: '#E8452F', trim: '#FFC53A' }] as const // the banner would hide behind the title

const Row = ({ of, ...place }: NodeAttrs & { of: string }) => (
  <NightPanel name="Attr" w={572} h={62} {...place}>
    <sprite name="Icon" x={-250} w={42} h={42} frame={`Textures/Home/Attr/${of}`} color="#8CCBFF" />
    <Heading name="Name" x={-216} anchorX={0} on="bare" size={30} color="#8CCBFF" id={`jssx_${of}`} />
    <Rich name="Value" x={264} anchorX={1} font="title" size={33} outlineSize={3} configId="jssx_value" />
  </NightPanel>
)

export default (
  <Popup
    name="JunshiAttribute"
    view={<JunshiAttribute />}
    titleId="jssx_title"
    hint="点击空白处关闭"
    w={W}
    h={H}
    plate={{ w: 280, h: 92, tassels: false }}
  >
    <Stage y={down(162)} w={572} h={248} frame="Textures/Home/Stage/portrait">
      <sprite y={-102} w={170} h={42} frame="Textures/UI/shine/shadow" />
      <node name="Model" y={-104}>
        <Actor of={ZhuGeLiang} size={110} yaw={-14} back={[...cape]} />
      </node>
    </Stage>
    <node name="Level" x={-190} y={down(228)}>
      <sprite w={99} h={104} frame="Textures/UI/home/level" />
      <Heading name="Label" y={2} on="gold" size={44} />
    </node>
    <node name="Attrs">
      {['life', 'attack', 'defense', 'crit', 'attack_speed'].map((of, nth) => (
        <Row of={of} y={down(336 + 69 * nth)} />
      ))}
    </node>
  </Popup>
)
