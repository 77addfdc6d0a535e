import { ComicPanel } from '#app/ComicPanel'
import { Widget } from '#engine'
import { CameraShake } from '#framework/display/CameraShake'
import { Button, Dim, Heading } from '#prefabs/kit'

const W = 690
const H = 280
const PITCH = 300

/** Who stands in a picture, and what is written below. */
interface Picture {
  heroes: string[]
  text: string
}
const pages: Picture[][] = [
  [
    { heroes: ['ZhuGeLiang'], text: '桃林深处，有位主公会捏泥人' },
    { heroes: ['GuanYu', 'HuangGai', 'XuShu'], text: '捏着捏着，三国的好汉都活了过来' },
    { heroes: ['SunWuKong', 'ZhuBaJie'], text: '取经的师徒路过，也想捏一个自己' },
    { heroes: [], text: '可是有一天，远处传来了脚步声' },
  ],
  [
    { heroes: ['ZhouYu'], text: '锅碗瓢盆成了精，一路打了过来' },
    { heroes: ['DaQiao', 'DiaoChan'], text: '它们要把泥人都踩回泥巴里' },
    { heroes: ['LvBu', 'ZhangFei'], text: '泥人不怕摔，捏一捏又是一条好汉' },
    { heroes: ['ZhuGeLiang', 'HuangYueying'], text: '主公，守住这道关，就看你的了！' },
  ],
]

const rowY = (row: number) => (1.5 - row) * PITCH

const Page = ({ name, pictures, frame = '' }: { name: string; pictures: Picture[]; frame?: string }) => (
  <sprite name={name} w={W} h={3 * PITCH + H} frame={frame}>
    <CameraShake />
    {pictures.flatMap(({ heroes }, row) =>
      heroes.map((hero, i) => (
        <sprite
          x={(i - (heroes.length - 1) / 2) * 190}
          y={rowY(row) + 6}
          w={180}
          h={160}
          frame={`Textures/Home/Hero/${hero}`}
        />
      )),
    )}
    {pictures.map((_, row) => (
      <sprite y={rowY(row) - 104} w={W - 12} h={60} frame="Textures/UI/panel/white" color="#3A2238" />
    ))}
    <node name="Mask">
      {pictures.map((_, row) => (
        <sprite y={rowY(row)} w={W + 10} h={H + 10} frame="Textures/UI/panel/white" color="#1E1230" />
      ))}
    </node>
    <node name="Text">
      {pictures.map(({ text }, row) => (
        <Heading y={rowY(row) - 105} w={W - 40} h={40} size={28} text={text} overflow="shrink" />
      ))}
    </node>
  </sprite>
)

export default (
  <node name="ComicPanel" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <ComicPanel />
    <Dim share={1} />
    <Page name="1" pictures={pages[0]!} frame="Textures/Comic/Bg/1" />
    <Page name="2" pictures={pages[1]!} />
    <node name="Button" w={750} h={1334}>
      <Widget left={0} right={0} top={0} bottom={0} />
    </node>
    <Button name="Skip" meaning="paper" w={130} h={60} text="跳过">
      <Widget right={24} top={24} />
    </Button>
  </node>
)
