import { at, Block, Layout, type Prefab, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MoWangProgress } from '#fight/modes/demonKing/MoWangProgress'
import { MoWangSettleView } from '#fight/modes/demonKing/MoWangSettleView'
import { KvWidget, SafeType } from '#framework/layout/KvWidget'
import DongZhuo from '#prefabs/Fight/Entity/@bd_dongzhuo/DongZhuo'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import HuoLong from '#prefabs/Fight/Entity/@bd_huolong/HuoLong'
import SunWuKong from '#prefabs/Fight/Entity/@bd_sunwukong/SunWuKong'
import { Button, Heading, IconButton, Sheet, TitlePlate } from '#prefabs/kit'
import { Actor, cheers, sits } from '#prefabs/kit/Actor'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { BEYOND, BelowNotch } from '#prefabs/kit/Clear'
import { Dizzy } from '#prefabs/kit/Dizzy'
import { Seal } from '#prefabs/kit/Offer'
import { Place } from '#prefabs/kit/Place'
import StarBurst from '../Effect/StarBurst'

const DAMAGE = 'Textures/Fight/UI/Damage'
const BAR = 600

/** He was hit too hard. */
const King = ({ of, name }: { of: Prefab; name: string }) => (
  <node name={name}>
    <Actor of={of} size={112} yaw={-8} pose={sits} face={{ eyes: 'crossed', eyeColor: '#3A2238', brows: 'sad' }} />
  </node>
)

/** Two who did it are pleased. "Kings" holds a child for each demon king, named by his id. */
const Scene = () => (
  <node name="Scene">
    <Backdrop y={-667} anchorY={0} h={1668} strip={300} frame="Textures/Home/Bg/lair" />
    <sprite y={-46} w={330} h={46} frame="Textures/UI/shine/shadow" />
    <node name="Kings" y={-36}>
      <King name="1" of={HuoLong} />
      <King name="2" of={DongZhuo} />
    </node>
    <Dizzy x={-4} y={338} r={156} />
    {[-1, 1].map(side => (
      <sprite x={side * 274} y={-38} w={150} h={42} frame="Textures/UI/shine/shadow" />
    ))}
    <Actor of={GuanYu} x={-274} y={-48} size={132} yaw={24} clip={cheers} />
    <Actor of={SunWuKong} x={274} y={-48} size={132} yaw={-24} clip={cheers} />
  </node>
)

/** Each step of the damage fills it anew. */
const Damage = () => (
  <node name="Damage" y={-168}>
    <MoWangProgress />
    <sprite name="Track" w={BAR + 14} h={60} frame={`${DAMAGE}/track`} slice={30} />
    <sprite name="Progress" x={-BAR / 2} anchorX={0} w={BAR} h={46} frame={`${DAMAGE}/fill`} slice={22} fill={0} />
    <node name="Thumb" x={-BAR / 2}>
      <sprite w={92} h={92} frame={`${DAMAGE}/thumb`} />
      <node name="Particle" />
    </node>
    <Heading
      name="Value"
      y={86}
      w={700}
      h={130}
      size={108}
      color="#FFE14A"
      outlineColor="#B4231F"
      shadowColor="#B4231F"
      overflow="shrink"
    />
  </node>
)

const Standing = ({ name, title, place, children, ...at }: NodeAttrs & { title: string; place: number }) => (
  <sprite name={name} w={336} h={132} frame="Textures/Fight/UI/Settle/board" slice={32} {...at}>
    <Place name="Place" x={-112} y={4} size={84} place={place} />
    <Heading x={-54} anchorX={0} y={30} size={25} color="#D9CBEF" text={title} />
    {children}
  </sprite>
)

export default (
  <node name="MoWangSettleView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Block />
    <MoWangSettleView />
    <node name="Content" w={750} h={1334}>
      <KvWidget bottom={0} safeBottom={SafeType.ADD} />
      <Scene />
      <Sheet y={-667 - BEYOND} anchorY={0} w={770} h={532 + BEYOND}>
        <Widget left={-10} right={-10} target={at('../..')} />
      </Sheet>
      <Damage />
      <node name="NewRecord" x={282} y={-6}>
        <node from={StarBurst} />
        <Seal angle={-8} size={31} text="新纪录" />
      </node>
      <Heading name="Last" y={-236} on="bare" size={28} color="#8A5A35" id="mowang_settle_damage" />
      <node name="Places" y={-344}>
        <Layout type="row" gapX={20} resize="node" />
        <Standing name="Current" title="当前名次" place={3}>
          <Heading name="Label" x={-54} anchorX={0} y={-12} size={40} />
          <Heading name="First" x={-54} anchorX={0} y={-12} size={40} color="#FFE14A" text="第一名！" />
        </Standing>
        <Standing name="Next" title="前一名伤害" place={2}>
          <Heading
            name="Label"
            x={-54}
            anchorX={0}
            y={-12}
            w={204}
            h={50}
            size={40}
            color="#FFE14A"
            alignX="left"
            overflow="shrink"
          />
        </Standing>
      </node>
      <Button name="Close" y={-534} w={384} h={116} size={56} text="返回" />
    </node>
    <node name="Top" w={750} h={0}>
      <BelowNotch by={0} />
      <TitlePlate name="Title" y={-88} w={470} h={112} size={66} tassels text="痛打魔王" />
      <IconButton name="Share" x={309} y={-80} w={84} icon="Textures/UI/icon/share">
        <Heading y={-60} size={26} text="炫耀" />
      </IconButton>
    </node>
  </node>
)
