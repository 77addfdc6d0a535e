import type { Row, Source } from './columns'
import { attacks, body, figure, model, type SkillText, skillRow } from './fighters'

type Monster = Row<'monster'>
type Model = Row<'model'>

/** What is special about one monster. */
interface Special {
  figure: string
  entity: Monster['entity']
  name: string
  desc: string
  color: string // of its dust
  skills?: (number[] | SkillText)[]
  sounds?: Record<string, string>
  is?: Partial<Monster>
  model?: Partial<Model>
}

interface Role {
  values: [hp: number, atk: number, def: number, critical: number]
  interval: number // ms from attack to attack
  speed: number // grid units a second
  hits: number // in the idle fight
  is?: Partial<Monster>
  model?: Partial<Model>
}

const immune = { immune_force: 1, immune_drag: 1 } as const
const mowang = {
  mowang_immune_force: 1,
  mowang_immune_drag: 1,
  mowang_immune_slow: 1,
  mowang_immune_freeze: 1,
  mowang_immune_stun: 1,
} as const
const big = { ...immune, type: 2, boss_hp: 6, boss_atk: 1.6 } as const
const shoots = { attack_range: 16, bullet_speed: 24 }

const roles = {
  grunt: { values: [99, 33, 6, 2], interval: 1400, speed: 8, hits: 3 },
  runner: { values: [90, 39, 5, 3], interval: 1200, speed: 13, hits: 2 },
  flyer: { values: [68, 27, 4, 3], interval: 1200, speed: 10, hits: 2, model: { target_type: 2 } },
  shooter: { values: [76, 39, 4, 2], interval: 1800, speed: 7, hits: 2, is: { pos_type: 1 }, model: shoots },
  brute: {
    values: [189, 45, 10, 2],
    interval: 2000,
    speed: 7,
    hits: 5,
    is: { ...big, boss_scale: 1.6 },
    model: { scale: 1.6 },
  },
  // their figures are twice as large by themselves
  boss: {
    values: [189, 45, 10, 2],
    interval: 2000,
    speed: 7,
    hits: 8,
    // long enough for each of their skills, twice
    is: { ...big, ...mowang, boss_hp: 12, immune_slow: 1, immune_stun: 1, exe_order: [0, 1, 0, 2] },
    model: { ...body(0.76, 2.6), ui_scale: 0.6 },
  },
} satisfies Record<string, Role>

const skillOf = (skill: number[] | SkillText): SkillText => (Array.isArray(skill) ? { attr: skill, desc: '' } : skill)

/** The rows of the monsters of one role, by their ids. */
export function monsters(name: keyof typeof roles, specials: Record<string, Special>): Source {
  const role: Role = roles[name]
  const [hp, atk, def, critical] = role.values
  const all = Object.entries(specials).map(([id, m]) => ({ id, ...m, skills: (m.skills ?? [[]]).map(skillOf) }))
  return {
    monster: all.map(m => ({
      id: m.id,
      name_cn: m.name,
      desc_cn: m.desc,
      entity: m.entity,
      model: `monster_${m.id}`,
      type: 1,
      speed: role.speed,
      hp,
      atk,
      def,
      critical,
      attack_speed: role.interval,
      dissolve_color: m.color,
      hits_to_die: role.hits,
      migong_hp: hp,
      migong_atk: atk,
      migong_def: def,
      migong_critical: critical,
      pos_type: 0,
      ...role.is,
      ...m.is,
    })),
    model: all.map(m =>
      model(`Monster/${m.figure}`, {
        id: `monster_${m.id}`,
        prefab: figure(m.figure),
        skills: m.skills.map((_, i) => `m${m.id}_${i + 1}`),
        audio: m.sounds ?? { atk: 'bite' },
        attack_range: 1.5,
        scale: 1.4,
        ...attacks.shot,
        ...body(0.45, 1.1),
        ...role.model,
        ...m.model,
      }),
    ),
    entity_skill: all.flatMap(m =>
      m.skills.map((skill, i) =>
        skillRow(`m${m.id}_${i + 1}`, skill, skill.desc && `${m.figure}_${i ? 'ult' : 'skill'}`, [1]),
      ),
    ),
  }
}
