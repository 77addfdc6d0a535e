import type { Row, Source } from '../columns'
import { percent } from '../fighters'
import { grow, levelBooks, levelExp, levelGold, MAX_LORD, range } from '../growth'

type Reward = NonNullable<Row<'junshi_level'>['level_reward']>
type Skill = Row<'junshi_skill'>

// the first guide at home leads to the box of level 1
const firstReward: Reward = { type: 'item', id: '1001', cnt: 1 }
const rewards: Reward[] = [
  { type: 'diamond', id: '', cnt: 50 },
  { type: 'skill', id: '1', cnt: 5 },
  { type: 'jingshi', id: '', cnt: 20 },
  { type: 'item', id: '1701', cnt: 5 },
]

function lordLevels(): Row<'junshi_level'>[] {
  let acc_exp = 0
  return range(MAX_LORD).map(level => {
    const exp = levelExp(level)
    const row = {
      level,
      acc_exp,
      exp,
      life: 1500 * grow(level),
      attack: 60 * grow(level),
      defense: 8 * grow(level),
      crit: 3 * grow(level),
      attack_speed: 1200,
      level_reward: level === 1 ? firstReward : rewards[(level - 2) % rewards.length],
    }
    acc_exp += exp
    return row
  })
}

const DAMAGE = 1
const RADIUS = 2
const DURATION = 3
const HEAL = 4
const FREEZE = 5

interface LordSkill {
  id: string
  name: string
  desc: string
  icon: string
  prefab: string
  entity: Skill['entity']
  unlock: number
  types: NonNullable<Skill['attr_types']>
  names: string[]
  cost: number
  interval: number // ms
  attrs: (power: number) => number[]
}

// what harms lands twice: these are halves
const skills: LordSkill[] = [
  {
    id: '1',
    name: '甘霖',
    desc: '在选定的地方下一场小雨，站在雨里的英雄不断回复生命。',
    icon: 'heal',
    prefab: 'LordHeal',
    entity: 'lordHeal',
    unlock: 1,
    types: [HEAL, RADIUS, DURATION],
    names: ['治疗', '范围', '持续'],
    cost: 12,
    interval: 1000,
    attrs: power => [Math.round(60 * power), 6, 4000],
  },
  {
    id: '2',
    name: '霜降',
    desc: '寒气落地，把一片怪物冻成冰雕。',
    icon: 'ice',
    prefab: 'LordIce',
    entity: 'lordIce',
    unlock: 2,
    types: [DAMAGE, FREEZE, RADIUS, DURATION],
    names: ['伤害', '冰冻', '范围', '持续'],
    cost: 14,
    interval: 1000,
    attrs: power => [Math.round(30 * power), 2000, 6, 1000],
  },
  {
    id: '3',
    name: '地火',
    desc: '地面裂开喷出岩浆，踩上去的怪物不断受伤。',
    icon: 'lava',
    prefab: 'LordLava',
    entity: 'lordLava',
    unlock: 3,
    types: [DAMAGE, RADIUS, DURATION],
    names: ['伤害', '范围', '持续'],
    cost: 14,
    interval: 500,
    attrs: power => [Math.round(15 * power), 6, 4000],
  },
  {
    id: '4',
    name: '天雷',
    desc: '乌云停在头顶，一道接一道地劈。',
    icon: 'lightning',
    prefab: 'LordLighting',
    entity: 'lordLighting',
    unlock: 4,
    types: [DAMAGE, RADIUS, DURATION],
    names: ['伤害', '范围', '持续'],
    cost: 16,
    interval: 400,
    attrs: power => [Math.round(25 * power), 8, 3000],
  },
]

const skillLevels = (s: LordSkill): Skill[] =>
  range(MAX_LORD).map(level => ({
    id: s.id,
    level,
    attrs: s.attrs(1.21 ** (level - 1)),
    interval: s.interval,
    upgrade_piece: levelBooks(level),
    upgrade_gold: levelGold(level),
    ...(level === 1 && {
      name_cn: s.name,
      desc_cn: s.desc,
      attr_names_cn: s.names,
      attr_types: s.types,
      icon: s.icon,
      prefab: `Fight/Effects/Area/${s.prefab}Area`,
      entity: s.entity,
      target_type: [1, 2] as (1 | 2)[],
      cost: s.cost,
      unlock_chapter: s.unlock,
    }),
  }))

const talents: [
  id: string,
  name: string,
  unlock: number,
  args: (k: number) => number[],
  desc: (...args: number[]) => string,
][] = [
  ['1', '连珠', 8, k => [4, 2 + k, 12], (n, balls) => `每${n}击${balls}颗灵球`],
  ['2', '陨星', 12, k => [0.08 + 0.02 * k, 1], chance => `每击${percent(chance!)}降落石`],
]

export default {
  junshi_level: lordLevels(),
  junshi_skill: skills.flatMap(skillLevels),
  talent: talents.flatMap(([id, name_cn, unlock_chapter, args, desc]) =>
    range(10).map(level => ({
      id,
      level,
      args: args(level),
      name_cn,
      desc_cn: desc(...args(level)),
      ...(level === 1 && { unlock_chapter }),
    })),
  ),
} satisfies Source
