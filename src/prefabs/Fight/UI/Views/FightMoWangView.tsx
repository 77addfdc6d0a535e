import { Button, Widget } from '#engine'
import { FightMoWangView } from '#fight/modes/demonKing/FightMoWangView'
import { MoWangProgress } from '#fight/modes/demonKing/MoWangProgress'
import { Body, Heading, NightPanel, Pill } from '#prefabs/kit'
import { FightFrame, PlayerPets, Top } from '#prefabs/kit/FightFrame'
import { LowerBar } from '#prefabs/kit/LowerBar'

const BAR = 470

/** How hard he was hit; each step fills the bar anew. */
const Damage = () => (
  <sprite name="Progress" x={-90} y={-64} w={550} h={106} frame="Textures/UI/title/red" slice={32}>
    <MoWangProgress />
    <Heading name="Value" y={19} size={38} on="lacquer" color="#FFE14A" />
    <sprite y={-20} w={BAR + 12} h={36} frame="Textures/UI/bar/track" slice={14} />
    <sprite
      name="Progress"
      x={-BAR / 2}
      y={-20}
      anchorX={0}
      w={BAR}
      h={26}
      frame="Textures/UI/bar/gold"
      slice={12}
      fill={0}
    />
    <node name="Thumb" x={-BAR / 2} y={-20}>
      <sprite w={66} h={66} frame="Textures/Fight/UI/Damage/thumb" />
      <node name="Particle" />
    </node>
    <Pill x={372} y={6} w={158} h={54}>
      <sprite x={-54} w={44} h={44} frame="Textures/Home/Menu/time" />
    </Pill>
    <Heading name="Time" x={392} y={6} size={31} />
  </sprite>
)

/** His rage grows with every step; a tap explains it. */
const Rage = () => (
  <node name="KuangBao" x={-312} y={-176}>
    <sprite name="Icon" w={96} h={96} frame="Textures/UI/plate/red">
      <Button zoom={0.94} />
      <sprite y={7} w={70} h={70} frame="Textures/Fight/UI/Elements/boss" />
      <Heading name="Value" x={34} y={-28} size={38} on="red" color="#FFE14A" />
    </sprite>
    <NightPanel name="HintBg" x={244} w={372} h={92}>
      <Body
        w={336}
        h={72}
        size={24}
        lineHeight={34}
        color="#FFF4DE"
        text={'挨打越多，魔王越狂暴\n攻击和暴击都会提高'}
      />
    </NightPanel>
  </node>
)

export default (
  <node name="FightMoWangView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <FightMoWangView />
    <FightFrame />
    <node name="UI" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <PlayerPets />
      <LowerBar />
      <Top name="Info">
        <node name="Container">
          <Damage />
          <Rage />
        </node>
      </Top>
    </node>
  </node>
)
