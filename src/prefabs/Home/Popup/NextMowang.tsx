import { Layout } from '#engine'
import { Layouter } from '#framework/lists/Layouter'
import { Countdown } from '#game/ui/Countdown'
import { ModelSlot } from '#game/ui/ModelSlot'
import { KingSkills } from '#modes/demonKing/KingSkills'
import { NextMowang } from '#modes/demonKing/NextMowang'
import { Heading, NightPanel, Pill, Popup } from '#prefabs/kit'
import { Bubble } from '#prefabs/kit/Bubble'
import { Rule } from '#prefabs/kit/Rule'
import { Stage } from '#prefabs/kit/Stage'

const [W, H] = [636, 728]

/** Its tip opens above it, in the middle of the panel. */
const Skill = () => (
  <sprite name="Skill" w={108} h={108} frame="Textures/UI/plate/red">
    <sprite name="Icon" y={9} w={62} h={62} />
    <NightPanel name="Tip" active={false} y={112} w={520} h={96}>
      <label name="Label" w={484} h={72} size={25} lineHeight={34} color="#FFF4DE" wrap overflow="shrink" />
    </NightPanel>
  </sprite>
)

export default (
  <Popup
    name="NextMowang"
    title=""
    view={<NextMowang />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    plate={{ w: 360, h: 92, tassels: false }}
  >
    <Stage name="Stage" y={H / 2 - 212} w={572} h={360} frame="Textures/Home/Stage/lair">
      <sprite y={-142} w={300} h={58} frame="Textures/UI/shine/shadow" />
      <node name="Model" y={-146}>
        <ModelSlot />
      </node>
      <Pill name="Time" x={152} y={136} w={244} h={46}>
        <sprite x={-92} w={34} h={34} frame="Textures/Home/Menu/hourglass" />
        <Heading name="Label" x={18} on="bare" size={25} color="#FFE9B0" id="mw_comes">
          <Countdown />
        </Heading>
      </Pill>
    </Stage>
    <Bubble name="Words" up y={H / 2 - 432} w={450} h={84} size={36} />
    <Rule y={H / 2 - 520} scale={0.9} size={34} text="技能" room={180} />
    <node name="Skills" y={H / 2 - 612}>
      <Layouter />
      <Layout type="row" gapX={24} resize="node" />
      <KingSkills centersTips />
      <Skill />
    </node>
  </Popup>
)
