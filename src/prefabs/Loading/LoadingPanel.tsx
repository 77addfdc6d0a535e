import { LoadingPanel } from '#app/LoadingPanel'
import { texts } from '#app/startup/settings'
import { at, Block, ProgressBar, Sprite, Widget } from '#engine'
import { KvLayout } from '#framework/layout/KvLayout'
import { KvWidget, SafeType } from '#framework/layout/KvWidget'
import { Body, Button, Heading, Pill } from '#prefabs/kit'
import { Backdrop } from '#prefabs/kit/Backdrop'

const GROUND = 400 // from the lower edge: what the heroes stand on, also when the picture grows

/** The landscape of the way into the game, and into each fight. */
export const Meadow = () => (
  <Backdrop y={GROUND} w={1500} h={1700} anchorY={GROUND / 1700} frame="Textures/Loading/backdrop" />
)

/** A line below the bar; its letters keep an outline on the meadow. */
const Line = ({ name }: { name: string }) => (
  <node name={name} w={700} h={28}>
    <Body name="Label" w={700} h={30} size={22} color="#ffffff" outline={3} outlineColor="#1F5F52" overflow="shrink" />
  </node>
)

export default (
  <node name="LoadingPanel" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <LoadingPanel />
    <Block />
    <node name="Scene" w={750} h={0}>
      <Widget bottom={0} />
      <Meadow />
      <sprite name="Villains" y={724} w={900} h={540} alpha={235} />
      <sprite name="Heroes" y={474} w={900} h={510} />
    </node>

    <node name="Logo" y={452}>
      <sprite name="Sprite" w={690} h={260} />
    </node>

    <node name="FloatMiddle" w={750} h={172}>
      <KvWidget bottom={0} safeBottom={SafeType.ADD} />
      <KvLayout type="column" beginWeight={0} spaceWeight={1} endWeight={0.9} />
      <sprite name="ProgressBar" w={604} h={60} frame="Textures/Loading/bar/track" slice={30}>
        <ProgressBar bar={at('Bar', Sprite)} />
        <sprite name="Bar" x={-294} anchorX={0} w={588} h={44} frame="Textures/Loading/bar/fill" slice={22} />
        <Heading x={-125} size={29} on="gold" text="正在整队……" />
        <sprite name="Runner" y={42} w={110} h={130} />
        <Heading name="Label" x={253} size={31} />
      </sprite>
      <Line name="Hint" />
      <Line name="DynamicHint" />
      <Body
        name="Desc"
        w={720}
        h={42}
        size={17}
        lineHeight={21}
        color="#D6F0DC"
        overflow="shrink"
        text={
          '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。'
        }
      />
      <Button name="Start" w={320} h={108} size={46} id="loading_start" active={false} />
    </node>

    <sprite name="CADPA" w={72} h={84} frame="Textures/Loading/age">
      <KvWidget left={0} leftFixed={22} top={0} topFixed={22} safeTop={SafeType.ADD} />
      <Heading y={9} size={28} on="bare" color="#0B564F" text="8+" />
      <Heading y={-30} size={13} on="jade" text="适龄提示" />
    </sprite>
    <Heading name="Version" size={18} anchorX={1}>
      <KvWidget right={0} rightFixed={22} top={0} topFixed={22} safeTop={SafeType.ADD} />
    </Heading>
    {/* letters are fetched when they are first drawn; these are needed when nothing can be fetched any more */}
    <Heading y={-3000} text={texts._retrying.cn} />
    <Pill name="Alert" y={-415} w={460} h={56} active={false}>
      <Heading name="Label" w={420} h={34} size={26} overflow="shrink" />
    </Pill>
  </node>
)
