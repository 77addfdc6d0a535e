import { Animation, Widget } from '#engine'
import { TurnplateItem } from '#fight/ui/wheel/TurnplateItem'
import { TurnplateView } from '#fight/ui/wheel/TurnplateView'
import { RewardCell } from '#game/parts/RewardCell'
import CaiShen from '#prefabs/Fight/Guest/CaiShen'
import { Button, Heading, TitlePlate, VideoButton } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Rays } from '#prefabs/kit/Offer'
import Dim from '../Parts/Dim'

const PICTURES = 'Textures/Fight/UI/Turnplate'
const whole = { w: 640, h: 640 }

/** Two sets of bulbs take turns. */
const blink = (seconds: number) => {
  const turns = (first: number, second: number) => [
    [0, first],
    [seconds, first],
    [seconds + 0.001, second],
    [2 * seconds, second],
  ]
  return { length: 2 * seconds, loop: true, tracks: { 'A.opacity': turns(255, 0), 'B.opacity': turns(0, 255) } }
}
const lights = { turnplate_lit_idle: blink(0.4), turnplate_lit_spin: blink(0.1) }

const wins = {
  length: 0.4,
  tracks: {
    'IconArea.scale': [
      [0, 1],
      [0.15, 1.3],
      [0.4, 1],
    ],
  },
}

/** Its prize lies far from the middle, about which it turns. */
const Slot = () => (
  <node name="Item">
    <TurnplateItem />
    <RewardCell />
    <Animation defaultClip="wins" clips={{ wins }} />
    <sprite name="Bg" {...whole} frame={`${PICTURES}/won`} active={false} />
    <node name="IconArea" y={186}>
      <sprite name="Icon" w={92} h={92} />
      <node name="CardItem" active={false} w={101} h={101}>
        <node name="Content">
          <node name="Mask">
            <sprite name="Head" w={230} h={230} scale={0.5} />
          </node>
        </node>
      </node>
    </node>
    <Heading name="Amount" y={134} w={92} h={38} size={29} overflow="shrink" />
  </node>
)

export default (
  <node name="TurnplateView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <TurnplateView />
    <node from={Dim} />
    <Rays y={-33} r={660} alpha={128} />
    <Actor
      y={115}
      of={CaiShen}
      size={243}
      pose={{ 'ArmL.rotX': -6, 'ArmL.rotZ': 14, 'ArmR.rotX': -6, 'ArmR.rotZ': -14 }}
    />
    <TitlePlate y={591} w={400} h={92} size={52} text="财神转盘" />
    <node name="Turnplate" y={-49}>
      <sprite {...whole} frame={`${PICTURES}/rim`} />
      <node name="Inner">
        <node name="Lit">
          <Animation auto defaultClip="turnplate_lit_idle" clips={lights} />
          <sprite name="A" {...whole} frame={`${PICTURES}/bulbs_0`} />
          <sprite name="B" {...whole} frame={`${PICTURES}/bulbs_1`} opacity={0} />
        </node>
        <sprite {...whole} frame={`${PICTURES}/plate`} />
        <node name="Items">
          <Slot />
        </node>
      </node>
      <sprite y={-4} w={144} h={152} frame={`${PICTURES}/hub`}>
        <Heading y={5} size={66} color="#FFF6DC" outlineColor="#A8321E" shadowColor="#A8321E" text="福" />
      </sprite>
      {[-110, 110].map(x => (
        <sprite x={x} y={271} w={50} h={50} frame="Textures/Fight/UI/Sign/hand" />
      ))}
      <node name="Top" y={322}>
        <node name="Arrow">
          <sprite y={-48} w={88} h={124} frame={`${PICTURES}/arrow`} />
        </node>
      </node>
    </node>
    <node name="Action" y={-445}>
      <node name="Spin">
        <Button name="Free" w={320} h={112} size={50} text="转一次" />
        <VideoButton name="Video" w={320} h={112} size={46} text="再转一次" />
      </node>
    </node>
    <node name="Bottom" y={-560}>
      <Button name="Back" meaning="paper" w={200} h={70} size={32} text="返回" />
    </node>
  </node>
)
