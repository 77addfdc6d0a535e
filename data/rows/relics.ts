// Relics that any hero can use. Those of single heroes stand with the hero, but for one that all of them profit from.
import type { Row, Source } from '../columns'
import { percent } from '../fighters'

type Relic = Row<'relic'>

const attributes: [id: string, icon: string, name: string, what: string, attr: Record<string, number>][] = [
  ['35', 'sword', '龙泉剑', '攻击', { atk: 0.15 }],
  ['36', 'vase', '玉净瓶', '生命', { maxHp: 0.2 }],
  ['37', 'bell', '紫金铃', '攻速', { attackSpeed: -0.1 }],
  ['38', 'mirror', '护心镜', '防御', { def: 0.2 }],
  ['39', 'needle', '绣花针', '暴击', { critical: 0.2 }],
]

const effect = (
  id: string,
  icon: string,
  name_cn: string,
  desc_cn: string,
  attr: unknown,
  effect: Relic['effect'],
  max: number,
  pool: Relic['pool'],
): Relic => ({ id, type: '4', effect, attr, pool, max, icon, name_cn, desc_cn })

export default {
  relic: [
    {
      id: '34',
      type: '3',
      attr: 0.4,
      pool: [], // the bonus always brings it
      max: 99,
      icon: 'peach',
      name_cn: '蟠桃',
      desc_cn: `全体英雄<br/>回复 ${percent(0.4)} 生命`,
    },
    ...attributes.map(
      ([id, icon, name_cn, what, attr]): Relic => ({
        id,
        type: '2',
        attr,
        pool: 'maxHp' in attr ? [1, 2, 3, 5] : [1, 2, 3, 4, 5], // the fox takes hit points, and gives none for them
        max: 9,
        icon,
        name_cn,
        desc_cn: `全体英雄<br/>${what} +${percent(Math.abs(Object.values(attr)[0]!))}`,
      }),
    ),
    {
      id: '51',
      type: '1',
      hero_id: '22', // only his shots leave current behind
      attr: [0.5],
      pool: [5],
      max: 1,
      icon: 'lightning',
      name_cn: '雷公凿',
      desc_cn: '打中带电的<br/>敌人，再劈一道<br/>50% 伤害的闪电',
    },
    effect(
      '101',
      'crown',
      '封神榜',
      '随机一名英雄化身为神：个子变大，攻击和生命 +50%',
      { radius: 0.3, atk: 0.5, maxHp: 0.5 },
      '0',
      2,
      [2, 4],
    ),
    effect('102', 'arrows', '并蒂矢', '主公向前<br/>多射 1 发', [], '1', 3, [1, 5]),
    effect('103', 'wing', '双飞翼', '主公向两侧<br/>各多射 1 发', [], '1', 3, [1, 5]),
    effect('104', 'drum', '连环鼓', '主公每次<br/>多射 1 轮', [], '1', 2, [2, 5]),
    effect('105', 'dagger', '断魂刃', '普攻有 3% 机会<br/>直接击倒小怪', 0.03, '3', 1, [5]),
    effect('106', 'scroll', '锦囊', '全体英雄必杀<br/>所需能量 -10%', { maxEnergy: -0.1 }, '2', 2, [1, 5]),
    effect('107', 'fan', '芭蕉扇', '主公技能<br/>少用 3 点水', 3, '1', 1, [1, 5]),
    effect('108', 'gourd', '水葫芦', '立刻得到<br/>15 点水', 15, '0', 9, [1, 3]),
    effect('109', 'umbrella', '聚雨伞', '每得到 10 点水，<br/>再多得 1 点', [10, 1], '0', 2, [1, 5]),
    effect('110', 'coin', '聚宝盆', '本局金币 +10%', 0.1, '0', 3, [3]),
    effect('111', 'manual', '兵书', '本局经验 +10%', 0.1, '0', 3, [3]),
    effect('112', 'snow', '寒冰珠', '主公每隔 8 秒<br/>射出冰球，<br/>炸开一片敌人', [8000, 18, 1, 4], '1', 1, [5]),
    effect('113', 'lamp', '七星灯', '升星时有机会<br/>连升 2 星', [0.1, 0.2, 0.3, 0.5, 1], '2', 1, [5]),
    effect('114', 'boots', '登云靴', '随机一名英雄<br/>立刻升 1 星', [], '0', 9, [2, 3, 5]),
  ],
} satisfies Source
