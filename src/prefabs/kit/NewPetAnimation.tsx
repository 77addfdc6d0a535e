import XiaoHuoLong from '#prefabs/Fight/Entity/@bd_xiaohuolong/XiaoHuoLong_PetFight'
import { Actor } from './Actor'
import { Button } from './Button'
import { Cell } from './Card'
import { Egg } from './Egg'
import { Rays } from './Offer'
import { Heading } from './Text'

const NEST = -330 // height of the nest's foot
const BEAM = 'Textures/Home/Box/beam'

const stars = [
  [-280, 330, 66],
  [290, 362, 50],
  [-306, 110, 42],
  [300, 134, 56],
  [-190, 500, 36],
  [214, 506, 32],
] as const

/** Light rises from the broken shell to whatever has come out of it. */
export const Shell = () => (
  <node name="Shell">
    <Rays y={270} r={700} color="#FFE9A0" alpha={200} />
    <sprite y={270} w={500} h={500} frame="Textures/UI/shine/halo" color="#F6FFD0" alpha={160} />
    {stars.map(([x, y, size]) => (
      <sprite x={x} y={y} w={size} h={size} frame="Textures/UI/shine/twinkle" color="#FFF4C4" />
    ))}
    <sprite y={NEST + 10} w={400} h={70} frame="Textures/UI/shine/shadow" />
    <sprite y={70} w={470} h={520} frame={BEAM} />
    <Egg y={NEST} size={200} category={1} hatched />
  </node>
)

const leaps = { 'LegL.rotX': -40, 'LegR.rotX': -40, 'ArmL.rotX': 34, 'ArmR.rotX': 34, 'Head.rotX': -6 }

/** A pet that is new to the player leaps out of its shell. */
export const NewPetAnimation = ({ closes = false }: { closes?: boolean }) => (
  <node name="NewPetAnimation">
    <node name="petRoot">
      <Shell />
      <Actor name="Model" of={XiaoHuoLong} x={-16} y={120} size={262} yaw={-18} pose={leaps} />
    </node>
    <node name="aboveNode" y={534}>
      <node name="Grade" x={30} scale={1.15}>
        <sprite w={170} h={58} frame="Textures/Home/Pet/GradeBg/1" />
        <Heading name="Label" y={3} size={33} color="#6ffa2a" text="幼" />
      </node>
      <sprite name="Rarity" x={-110} w={76} h={70} frame="Textures/Home/Pet/Rarity/1" />
    </node>
    <node name="rewardNode">
      <node name="Texts" y={40}>
        <Heading name="nameText" size={76} color="#6ffa2a" outline={8} text="小火龙" />
      </node>
    </node>
    <node name="shareNode" y={-430}>
      <Button name="Button" meaning="jade" w={360} h={104}>
        <sprite x={-118} y={5} w={50} h={50} frame="Textures/UI/icon/share" />
        <Heading name="Label" x={-26} y={5} on="jade" size={44} text="分享" />
        <Cell name="RewardCell" x={112} y={5} w={80} grade={3} icon="Textures/UI/price/gem" amount="30" />
      </Button>
    </node>
    <Heading name="closeLabel" active={closes} y={-610} size={34} text="点击屏幕继续" />
  </node>
)
