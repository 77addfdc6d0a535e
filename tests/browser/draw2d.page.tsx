/** @jsxImportSource #engine */
// Everything that the 2D drawing can do, on one page. `window.page` lets the check play with it.
import '../../src/files'
import {
  at,
  Canvas,
  EditBox,
  Label,
  Layout,
  Mask,
  Particles,
  ScrollView,
  Sprite,
  scene,
  screen,
  Trail,
  Widget,
} from '#engine'
import GuanYu from '#prefabs/Fight/Entity/@bd_guanyu/GuanYu'
import { Bar } from '#prefabs/kit/Bar'
import { Button } from '#prefabs/kit/Button'
import { HeroCard } from '#prefabs/kit/Card'
import { Badge } from '#prefabs/kit/Marks'
import { Panel, Row, TitlePlate } from '#prefabs/kit/Panel'
import { Switch } from '#prefabs/kit/Switch'
import { Body, Heading } from '#prefabs/kit/Text'
import { enter } from '../../src/engine/prefab'
import { start } from '../../src/render/start'

const coin = 'Textures/UI/button/gold_small'

const Words = () => (
  <node name="Words" y={560}>
    <Heading name="Title" x={-220} size={62} on="lacquer" text="大标题62" />
    <Heading x={40} size={42} text="标题42" />
    <Heading x={190} size={34} on="gold" text="按钮34" />
    <Heading x={310} size={28} text="12.8K" />
    <Body x={-60} y={-60} text="正文22：每击败8个敌人攻击+6%，效果持续到本关结束。" />
    <rich y={-100} size={22} color="#3A2238" text="确定用 <color=#D9541E>60</color> 灵玉<b>复活</b>主公吗？" />
  </node>
)

const Buttons = () => (
  <node name="Buttons" y={350} w={710} h={90}>
    <Layout type="row" gapX={14} />
    <Button name="Challenge" text="挑战" />
    <Button name="Jade" meaning="jade" text="上阵" />
    <Button meaning="red" text="放弃" />
    <Button name="Off" meaning="off" text="已领取" />
  </node>
)

const Popup = () => (
  <Panel name="Popup" x={-150} y={60} w={420} h={360}>
    <TitlePlate y={180} w={270} text="每日任务" tassels />
    {['击败 100 只怪物', '通过第 12 关'].map((text, i) => (
      <Row y={70 - i * 100} w={370} h={84}>
        <Body x={-30} y={18} text={text} />
        <Bar x={-30} y={-16} w={160} h={26} value={0.64 - i * 0.5} text={`${64 - i * 50}/100`} />
      </Row>
    ))}
    <Switch x={-130} y={-130} on />
    <sprite name="Name" x={50} y={-130} w={220} h={50} frame="Textures/UI/panel/well" slice={22}>
      <EditBox hint="输入昵称" max={6} />
      <Body name="Text" w={190} h={30} overflow="clamp" text="" />
    </sprite>
  </Panel>
)

/** Fades, masks, grey and fillings. */
const Effects = () => (
  <node name="Effects" x={220} y={60}>
    <sprite name="Grey" x={-60} y={120} w={90} h={90} frame={coin} slice={22} grey />
    <sprite name="Pale" x={50} y={120} w={90} h={90} frame={coin} slice={22} alpha={128} />
    <sprite name="Light" x={0} y={-200} w={200} h={90} frame="Textures/UI/button/violet_big" shader="light" />
    <sprite name="Turn" x={-60} y={10} w={90} h={90} frame={coin} fill={0.7} fillBy="turn" fillStart={0.25} />
    <sprite x={50} y={10} w={90} h={90} frame={coin} fill={-0.6} fillBy="turn" fillStart={0.25} />
    <node name="Hole" x={-60} y={-100} w={90} h={90}>
      <Mask round />
      <sprite w={130} h={130} frame={coin} slice={22} color="#ffb0b0" />
    </node>
    <node x={50} y={-100} w={90} h={90} angle={20}>
      <Mask />
      <sprite w={130} h={130} frame={coin} slice={22} />
      <Heading size={40} text="遮罩" />
    </node>
  </node>
)

/** A figure between two pictures, cut off below by the mask. */
const Model = () => (
  <node name="Model" x={300} y={-560} w={120} h={100}>
    <Mask />
    <sprite w={120} h={100} frame="Textures/UI/panel/night" slice={20} />
    <node from={GuanYu} name="GuanYu" y={-60} scale={90} />
    <Heading y={-30} size={26} text="关羽" />
  </node>
)

const List = () => (
  <node name="List" y={-260} w={680} h={180}>
    <ScrollView content={at('Content')} horizontal vertical={false} />
    <Mask />
    <node name="Content" w={1400} h={186} anchorX={0} x={-340}>
      <Layout type="row" gapX={10} resize="node" />
      {Array.from({ length: 8 }, (_, i) => (
        <HeroCard>
          <Heading y={-40} size={28} text={`Lv.${i + 1}`} />
          <Badge x={66} y={78} text={String(i)} />
        </HeroCard>
      ))}
      <node name="Member" w={140} h={186}>
        <node from={GuanYu} y={-80} scale={90} />
        <Particles />
      </node>
    </node>
  </node>
)

const Numbers = () => (
  <node name="Numbers" y={-460}>
    {['white', 'red', 'green', 'blue', 'gold'].map((font, i) => (
      <label name={font} x={(i - 2) * 130} size={36} outline={3} font={font} text="0" />
    ))}
  </node>
)

const Layer = (p: { name: string; children?: any }) => (
  <node name={p.name}>
    <Widget left={0} right={0} top={0} bottom={0} />
    {p.children}
  </node>
)

const main = (
  <node>
    <node name="Back">
      <Canvas order={-1} />
      <Layer name="View">
        <sprite name="Paper" w={3000} h={3000} frame="Textures/UI/panel/plain" slice={48} />
      </Layer>
    </node>
    <node name="Canvas">
      <Canvas />
      <Layer name="View">
        <Words />
        <Buttons />
        <Popup />
        <Effects />
        <List />
        <Numbers />
        <Model />
        <sprite name="Landscape" x={-330} y={230} w={60} h={40} />
        <sprite name="Comet" w={40} h={40} frame="Textures/UI/icon/star">
          <Trail seconds={0.5} width={24} color="#FFE14A" />
        </sprite>
      </Layer>
      <sprite name="Veil" y={-392} w={60} h={60} frame={coin} slice={22} opacity={128} />
      <Layer name="Popup">
        <Badge name="Corner" text="9">
          <Widget right={10} top={10} />
        </Badge>
      </Layer>
    </node>
  </node>
)

const stage = await start()
await stage!.open3d()
// all of the design shows on every screen
const fit = () => {
  screen.fit = screen.hostW / screen.hostH > screen.design.w / screen.design.h ? 'height' : 'width'
}
screen.onResize(fit)
fit()
enter(main)
const find = (path: string) => scene.find(`Canvas/View/${path}`)!

let count = 0
/** What goes on in a frame: numbers roll, the list scrolls, a star draws its trail. */
function play(): void {
  count++
  for (const label of find('Numbers').all(Label)) label.text = String((count * 97) % 100000)
  find('List/Content').x = -340 - 300 * (1 - Math.cos(count / 60))
  find('Effects/Light')
    .get(Sprite)!
    .set('time', count / 60)
  find('Comet').setPos(300 * Math.sin(count / 20), -520 + 60 * Math.cos(count / 13))
}
if (new URLSearchParams(location.search).has('play')) setInterval(play, 16)

/** The colours from a node's point on to the right, each as red, green, blue. */
function colors(path: string, x = 0, y = 0, count = 1): number[][] {
  const { gl, width, height } = stage!
  const at = find(path).toWorld({ x, y, z: 0 })
  const row = new Uint8Array(count * 4)
  stage!.draw()
  gl.readPixels((at.x / screen.w) * width, (at.y / screen.h) * height, count, 1, gl.RGBA, gl.UNSIGNED_BYTE, row)
  return Array.from({ length: count }, (_, i) => [...row.subarray(i * 4, i * 4 + 3)])
}

/** Where a node stands on the page. */
function spot(path: string): { x: number; y: number } {
  const { x, y } = find(path).worldPos
  return { x: (x / screen.w) * screen.hostW, y: (1 - y / screen.h) * screen.hostH }
}

const taps: string[] = []
for (const name of ['Challenge', 'Off']) find(`Buttons/${name}`).on('click', () => taps.push(name))

const text = (path: string) => find(path).get(Label)!.text

Object.assign(window, { page: { stage, play, find, colors, spot, taps, text } })
