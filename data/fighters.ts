// What heroes, monsters and pets have in common: from what is special about one to its rows in the tables.
import type { Row } from './columns'
import { preloadOf } from './prefabs'

type Model = Row<'model'>
type Skill = Row<'entity_skill'>

/** Numbers of a skill, and the words that go with them, so that the two never disagree. */
export interface SkillText {
  attr: number[]
  desc: string
}
export const skill = (attr: number[], desc: (...attr: number[]) => string): SkillText => ({
  attr,
  desc: desc(...attr),
})

export const percent = (share: number) => `${Math.round(share * 1000) / 10}%`
export const seconds = (ms: number) => `${ms / 1000}秒`

/** Figures come from bundles of their own; the last part names the prefab. */
export const figure = (name: string) => `Fight/Entity/${name}`

// ms, as the attack clip moves: it swings, and then it hits
const swing = { attack_exec_time: [360, 440], attack_total_time: 800 }
const shot = { attack_exec_time: [440], attack_total_time: 800 }
export const attacks = { swing, shot }

/** A body of clay: one cylinder, in metres at scale 1. */
export const body = (radius: number, height: number): Pick<Model, 'radius' | 'colliders'> => ({
  radius,
  colliders: [{ name: 'Body', type: 'Cylinder', raidus: radius, height, pos: { x: 0, y: 0, z: 0 } }],
})

/** A model's row; what is not given is as for a fighter on the ground who needs no bullets. */
export function model(
  effects: string, // folder of its effects
  row: Pick<Model, 'id' | 'prefab' | 'skills' | 'attack_range' | 'audio'> & Partial<Model>,
): Model {
  const all = preloadOf(row.prefab, effects)
  return {
    ...shot,
    ...body(0.42, 1.4),
    attack_type: [1],
    target_type: 1,
    detect_range: Math.max(20, row.attack_range + 4),
    attack_aoe: 0,
    bullet_speed: 0,
    scale: 1,
    weapon: 0,
    preload: all,
    preload_home: preloadOf(row.prefab, effects, true),
    preload_shangjin: all,
    preload_warpath: all,
    ui_scale: 1,
    ui_offset: [0, 0],
    ui_animation: 'Idle',
    ...row,
  }
}

export const skillRow = (id: string, { attr, desc }: SkillText, icon: string, usual: (1 | 2)[] = [1, 2]): Skill => ({
  id,
  attr,
  target_type: usual,
  icon: icon || undefined,
  desc_cn: desc,
})
