import type { Row, Source } from '../columns'
import { range } from '../growth'
import { preloadNamed } from '../prefabs'

const TOP = 50
const shield = 'Fight/Effects/Hero/HuangYueYing/HuangYueyingShield'
const summon = 'Fight/Effects/Hero/YuanShu/YuanShuSummon'

interface SoulSkill {
  id: string
  desc: string
  attr: (level: number) => number[]
  shown: (0 | 1)[] // as a percentage, as a number
  effects?: string[]
}

// three for each soul, in the order of the souls
const skills: SoulSkill[] = [
  {
    id: '1',
    desc: '每局第一次生命低于{0}时，每秒回复{2}生命，共{1}次',
    attr: k => [0.5, 5, 0.02 + 0.01 * k],
    shown: [0, 1, 0],
  },
  {
    id: '2',
    desc: '每损失{0}生命，震伤身边敌人并减速{4}',
    attr: k => [0.3, 0.05 + 0.02 * k, 2, 6, 0.3],
    shown: [0, 0, 1, 1, 0],
    effects: ['Fight/Effects/Common/WarriorImpact'],
  },
  { id: '3', desc: '被伙伴治疗时，再回复{0}生命，每{1}秒一次', attr: k => [0.03 + 0.01 * k, 8], shown: [0, 1] },
  {
    id: '4',
    desc: '每局第一次生命低于{0}时，攻速提高{2}，持续{1}秒',
    attr: k => [0.5, 6, 0.2 + 0.06 * k],
    shown: [0, 1, 0],
  },
  {
    id: '5',
    desc: '攻击生命低于{0}的敌人时追击一次，造成{1}伤害，每{2}秒一次',
    attr: k => [0.4, 0.5 + 0.2 * k, 4],
    shown: [0, 0, 1],
  },
  {
    id: '6',
    desc: '击败敌人后攻速提高{1}，持续{0}秒，并回复{2}生命',
    attr: k => [3, 0.1 + 0.04 * k, 0.02],
    shown: [1, 0, 0],
  },
  { id: '7', desc: '必杀结束后攻击提高{1}，持续{0}秒', attr: k => [5, 0.1 + 0.05 * k], shown: [1, 0] },
  { id: '8', desc: '每局第一次放必杀时，伙伴获得{0}点能量', attr: k => [5 + 3 * k], shown: [1] },
  { id: '9', desc: '每局第一次生命低于{0}时，获得{1}点能量', attr: k => [0.5, 20 + 8 * k], shown: [0, 1] },
  {
    id: '10',
    desc: '每局第一次放必杀时，给最虚弱的伙伴罩上护盾，抵挡{1}攻击力的伤害，持续{0}秒',
    attr: k => [8, 1 + 0.5 * k],
    shown: [1, 0],
    effects: [shield, summon],
  },
  { id: '11', desc: '开战{0}秒后，获得{1}点能量', attr: k => [10, 15 + 7 * k], shown: [1, 1] },
  {
    id: '12',
    desc: '敌人放必杀时，获得抵挡{1}生命的护盾，持续{0}秒，每{2}秒一次',
    attr: k => [5, 0.05 + 0.03 * k, 15],
    shown: [1, 0, 1],
    effects: [shield, summon],
  },
]

const LEVELS = 5
/** The soul's levels that give a skill's levels: the top one gives the last. */
const given = (place: number, level: number) => {
  const first = 5 * (place + 1)
  return Math.round(first + ((TOP - first) * (level - 1)) / (LEVELS - 1))
}

export default {
  soul: Object.entries({ 1: 'sun', 2: 'water', 3: 'leaf', 4: 'moon' }).map(([id, icon]) => ({
    id,
    icon,
    skills: range(3).map(k => `${3 * (Number(id) - 1) + k}`),
  })),
  soul_level: range(0, TOP).map(level => ({
    level,
    exp: 10 * (level + 1),
    life: 0.02 * level,
    attack: 0.02 * level,
    defense: 0.02 * level,
    crit: 0.02 * level,
  })),
  soul_skill: skills.flatMap(({ id, desc, attr, shown, effects }, i) =>
    range(LEVELS).map(
      (level): Row<'soul_skill'> => ({
        id,
        level,
        soul_level: given(i % 3, level),
        attr: attr(level),
        ...(level === 1 && {
          icon: `skill_${id}`,
          attr_type: shown,
          desc_cn: desc,
          preload: preloadNamed(effects ?? []),
        }),
      }),
    ),
  ),
} satisfies Source
