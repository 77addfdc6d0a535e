import { Animation, at, element, Layout, ProgressBar, Sprite, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { PageChallenge } from '#home/chapters/PageChallenge'
import RedPoint from '#prefabs/Home/Part/RedPoint'
import { Body, Button, Heading, IconText, Pill, SideButton, Tag, TitlePlate } from '#prefabs/kit'

const turn = {
  length: 4,
  loop: true,
  tracks: {
    '.rotZ': [
      [0, 0],
      [4, -360],
    ],
  },
}
const RichWords = element(LocalizeRichText)
const MENU = 'Textures/Home/Menu/'

/** Corners of where the idle fight takes place, around the middle of the screen. */
const Anchors = ({ name, places }: { name: string; places: [x: number, y: number][] }) => (
  <node name={name}>
    {places.map(([x, y]) => (
      <node x={x} y={y} />
    ))}
  </node>
)

interface SidePart extends NodeAttrs {
  icon: string
  id: string
}
const Side = ({ icon, id, children, ...place }: SidePart) => (
  <SideButton icon={MENU + icon} id={id} {...place}>
    <node from={RedPoint} name="Red" x={30} y={32} />
    {children}
  </SideButton>
)

const Pass = () => (
  <node name="Jinquan" x={112} w={200} h={62}>
    <sprite name="Bg" w={196} h={48} slice={24}>
      <MultiStateNode stateFrames={['Textures/Home/Pass/ground', 'Textures/Home/Pass/ground_ready']} />
    </sprite>
    <sprite name="ProgressBar" x={-2} w={132} h={30} slice={14}>
      <MultiStateNode stateFrames={['Textures/UI/bar/track', 'Textures/UI/bar/track']} />
      <ProgressBar bar={at('Bar', Sprite)} />
      <sprite name="Bar" x={-62} anchorX={0} w={124} h={22} frame="Textures/UI/bar/gold" slice={12} />
      <Heading name="Label" x={6} size={20} id="home_sgjq_progress" />
      <sprite name="Medal" x={-72} w={58} h={58} frame="Textures/UI/price/medal" />
      <sprite name="Circle" x={82} w={54} h={54}>
        <MultiStateNode stateFrames={['Textures/Home/Pass/level', 'Textures/Home/Pass/level_ready']} />
        <Heading name="Label" y={1} on="red" size={30} id="home_sgjq_circle" />
      </sprite>
      <Heading name="max" x={82} on="red" size={19} text="MAX" active={false} />
    </sprite>
    <Tag name="New" x={94} y={26} w={48} h={32} text="新" active={false} />
    <node from={RedPoint} x={98} y={26} />
  </node>
)

const Challenge = () => (
  <node name="Challenge" w={750} h={200}>
    <Widget bottom={112} />
    <Pill name="Bg" y={87} h={48}>
      <Widget target={at('../Medals')} left={-8} right={-18} />
    </Pill>
    <node name="Medals" y={89}>
      <Layout type="row" gapX={9} resize="node" />
      <sprite name="Medal" y={4} w={52} h={52} frame="Textures/UI/price/medal" />
      <Heading name="Cnt" size={24} id="home_btn_challenge_cnt" />
      <Body name="Cd" size={22} color="#FFE0A0" id="home_btn_challenge_cd" />
    </node>
    <node name="OpenTips" h={64} y={89}>
      <Widget target={at('../Medals')} left={0} right={0} />
    </node>
    <Button name="Button" y={6} w={302} h={120}>
      <Heading name="Label" y={26} on="gold" size={50} id="home_btn_challenge_tz" />
      <node name="Tili" y={-24}>
        <IconText icon={at('Icon')} label={at('Label')} room={240} />
        <sprite name="Icon" w={44} h={44} frame="Textures/Home/Item/tili" />
        <Heading name="Label" on="gold" size={36} />
      </node>
    </Button>
    <Pill name="Tips" y={146} w={420} h={56} active={false}>
      <RichWords name="RichText" size={22} color="#FFF4DE" configId="home_btn_challenge_tips" />
    </Pill>
    <node name="NewbieArea" y={6} w={302} h={120} />
  </node>
)

export default (
  <node name="PageChallenge" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <PageChallenge />

    <node name="Chapter">
      <node name="Image" y={350} w={750} h={640} />
      <TitlePlate y={60} w={324} h={70} colour="jade" />
      <Heading name="Name" y={64} w={270} h={46} on="jade" size={36} overflow="shrink" id="home_chapter_name" />
      <Pill y={8} w={184} h={38} />
      <Heading
        name="Best"
        y={9}
        w={166}
        h={28}
        on="bare"
        size={21}
        color="#FFE9B0"
        overflow="shrink"
        id="home_chapter_best"
      />
    </node>

    <node name="Guaji" w={750} h={1334}>
      <Widget top={0} bottom={0} />
      <Anchors
        name="HeroAnchors"
        places={[
          [-110, -193],
          [110, -193],
          [-75, -301],
          [75, -301],
        ]}
      />
      <Anchors
        name="MonsterAnchors"
        places={[
          [-250, -20],
          [-100, -130],
          [100, -20],
          [250, -130],
        ]}
      />
      <sprite name="Treasure" x={-283} w={124} h={106} frame="Textures/Home/Item/box_3">
        <Widget bottom={215} />
        <Heading y={-66} size={25} id="home_guaji" />
        <node from={RedPoint} name="Red" x={54} y={50} />
      </sprite>
    </node>

    <Button name="FastGuaji" meaning="jade" x={293} w={96} h={96} icon="Textures/UI/icon/fast" iconSize={58}>
      <Widget bottom={226} />
      <Heading y={-68} size={25} id="home_fast_guaji" />
    </Button>

    <Challenge />

    <sprite name="Vip" x={-305} w={116} h={56} frame="Textures/UI/button/violet_small" slice={22}>
      <Widget top={114} />
      <Heading name="Level" y={3} on="violet" size={28} color="#FFE98A" id="home_vip_entry_level" />
      <node from={RedPoint} name="Red" x={52} y={24} />
    </sprite>

    <node name="Left" x={-375} anchorX={0} anchorY={1} h={600}>
      <Widget top={184} />
      <Layout type="column" gapY={20} />
      <Pass />
      <Side name="Xrcj" x={56} icon="newbie" id="home_newbie">
        <sprite name="Rotate" x={-30} y={28} w={34} h={34} frame="Textures/UI/shine/twinkle" color="#FFE98A">
          <Animation clips={{ turn }} defaultClip="turn" auto />
        </sprite>
      </Side>
      <Side name="Mwjs" x={56} icon="settle" id="home_settle" />
    </node>

    <node name="Right" x={319} anchorY={1} h={700}>
      <Widget top={112} />
      <Layout type="column" gapY={22} />
      <Side name="Tujian" icon="book" id="home_tujian" />
      <Side name="Achieve" icon="achievement" id="home_achieve" />
      <Side name="Friend" icon="invite" id="home_friend" />
      <Side name="Rank" icon="rank" id="home_rank" />
      <node name="Tehui" active={false} />
      <Side name="Cirilibao" icon="gift" id="crlb_entry_name">
        <Heading name="Time" y={-34} size={21} />
        <Tag name="Get" y={34} w={72} h={30} id="crlb_entry_get" />
      </Side>
    </node>

    <node name="GameClub" x={319} w={64} h={64}>
      <Widget bottom={380} />
    </node>
  </node>
)
