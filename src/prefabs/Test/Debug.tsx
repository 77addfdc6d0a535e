import { Debug } from '#debug/Debug'
import { Layout, Widget } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { PlainButton, PlainField, PlainText } from '#prefabs/kit/Plain'

const ROW = { w: 714, h: 58 }
const FIELDS = { left: -108, w: 366, gap: 8 }

const AMOUNT = '数量可正可负'
const pet = '{"type":"pet","cnt":1, "id":"1", "grade":1, "sub_grade": 0, "level": 1}'

interface Entry {
  name: string
  text: string
  fields?: [name: string, hint: string, text?: string][]
  told?: [name: string, text: string] // what the service last said
  button?: [name: string, text: string]
}
const rows: Entry[] = [
  { name: 'AddGold', text: '加金币', fields: [['Cnt', AMOUNT]] },
  { name: 'AddDiamond', text: '加钻石', fields: [['Cnt', AMOUNT]] },
  { name: 'AddExp', text: '加经验', fields: [['Cnt', AMOUNT]] },
  { name: 'AddTili', text: '加体力', fields: [['Cnt', AMOUNT]] },
  { name: 'AddHero', text: '加英雄', fields: [['ID', 'ID']] },
  {
    name: 'AddHeroCard',
    text: '加英雄卡牌',
    fields: [
      ['ID', 'ID'],
      ['Cnt', '数量'],
    ],
  },
  {
    name: 'AddJunshiSkill',
    text: '加军师技能碎片',
    fields: [
      ['ID', 'ID'],
      ['Cnt', '数量'],
    ],
  },
  {
    name: 'SetStage',
    text: '设置章节',
    fields: [
      ['Chapter', '第几章'],
      ['Wave', '第几波'],
    ],
    button: ['Set', '设'],
  },
  {
    name: 'SetTimeDelta',
    text: '相对标准时间偏移',
    fields: [['Delta', '偏移多少秒可正可负']],
    told: ['CurTime', '0'],
    button: ['Set', '设'],
  },
  { name: 'AddJingshi', text: '加晶石', fields: [['Cnt', AMOUNT]] },
  { name: 'AddXinghun', text: '加星魂', fields: [['Cnt', AMOUNT]] },
  {
    name: 'AddRune',
    text: '加符文',
    fields: [
      ['ID', 'ID'],
      ['Cnt', '数量'],
    ],
  },
  { name: 'AddMedal', text: '加奖章', fields: [['Cnt', AMOUNT]] },
  { name: 'ResetMaze', text: '重置迷宫', button: ['Reset', '重置'] },
  { name: 'AddChallengeCnt', text: '加挑战次数', fields: [['Cnt', '可正可负']], told: ['Current', '0'] },
  { name: 'ClearAccount', text: '清账号', button: ['Do', '清'] },
  { name: 'AddReward', text: '加奖励', fields: [['Reward', '', pet]] },
]

const Row = ({ name, text, fields = [], told, button: [doing, sign] = ['Add', '+'] }: NodeAttrs & Entry) => {
  const count = fields.length + (told ? 1 : 0)
  const widths = told ? [244, 114] : fields.map(() => (FIELDS.w - FIELDS.gap * (count - 1)) / count)
  const middle = (i: number) =>
    FIELDS.left + widths.slice(0, i).reduce((sum, w) => sum + w + FIELDS.gap, 0) + widths[i]! / 2
  return (
    <node name={name} {...ROW}>
      <PlainText x={-350} anchorX={0} w={234} h={34} alignX="left" text={text} />
      {fields.map(([name, hint, text], i) => (
        <PlainField name={name} x={middle(i)} w={widths[i]} hint={hint} text={text} />
      ))}
      {told && <PlainText name={told[0]} x={middle(1)} w={widths[1]} h={34} color="#9BF06A" text={told[1]} />}
      <PlainButton name={doing} x={310} text={sign} />
    </node>
  )
}

export default (
  <node name="Debug" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <Debug />
    <sprite name="Content" active={false} w={750} h={1334} frame="Textures/UI/panel/white" color="#33264F" alpha={244}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <PlainButton name="Event" x={210} y={496} w={292} text="开宝箱" />
      <node name="Layout" y={-102} w={ROW.w}>
        <Layout type="column" gapY={6} resize="node" />
        {rows.map(Row)}
      </node>
    </sprite>
    <PlainButton name="Entry" y={496} w={72} h={72} text="调" />
  </node>
)
