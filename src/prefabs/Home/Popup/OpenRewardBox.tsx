import { Animation, Block, element, Mask, Widget } from '#engine'
import { AssetContainer } from '#framework/display/AssetContainer'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { ModelSlot } from '#game/ui/ModelSlot'
import { OpenBoxHero } from '#game/views/OpenBoxHero'
import { OpenRewardBox } from '#game/views/OpenRewardBox'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { Button, Heading, Pill, TitlePlate } from '#prefabs/kit'
import { Chest, OpeningChest } from '#prefabs/kit/Chest'
import { BelowNotch } from '#prefabs/kit/Clear'
import { Rays } from '#prefabs/kit/Offer'
import { RewardGrid } from '#prefabs/kit/RewardGrid'

const BOX = 'Textures/Home/Box'
const TILES = { w: 900, h: 258 }
const STAND = -459 // height of the open chest
const HIGH = 197 // of what has come out of it
const grades = ['blue', 'purple', 'orange', 'red']
const Words = element(LocalizeRichText)

// challenge, hero and legend box, as their pictures in the shop
const boxes = [
  { color: '#2F6CC0', top: '#7CC4FF' },
  { color: '#6A3BB5', top: '#C79BFF' },
  { color: '#B9302F', top: '#FF9A7E' },
]

/** The windows drift by, and join again after one height. */
const drift = {
  length: TILES.h / 20,
  loop: true,
  tracks: {
    '.y': [
      [0, 0],
      [TILES.h / 20, -TILES.h],
    ],
  },
}
const Tiles = () => (
  <node name="Tiles">
    <Animation clips={{ drift }} defaultClip="drift" auto />
    {[-2, -1, 0, 1, 2].flatMap(x =>
      [-3, -2, -1, 0, 1, 2, 3, 4].map(y => (
        <sprite x={x * TILES.w} y={y * TILES.h} {...TILES} frame={`${BOX}/tiles`} />
      )),
    )}
  </node>
)

/** Out of the chest and up, a little too far and back. */
const fly = (path: string, tilt: number) => ({
  length: 0.4,
  tracks: {
    [`${path}.y`]: [
      [0, STAND - HIGH + 120],
      [0.26, 60],
      [0.4, 0],
    ],
    [`${path}.scale`]: [
      [0, 0.15],
      [0.26, 1.08],
      [0.4, 1],
    ],
    [`${path}.angle`]: [
      [0, -24],
      [0.4, tilt],
    ],
  },
})
/** A blue shade grows and becomes a hero. */
const rise = {
  length: 0.9,
  tracks: {
    'Model.scale': [
      [0, 40],
      [0.3, 250],
      [0.42, 230],
    ],
    'Halo.opacity': [
      [0, 0],
      [0.55, 255],
      [0.9, 120],
    ],
  },
  events: [
    [0, 'beginBlue'],
    [0.6, 'endBlue'],
  ] as [number, string][],
}

const blink = (begin: number) => ({
  length: 1.6,
  loop: true,
  tracks: {
    '.scale': [
      [0, begin],
      [0.8 * (1 - begin), 1],
      [0.8 * (2 - begin), 0.3],
      [1.6, begin],
    ],
  },
})
const stars = [
  [-257, 367, 74],
  [273, 405, 56],
  [265, 77, 60],
  [-263, 67, 46],
  [185, 471, 34],
  [331, 227, 38],
  [-321, 215, 34],
  [-139, 477, 32],
] as const

const Card = () => (
  <node name="HeroCard" y={HIGH}>
    <Animation clips={{ fly: fly('Content', 4) }} defaultClip="fly" />
    <node name="Content" w={376} h={440}>
      <sprite name="Bg" w={376} h={440}>
        <MultiStateNode stateFrames={grades.map(grade => `${BOX}/card_${grade}`)} />
      </sprite>
      <node name="Mask" y={11} w={312} h={354}>
        <Mask />
        <sprite name="Head" w={312} h={354} />
        <sprite name="Shadow" w={312} h={354}>
          <MultiStateNode stateFrames={grades.map(grade => `${BOX}/foot_${grade}`)} />
        </sprite>
      </node>
      {[-1, 1].map(side => (
        <sprite
          x={side * 183}
          y={-196}
          w={side < 0 ? 140 : 120}
          h={side < 0 ? 140 : 120}
          frame="Textures/UI/icon/cloud"
        />
      ))}
    </node>
  </node>
)

export default (
  <node name="OpenRewardBox" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <OpenRewardBox />
    <sprite name="Bg" w={750} h={1334} frame="Textures/UI/panel/white" color="#2C1A50">
      <Widget left={0} right={0} top={0} bottom={0} />
    </sprite>
    <Tiles />
    <sprite y={HIGH} w={1240} h={1240} frame={`${BOX}/glow`} />
    <node name="FlowingTile">
      <Rays y={HIGH} r={900} color="#D9C2FF" alpha={150} />
      <sprite y={-78} w={530} h={610} frame={`${BOX}/beam`} />
      <sprite y={STAND} w={300} h={76} frame="Textures/UI/shine/shadow" />
      <node name="Chest">
        {boxes.map(look => (
          <Chest open y={STAND} {...look} />
        ))}
      </node>
    </node>
    <node name="BoxEffect">
      <AssetContainer prefabs={boxes.map(look => <OpeningChest y={STAND} {...look} />)} />
    </node>
    <node name="Rotate" y={70}>
      <Rays r={700} color="#FFD35A" alpha={130} />
    </node>
    <node name="Reward">
      <node name="Hero" y={HIGH}>
        <Animation clips={{ rise }} defaultClip="rise" />
        <OpenBoxHero />
        <sprite name="Halo" w={560} h={560} frame="Textures/UI/shine/halo" color="#FFF4D6" />
        <mesh name="Model" y={-190} rotX={8} rotY={-16} scale={230}>
          <ModelSlot />
        </mesh>
      </node>
      <Card />
      <node name="Gold" y={HIGH}>
        <Animation clips={{ fly: fly('Icon', 0) }} defaultClip="fly" />
        <sprite name="Icon" w={240} h={240} />
      </node>
      <node name="Twinkle">
        {stars.map(([x, y, size], i) => (
          <sprite x={x} y={y} w={size} h={size} frame="Textures/UI/shine/twinkle" color="#FFF4C4">
            <Animation clips={{ blink: blink((i % 4) / 5 + 0.2) }} defaultClip="blink" auto />
          </sprite>
        ))}
      </node>
      <node name="Texts">
        <node name="Name" y={-62}>
          <Heading size={62} on="gold" />
        </node>
        <node name="Desc" y={-134}>
          <Heading w={640} h={44} size={30} overflow="shrink" />
        </node>
        <node name="Cnt" y={-101}>
          <Heading name="Label" size={100} on="gold" color="#FFF6DC" />
        </node>
      </node>
    </node>
    <node name="Block" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <Block />
    </node>
    <node name="Left">
      <node name="Layout" y={-530}>
        <Pill name="Bg" w={240} h={54}>
          <Words name="Cnt" font="title" size={30} color="#FFFFFF" configId="open_box_left" />
        </Pill>
      </node>
      <Heading y={-609} size={34} id="common_click_continue" />
    </node>
    <RewardGrid y={70} h={478}>
      <TitlePlate y={322} w={440} h={108} id="reward_title" />
    </RewardGrid>
    <Button name="Close" y={-330} w={300} h={108} id="open_box_take" />
    <Heading name="ClickClose" y={-440} size={34} id="common_click_continue" />
    <node name="Share">
      <Heading name="CloseLabel" y={-609} size={34} id="common_click_continue" />
      <Button name="Button" meaning="jade" x={262} y={-400} w={200} h={76} size={28} id="open_box_share">
        <node from={RewardCell} y={96} scale={0.9} />
      </Button>
    </node>
    <Button name="Skip" meaning="paper" x={281} w={140} h={64} size={30} id="open_box_skip">
      <BelowNotch by={40} />
    </Button>
    <node name="NewbieArea" y={STAND + 70} w={330} h={330} />
  </node>
)
