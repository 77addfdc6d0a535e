import { at, Block, element, Label, Layout, Mask, type Prefab, ProgressBar, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { RecordShare } from '#fight/ui/settle/RecordShare'
import { SettleCounts } from '#fight/ui/settle/SettleCounts'
import { SettleReward } from '#fight/ui/settle/SettleReward'
import { SettleView } from '#fight/ui/settle/SettleView'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { KvWidget, SafeType } from '#framework/layout/KvWidget'
import { VirtualList } from '#framework/lists/VirtualList'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import HuangYueying from '#prefabs/Fight/Entity/@bd_huangyueying/HuangYueying'
import SunWuKong from '#prefabs/Fight/Entity/@bd_sunwukong/SunWuKong'
import XuShu from '#prefabs/Fight/Entity/@bd_xushu/XuShu'
import ZhuGeLiang from '#prefabs/Fight/Entity/@bd_zhugeliang/ZhuGeLiang'
import { Bar, Button, Heading, IconButton, Sheet, TitlePlate, VideoButton } from '#prefabs/kit'
import { Actor, cheers, Group, sits } from '#prefabs/kit/Actor'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { Seal } from '#prefabs/kit/Offer'

const PICTURES = 'Textures/Fight/UI/Settle'
const METRE = 138 // units
const CELL = 115
const GAP = 16

/** Where everybody stands: middle and feet, from the middle of the design. */
const party: [who: Prefab, x: number, y: number, size: number, yaw: number][] = [
  [XuShu, -279, 145, 0.95, 20],
  [SunWuKong, 265, 145, 0.95, -22],
  [GuanYu, -149, 127, 1.04, 12],
  [HuangYueying, 145, 127, 1.04, -16],
  [ZhuGeLiang, 0, 107, 1.16, -10],
]
const armed = [XuShu, SunWuKong, GuanYu] // what the others hold would hide a neighbour
const tired = { brows: 'sad', mouth: 'round' } as const
const faces = [tired, { ...tired, eyes: 'crossed' }, { brows: 'sad' }, tired, tired] as const

const Party = ({ won }: { won: boolean }) => (
  <Group y={won ? 0 : 10}>
    {party.map(([of, x, y, size, yaw], i) => (
      <Actor
        {...{ of, x, y, yaw }}
        z={400 * Math.floor((i + 1) / 2)}
        size={METRE * size}
        unarmed={!won || !armed.includes(of)}
        {...(won ? { clip: cheers } : { pose: sits, face: faces[i] })}
      />
    ))}
  </Group>
)

/** Sky and party, with their title. Others may take the party's place. */
export const Scene = ({ won, text, children, ...place }: NodeAttrs & { won: boolean; text?: string }) => (
  <node {...place}>
    <Backdrop y={47} w={2400} h={1173} anchorY={0} frame={`${PICTURES}/${won ? 'won' : 'lost'}`} />
    {children ??
      party.map(([, x, y, size]) => (
        <sprite x={x} y={y} w={126 * size} h={36 * size} frame="Textures/UI/shine/shadow" />
      ))}
    {!children && <Party won={won} />}
    {!won && !children && <Heading y={496} size={30} text="升升英雄，再来一次！" />}
    <TitlePlate
      name="Title"
      y={577}
      w={470}
      h={112}
      size={68}
      colour={won ? 'red' : 'violet'}
      tassels
      text={text}
      id={text ? undefined : 'fight_settle_title_normal'}
    />
  </node>
)

const Sign = ({ x, id, text, color = '#D9CBEF' }: { x: number; id?: string; text?: string; color?: string }) => (
  <Heading x={x} y={38} size={23} color={color} id={id} text={text} />
)

const Line = ({ x }: { x: number }) => (
  <sprite x={x} y={4} w={4} h={68} frame="Textures/UI/panel/white" color="#6B5894" />
)

const green = { color: '#9BF06A', outlineColor: '#1E6B3A', shadowColor: '#1E6B3A' }

const Rewards = () => (
  <node name="Rewards" y={-326}>
    <scroll name="RewardList" w={700} h={260} content={at('view/content')} vertical>
      <VirtualList hCenterify vCenterify />
      <node name="view" w={700} h={260}>
        <Mask />
        <node name="content">
          <Layout type="grid" limit="columns" count={4} gapX={GAP} gapY={14} />
          <node name="Slot" w={CELL} h={CELL}>
            <SettleReward />
          </node>
        </node>
      </node>
    </scroll>
  </node>
)

const Words = element(LocalizeLabel)

/** A button whose body rises in later. */
const Choice = ({ name, x, children }: NodeAttrs) => (
  <node name={name} x={x}>
    {children}
  </node>
)

export default (
  <node name="SettleView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Block />
    <SettleView />
    <node name="Content" w={750} h={1334}>
      <KvWidget bottom={0} safeBottom={SafeType.ADD} />
      <SettleCounts
        wave={at('Level/Wave', Label)}
        rank={at('Info/Rank', Label)}
        gain={at('Progress/Gain', Label)}
        lordLevel={at('Progress/Badge/Level', Label)}
        lordExp={at('Progress/Value', Label)}
        lordBar={at('Progress/Bar', ProgressBar)}
      />
      <Scene name="Won" won />
      <Scene name="Lost" won={false} />
      <Sheet y={-480} w={760} h={1163}>
        <Widget left={-5} right={-5} target={at('../..')} />
      </Sheet>
      <sprite y={16} w={690} h={132} frame={`${PICTURES}/board`} slice={32} />
      <node name="Level" y={17}>
        <Sign x={-229} text="章节" />
        <Words name="Chapter" x={-229} y={-12} font="title" size={40} configId="fight_settle_chapter_text" />
        <Sign x={0} text="到达波次" color="#FFE9B0" />
        <Heading name="Wave" y={-14} size={74} on="gold" color="#FFE14A" />
        <Line x={-113} />
        <Line x={113} />
      </node>
      <node name="Info" y={17}>
        <Sign x={229} text="超过玩家" />
        <Heading name="Rank" x={229} y={-12} size={46} {...green} />
      </node>
      <Seal name="Seal" x={111} y={73} angle={-7} size={27} text="新纪录" />
      <node name="Progress" y={-98}>
        <Bar name="Bar" x={11} w={628} h={38} colour="blue" />
        <sprite name="Badge" x={-307} w={76} h={80} frame={`${PICTURES}/level`}>
          <Heading name="Level" y={3} size={34} on="gold" />
        </sprite>
        <Heading name="Value" x={11} size={25} />
        <Heading name="Gain" x={301} anchorX={1} size={26} {...green} />
      </node>
      <node name="RewardTitle" y={-171}>
        <node>
          <sprite x={-217} w={230} h={16} frame={`${PICTURES}/rule`} />
          <Heading on="bare" size={32} color="#8A2A2A" text="战利品" />
          <sprite x={217} scaleX={-1} w={230} h={16} frame={`${PICTURES}/rule`} />
        </node>
      </node>
      <Rewards />
      <node name="Buttons" y={-561}>
        <Choice name="Video" x={-135}>
          <VideoButton name="Body" w={400} h={112} size={46} id="fight_settle_video_button">
            <sprite name="Vip" y={63} w={260} h={44} frame="Textures/UI/pill/violet" slice={25}>
              <Heading name="Label" size={24} on="violet" color="#FFE98A" id="fight_settle_vip" />
            </sprite>
          </VideoButton>
        </Choice>
        <Choice name="Claim" x={211}>
          <Button name="Body" w={248} h={112} size={46} text="领取" />
        </Choice>
      </node>
      <node name="Close" y={-561}>
        <node>
          <Heading size={34} id="common_click_continue" />
        </node>
      </node>
      <node name="CloseEvent" w={4000} h={4000} />
      <IconButton name="Share" x={309} y={587} w={84} icon="Textures/UI/icon/share">
        <RecordShare />
        <Heading y={-60} size={26} text="炫耀" />
      </IconButton>
    </node>
  </node>
)
