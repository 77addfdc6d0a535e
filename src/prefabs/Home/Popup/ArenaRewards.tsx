import { Layout } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Countdown } from '#game/ui/Countdown'
import { ArenaRewards } from '#modes/arena/ArenaRewards'
import { ArenaRewardsItem } from '#modes/arena/ArenaRewardsItem'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Heading, OwnRow, PageTab, PageTabs, Pill, Popup, Row } from '#prefabs/kit'
import { Chest } from '#prefabs/kit/Chest'
import { Place } from '#prefabs/kit/Place'
import { Stage } from '#prefabs/kit/Stage'

const [W, H] = [696, 1096]
const PITCH = 128
const CELL = 96
const OWN = 115 // of a cell as it is drawn

const Reward = ({ name }: NodeAttrs) => (
  <node name={name} w={CELL} h={CELL}>
    <node from={RewardCell} scale={CELL / OWN} />
  </node>
)

const Item = ({ own, ...at }: NodeAttrs & { own?: boolean }) => {
  const Ground = own ? OwnRow : Row
  return (
    <Ground name="Item" w={632} h={120} {...at}>
      <ArenaRewardsItem />
      <node from={<Place name="Place" x={-222} y={own ? -10 : 4} size={own ? 66 : 88} place={1} />}>
        <Heading name="Number" size={46} on={own ? 'gold' : 'bare'} color={own ? '#FFFFFF' : '#8A5A35'} />
      </node>
      {own && <Heading x={-222} y={32} size={23} on="bare" color="#7A2A1A" id="arena_rewards_me" />}
      <node name="Rewards" x={274} y={4} anchorX={1}>
        <Layout type="row" resize="node" />
        <Reward name="First" />
        <node name="Gap" w={56}>
          <Heading name="Separator" size={46} on="bare" color="#8A5A35" text="~" />
        </node>
        <Reward name="Second" />
      </node>
    </Ground>
  )
}

/** The best chest stands highest. */
const Chests = () => [
  <Chest x={-148} y={-62} size={38} color="#7CC4FF" top="#C9E6FF" />,
  <Chest x={148} y={-72} size={38} color="#C79BFF" top="#E6D2FF" />,
  <Chest y={-48} size={50} open />,
]

export default (
  <Popup
    name="ArenaRewards"
    titleId="arena_rewards_title"
    view={<ArenaRewards />}
    hint="点击空白处关闭"
    w={W}
    h={H}
    y={18}
    plate={{ w: 360, h: 96, tassels: false }}
  >
    <Stage y={H / 2 - 144} w={632} h={224} frame="Textures/Home/Contest/podium">
      <Chests />
      {[
        [0, -80],
        [-148, -88],
        [148, -92],
      ].map(([x, y], i) => (
        <Heading x={x} y={y} size={i ? 30 : 36} on={i ? 'ink' : 'gold'} text={`${i + 1}`} />
      ))}
    </Stage>
    <PageTabs y={H / 2 - 312} w={632} colour="blue" />
    <PageTab name="Daily" on x={-154} y={H / 2 - 309} w={300} color="#4AACF7" id="arena_rewards_daily" />
    <PageTab name="Season" x={154} y={H / 2 - 309} w={300} color="#4AACF7" id="arena_rewards_season" />
    {['Day', 'Season'].map((name, i) => (
      <Pill name={`${name}Time`} active={!i} y={H / 2 - 386} w={330} h={46}>
        <sprite x={-130} w={34} h={34} frame="Textures/Home/Menu/hourglass" />
        <Heading name="Label" x={16} on="bare" size={25} color="#FFE9B0" id="arena_rewards_time">
          <Countdown />
        </Heading>
      </Pill>
    ))}
    <node name="List" y={H / 2 - 482}>
      {[0, 1, 2, 3].map(i => (
        <Item y={-PITCH * i} />
      ))}
    </node>
    <Item name="Me" y={-H / 2 + 98} own />
  </Popup>
)
