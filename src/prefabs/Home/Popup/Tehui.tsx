import { at, Layout, Mask, Widget } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { VirtualList } from '#framework/lists/VirtualList'
import { ADIcon } from '#game/parts/ADIcon'
import { AdReadyRender } from '#game/parts/AdReadyRender'
import { Countdown } from '#game/ui/Countdown'
import HuShang from '#prefabs/Fight/Guest/HuShang'
import RewardCell from '#prefabs/Home/Part/RewardCell'
import { BackButton, cellFrames, Heading, Pill, Tag } from '#prefabs/kit'
import { Actor } from '#prefabs/kit/Actor'
import { Backdrop } from '#prefabs/kit/Backdrop'
import { Chest } from '#prefabs/kit/Chest'
import { BlockAll, Clear } from '#prefabs/kit/Clear'
import { Foot } from '#prefabs/kit/Foot'
import { Lanterns } from '#prefabs/kit/Offer'
import { LimitedOffer } from '#shop/LimitedOffer'
import { Tehui } from '#shop/Tehui'

const LIST = { w: 750, h: 778 }
const FILM = 'Textures/UI/icon/film'
const CELL = 115
const BUTTON = { x: 236, y: -24, w: 204, h: 108, slice: 42 }
const down = (y: number) => -y // from the upper edge of the screen

/** Where one, two or three rewards lie. */
const places = [0, -96, 96, -134, 0, 134]

/** "Cell" grows upwards with its scale. */
const Reward = () => (
  <node name="Reward">
    <node name="Cell" y={-58}>
      <node from={RewardCell} y={CELL / 2} />
      <sprite name="Picture" y={CELL / 2} w={CELL} h={CELL} slice={30}>
        <MultiStateNode stateFrames={cellFrames} />
        <sprite name="Icon" y={3} w={76} h={76} />
      </sprite>
      <Heading name="Cnt" x={CELL / 2 - 8} y={18} anchorX={1} size={26} />
    </node>
    <Heading name="Name" y={-76} size={23} on="bare" color="#7A3A2E" />
  </node>
)

/** A tap anywhere on it takes it. */
const Offer = () => (
  <sprite name="Offer" w={710} h={232} slice={28}>
    <LimitedOffer />
    <AdReadyRender />
    <MultiStateNode stateFrames={['goods_free', 'goods'].map(kind => `Textures/UI/panel/${kind}`)} />
    <node name="PosList" x={-136} y={-12}>
      {places.map(x => (
        <node x={x} />
      ))}
    </node>
    <node name="Rewards" x={-136} y={-12}>
      {[1, 2, 3].map(() => (
        <Reward />
      ))}
    </node>
    <sprite name="Title" x={-242} y={100} w={240} h={54} frame="Textures/UI/title/ribbon" slice={22}>
      <Heading name="Label" x={-10} y={4} size={30} on="lacquer" />
    </sprite>
    <Tag name="New" x={-90} y={102} w={56} h={40} id="fuli_new" />
    <node name="Time" x={248} y={72}>
      <Pill w={180} h={44} />
      <sprite x={-70} w={36} h={36} frame="Textures/Home/Menu/hourglass" />
      <Heading name="Label" x={14} on="bare" size={23} color="#FFE9B0">
        <Countdown />
      </Heading>
    </node>
    <sprite name="Price" {...BUTTON} frame="Textures/UI/button/gold_big">
      <Heading name="Label" y={5} size={44} on="gold" />
    </sprite>
    <sprite name="Free" {...BUTTON} frame="Textures/UI/button/violet_big">
      <sprite name="Ad" x={-52} y={5} w={50} h={50} frame={FILM}>
        <ADIcon customAdIcon={FILM} />
      </sprite>
      <Heading name="Label" x={32} y={5} size={42} on="violet" id="shop_free" />
    </sprite>
    <sprite name="Chaozhi" x={96} y={68} angle={10} w={106} h={110} frame="Textures/Home/Offer/worth">
      <Heading name="Times" y={14} size={34} on="red" id="fuli_worth" />
      <Heading y={-18} size={22} on="red" id="shop_worth" />
    </sprite>
  </sprite>
)

export default (
  <node name="Tehui" w={750} h={1334}>
    <Clear />
    <Tehui />
    <BlockAll />
    <node name="Top" anchorY={1} w={750} h={420}>
      <Widget top={0} />
      {[600, 1268].map(y => (
        <Backdrop y={down(y)} anchorY={1} h={668} strip={667} frame="Textures/Home/Bg/fair/grass" />
      ))}
      <Backdrop anchorY={1} h={620} strip={300} above frame="Textures/Home/Bg/fair/stage" />
      <Chest x={172} y={down(406)} size={66} open />
      <sprite x={-160} y={down(386)} w={96} h={96} frame="Textures/Home/Item/gold_1_hd" />
      <sprite y={down(400)} w={190} h={50} frame="Textures/UI/shine/shadow" />
      <Actor of={HuShang} y={down(404)} size={146} yaw={6} />
      <Lanterns y={down(47)} text="限时特惠" />
    </node>
    <scroll name="List" {...LIST} content={at('view/content')} vertical>
      <Widget top={416} bottom={138} />
      <VirtualList />
      <node name="view" {...LIST}>
        <Widget left={0} right={0} top={0} bottom={0} />
        <Mask />
        <node name="content" {...LIST}>
          <Layout type="column" gapY={22} padTop={16} padBottom={16} />
          <Offer />
        </node>
      </node>
    </scroll>
    <Foot colour="violet">
      <BackButton name="Back" x={-305} y={-4} />
      <Heading x={40} y={-4} size={30} on="violet" color="#FFE9B0" id="fuli_hurry" />
    </Foot>
  </node>
)
