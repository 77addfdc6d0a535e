import { Animation, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { FightWarpathView } from '#fight/modes/warpath/FightWarpathView'
import { WarpathWay } from '#fight/modes/warpath/WarpathWay'
import { BackButton, Button, Heading, IconButton, SideButton, TitlePlate } from '#prefabs/kit'
import { Counter } from '#prefabs/kit/Amount'
import { Bottom, FightFrame, PlayerPets, Top } from '#prefabs/kit/FightFrame'
import { HelpButton } from '#prefabs/kit/Help'
import { LowerBar } from '#prefabs/kit/LowerBar'

const WARPATH = 'Textures/Fight/UI/Warpath'

/** Where the plates lie: the way winds up from the heroes, whom none may hide. */
const places = [
  [0, 76],
  [178, 164],
  [-22, 252],
  [-190, 350],
  [16, 438],
] as const

const pulse = {
  length: 1.6,
  loop: true,
  tracks: {
    '.scale': [
      [0, 0.94],
      [0.8, 1.06],
      [1.6, 0.94],
    ],
  },
}

/** A level on the way. */
const Level = ({ now, ...place }: NodeAttrs & { now?: boolean }) => (
  <node name="Level" scale={now ? 1 : 0.8} {...place}>
    {now && (
      <sprite y={10} w={240} h={170} frame={`${WARPATH}/ring`}>
        <Animation auto defaultClip="pulse" clips={{ pulse }} />
      </sprite>
    )}
    <sprite name="Plate" w={180} h={144} frame={`${WARPATH}/${now ? 'now' : 'far'}`} />
    <Heading name="Label" y={10} size={now ? 66 : 54} on={now ? 'gold' : 'ink'} />
    <sprite name="Gift" x={78} y={56} w={76} h={76} frame={`${WARPATH}/gift`} />
  </node>
)

/** The level to be fought and four beyond it. */
const Way = () => (
  <node name="Way" opacity={0}>
    <WarpathWay />
    <node name="Steps">
      {places.slice(1).map(([x, y], i) => {
        const [x0, y0] = places[i]!
        return (
          <node name="ToNext">
            {[0.38, 0.5, 0.62].map(k => (
              <sprite x={x0 + (x - x0) * k} y={y0 + (y - y0) * k} w={22} h={16} frame={`${WARPATH}/step`} />
            ))}
          </node>
        )
      })}
    </node>
    <node name="Levels">{places.map(([x, y], i) => <Level x={x} y={y} now={!i} />).reverse()}</node>
  </node>
)

const Owned = ({ icon, id, ...place }: NodeAttrs & { icon: string; id: string }) => (
  <Counter x={280} w={160} icon={`Textures/Home/Warpath/${icon}`} text="" {...place}>
    <Heading name="Name" x={12} y={-38} size={21} id={id} />
  </Counter>
)

export default (
  <node name="FightWarPathView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <FightWarpathView />
    <FightFrame />
    <node name="UI" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <PlayerPets />
      <LowerBar />
      <Top name="Info">
        <IconButton name="Pause" x={-327} y={-52} w={70} icon="Textures/UI/icon/pause" />
      </Top>
      <node name="Preparation" w={750} h={1334}>
        <Widget left={0} right={0} top={0} bottom={0} />
        <Way />
        <Top name="Top">
          <HelpButton name="Help" x={-327} y={-52} />
          <Owned name="Coin" y={-40} icon="coin_small" id="warpath_coin" />
          <Owned name="Pass" y={-120} icon="pass" id="warpath_pass" />
          <SideButton name="First" x={-317} y={-160} icon="Textures/Home/Menu/gift" id="warpath_first" />
          <SideButton name="Reward" x={-317} y={-160} icon="Textures/Home/Menu/settle" id="warpath_reward" />
          <SideButton name="Exchange" x={-317} y={-270} icon="Textures/UI/icon/tab_shop" id="warpath_exchange" />
          <SideButton name="Rank" x={317} y={-230} icon="Textures/Home/Menu/rank" id="warpath_rank" />
        </Top>
        <Bottom name="Bottom">
          <BackButton name="Back" x={-301} y={95} />
          <Button name="Challenge" y={106} w={384} h={120}>
            <Heading name="Text" y={6} on="gold" size={60} id="warpath_challenge" />
          </Button>
        </Bottom>
      </node>
      <Top name="Title">
        <TitlePlate name="Level" y={-58} w={330} h={92} size={56} id="warpath_level" />
      </Top>
    </node>
  </node>
)
