// Every part of the kit in its states.
import {
  Badge,
  Bar,
  Body,
  Button,
  Cell,
  CheckBox,
  CostButton,
  Heading,
  HeroCard,
  IconButton,
  Panel,
  Row,
  Stars,
  Switch,
  Tab,
  Tag,
  TitlePlate,
  ToastPill,
  VideoButton,
} from '#prefabs/kit'

/** Places are given from the upper left corner of a screen of 750 × 1334. */
const at = (left: number, top: number, w: number, h: number) => ({ x: left + w / 2 - 375, y: 667 - top - h / 2, w, h })
const icon = (name: string) => `Textures/UI/icon/${name}`
const item = (name: string) => `Textures/Home/Item/${name}`

const Note = (p: { x: number; y: number; text: string }) => (
  <label {...at(p.x, p.y - 10, 0, 20)} anchorX={0} text={p.text} size={15} color="#E6FFF6" />
)

const colours =
  '墨 3A2238,纸 FFF4DE,纸线 E7C78F,夜 33264F,朱 E8452F,深朱 8E1D27,金 FFC53A,玉 22A98F,蓝 4A9BEE,紫 8E54DE,草 45B33C,灰 9A95A7'

const Colours = () =>
  colours.split(',').map((pair, i) => {
    const [name, colour] = pair.split(' ')
    return (
      <sprite {...at(12 + i * 60.6, 10, 58, 48)} frame="Textures/UI/panel/shade" slice={18} color="#3A2238">
        <sprite w={51} h={41} frame="Textures/UI/panel/shade" slice={18} color={`#${colour}`} />
        <Heading size={17} text={name} />
        <label y={-34} text={colour} size={12.5} color="#E6FFF6" />
      </sprite>
    )
  })

const Buttons = () => (
  <node>
    <Note x={16} y={98} text="主要（花费、领取）" />
    <Button {...at(14, 110, 170, 76)} text="挑战" size={34} />
    <Note x={198} y={98} text="按下" />
    <sprite {...at(194, 110, 170, 76)} frame="Textures/UI/button/gold_middle_down" slice={30}>
      <Heading y={-4} on="gold" size={34} text="挑战" />
    </sprite>
    <Note x={378} y={98} text="次要（前往、切换）" />
    <Button {...at(376, 110, 170, 76)} meaning="jade" text="上阵" size={34} />
    <Note x={562} y={98} text="红：放弃、降级" />
    <Button {...at(560, 110, 176, 76)} meaning="red" text="放弃" size={34} />

    <Note x={16} y={204} text="花费" />
    <CostButton {...at(14, 216, 170, 84)} text="升级" cost="1.2K" />
    <Note x={198} y={204} text="金币不足" />
    <CostButton {...at(194, 216, 170, 84)} text="升级" cost="5.6K" lacking />
    <Note x={378} y={204} text="碎片不足" />
    <CostButton {...at(376, 216, 170, 84)} meaning="off" text="升级" cost="1.2K" />
    <Note x={562} y={204} text="看视频" />
    <VideoButton {...at(560, 216, 176, 84)} text="双倍" size={34} />

    <Note x={16} y={318} text="弱按钮 / 禁用 / 圆角方钮" />
    <Button {...at(14, 330, 170, 64)} meaning="paper" text="排序" size={28} />
    <Button {...at(194, 330, 170, 64)} meaning="off" text="已领取" size={28} />
    <IconButton {...at(376, 334, 56, 56)} meaning="gold" icon={icon('fast')} />
    <IconButton {...at(439, 334, 56, 56)} icon={icon('pause')} />
    <IconButton {...at(502, 334, 56, 56)} meaning="red" icon={icon('cross')} />
    <IconButton {...at(565, 334, 56, 56)} meaning="violet" icon={icon('film')} />
    <Switch {...at(644, 310, 92, 46)} on />
    <Switch {...at(644, 354, 92, 46)} />
  </node>
)

const Task = (p: {
  y: number
  grade: number
  icon: string
  amount: string
  text: string
  done: string
  share: number
}) => (
  <Row {...at(38, p.y, 376, 90)}>
    <Cell x={-145} y={3} w={66} grade={p.grade} icon={item(p.icon)} amount={p.amount} />
    <Body x={-100} y={18} anchorX={0} text={p.text} />
    <Bar x={-21} y={-13} w={158} h={24} value={p.share} text={p.done} />
    <Button
      x={124}
      y={3}
      w={108}
      h={56}
      meaning={p.share < 1 ? 'jade' : 'gold'}
      text={p.share < 1 ? '前往' : '领取'}
      size={26}
    />
  </Row>
)

const Panels = () => (
  <node>
    <Panel {...at(14, 444, 424, 336)} />
    <TitlePlate {...at(91, 404, 270, 70)} text="每日任务" size={36} tassels />
    <Tab {...at(44, 494, 114, 46)} text="任务" on />
    <Tab {...at(166, 494, 114, 46)} text="成就" />
    <Tab {...at(288, 494, 114, 46)} text="奖励" />
    <Badge {...at(264, 482, 30, 30)} text="2" />
    <Task y={552} grade={2} icon="gold_0" amount="500" text="击败 100 只怪物" done="64/100" share={0.64} />
    <Task y={652} grade={3} icon="gem_0" amount="20" text="通过第 12 关" done="1/1" share={1} />

    <sprite {...at(452, 404, 284, 376)} frame="Textures/UI/panel/shade" slice={19} color="#1E1230" alpha={178} />
    <Panel {...at(466, 452, 256, 256)} />
    <TitlePlate {...at(509, 424, 170, 56)} text="提示" size={30} />
    <rich
      {...at(486, 502, 216, 70)}
      text="确定用 <color=#D9541E>60</color> 灵玉<br/>复活主公吗？"
      size={23}
      color="#3A2238"
      alignX="center"
    />
    <Button {...at(484, 610, 104, 66)} meaning="red" text="放弃" size={28} />
    <Button {...at(600, 610, 104, 66)} text="复活" size={28} />
    <Heading {...at(594, 742, 0, 0)} size={19} color="#E6DCF2" text="点击空白处关闭" />
  </node>
)

const Marks = () => (
  <node>
    <ToastPill {...at(14, 800, 424, 54)} text="通过第15关后开放" />
    <Badge {...at(453, 810, 34, 34)} text="3" />
    <Badge {...at(498, 810, 44, 34)} text="12" />
    <Badge {...at(553, 810, 34, 34)} colour="green" text="2" />
    <Tag {...at(606, 806, 60, 40)} text="新" />
    <Tag {...at(674, 806, 62, 40)} colour="violet" text="VIP" />
  </node>
)

const heroes = [
  ['HuangYueying', 0, 'Lv.9', '20/20', 1, 'green'],
  ['ZhangFei', 1, 'Lv.6', '8/30', 0.27, 'green'],
  ['GuanYu', 2, 'Lv.12', '64/50', 1, 'green'],
  ['LvBu', 3, 'Lv.8', '满级', 1, 'gold'],
] as const

const Cards = () => (
  <node>
    <Note x={16} y={876} text="英雄卡：蓝 紫 橙 红" />
    {heroes.map(([name, grade, level, count, share, colour], i) => (
      <node {...at(18 + i * 123, 892, 112, 140)}>
        {i === 2 && <sprite w={132} h={160} frame="Textures/UI/card/light" slice={34} />}
        <HeroCard scale={0.72} grade={grade} head={`Textures/Home/Hero/${name}`}>
          <Heading y={-20} size={32} text={level} />
          <Bar y={-53} w={138} h={32} value={share} colour={colour} text={count} />
        </HeroCard>
        {i === 1 && <Badge x={50} y={66} text="1" />}
      </node>
    ))}
    <HeroCard
      {...at(510, 892, 112, 140)}
      w={162}
      h={186}
      scale={0.72}
      grade={1}
      head="Textures/Home/Hero/DiaoChan"
      locked
    >
      <Heading y={-20} size={26} text="第15关" />
      <Bar y={-53} w={138} h={32} value={0} colour="grey" text="0/1" />
    </HeroCard>
    <sprite {...at(628, 892, 112, 140)} frame="Textures/UI/card/empty">
      <sprite w={56} h={56} frame={icon('plus')} />
    </sprite>
  </node>
)

const Cells = () => (
  <node>
    <Note x={16} y={1052} text="宠物品阶与奖励格" />
    {['plain', 'green', 'blue', 'purple', 'orange', 'red'].map((grade, i) => (
      <sprite {...at(16 + i * 56, 1066, 48, 48)} frame={`Textures/UI/cell/${grade}_small`} slice={20}>
        <Heading y={2} size={22} text={'凡灵珍仙圣神'[i]} />
      </sprite>
    ))}
    <Cell {...at(362, 1054, 68, 68)} grade={2} icon={item('gold_0')} amount="12K" />
    <Cell {...at(438, 1054, 68, 68)} grade={3} icon={item('gem_0')} amount="60" />
    <Cell {...at(514, 1054, 68, 68)} grade={0} icon={item('medal')} amount="20" />
    <Cell {...at(590, 1054, 68, 68)} grade={1} icon={item('egg_0')} amount="1" />
    <Cell {...at(666, 1054, 68, 68)} icon={item('key')} amount="3" />
    <Note x={16} y={1134} text="进度 / 经验 / 友方血条 / 敌方血条（浅色为刚失去的血）" />
    <Bar {...at(16, 1148, 170, 34)} value={0.6} text="38/64" />
    <Bar {...at(198, 1148, 150, 30)} value={0.7} colour="blue" text="70%" />
    <Bar {...at(362, 1153, 110, 17)} value={0.7} />
    <Bar {...at(486, 1153, 110, 17)} value={0.45} colour="red" lost={0.7} />
    <Bar {...at(610, 1148, 126, 30)} value={0.8} colour="gold" />
  </node>
)

const Letters = () => (
  <sprite {...at(0, 1194, 750, 140)} frame="Textures/UI/panel/white" color="#FFF4DE">
    <sprite y={70} w={750} h={5} frame="Textures/UI/panel/white" color="#3A2238" />
    <Heading x={-359} y={32} anchorX={0} on="lacquer" size={62} text="大标题62" />
    <Heading x={-79} y={28} anchorX={0} size={42} text="标题42" />
    <Heading x={63} y={26} anchorX={0} on="gold" size={34} text="按钮34" />
    <Heading x={185} y={24} anchorX={0} on="bare" size={26} color="#B22A30" text="小标26" />
    <Heading x={277} y={24} anchorX={0} size={34} text="12.8K" />
    <Body x={-359} y={-32} anchorX={0} text="正文22：每击败8个敌人攻击+6%" />
    <label x={49} y={-30} font="red" size={50} outline={6} text="1.2K" />
    <label x={145} y={-32} font="white" size={34} outline={5} text="386" />
    <label x={231} y={-32} font="green" size={32} outline={5} text="+240" />
    <label x={325} y={-32} font="gold" size={30} outline={5} text="+50" />
  </sprite>
)

export default (
  <node name="Kit">
    <sprite w={750} h={1334} frame="Textures/UI/panel/white" color="#2C938A" />
    <Colours />
    <Buttons />
    <Panels />
    <Marks />
    <Cards />
    <Cells />
    <Letters />
    <Stars active={false} />
    <CheckBox active={false} />
  </node>
)
