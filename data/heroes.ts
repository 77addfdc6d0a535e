import type { Row, Source } from './columns'
import { attacks, figure, model, type SkillText, skillRow } from './fighters'

type Hero = Row<'hero'>

interface Relic {
  icon: string
  name: string
  attr: unknown
  desc: string
}

type Place = 'front' | 'back' | 'lord'

/** What is special about one hero. */
interface Special {
  figure: string
  entity: Hero['entity']
  name: string
  desc: string
  from: string
  grade: Hero['grade']
  row?: 'lord'
  own: SkillText
  ult: SkillText
  relic?: Relic
  sounds: Record<string, string>
  values?: number[] // life, attack, defence, crit, where they are not the row's own times the grade's
  interval?: number // ms from attack to attack
  aoe?: number // grid units
  skins?: Record<string, number> // figures of his other skins, and how many videos each takes
}

const values = { front: [1200, 60, 10, 4], back: [700, 70, 5, 5], lord: [1500, 60, 8, 3] }
const byGrade = [1, 1.12, 1.25, 1.4]
const interval = { front: 1100, back: 1300, lord: 1200 }
const reach = { front: 2, back: 24, lord: 26 } // grid units
const place = { front: 0, back: 1, lord: 2 } as const

function hero(id: string, h: Special, row: Place): Hero {
  const grade = row === 'lord' || h.values ? 1 : byGrade[h.grade]!
  const [life = 0, attack = 0, defense = 0, crit = 0] = (h.values ?? values[row]).map(v => Math.round(v * grade))
  const energy = row === 'lord' ? 4 : 7
  const skins = Object.entries(h.skins ?? {})
  return {
    id,
    name_cn: h.name,
    desc_cn: h.desc,
    from_cn: h.from,
    grade: h.grade,
    pos: place[row],
    entity: h.entity,
    soul: row === 'lord' ? '' : (`${1 + (Number(id) % 4)}` as Hero['soul']),
    models: [`hero_${id}`, ...skins.map((_, i) => `hero_${id}_${i + 1}`)],
    avatar: [h.figure, ...skins.map(([figure]) => figure)],
    skin_ad_cnt: [0, ...skins.map(([, videos]) => videos)],
    scale: 1,
    speed: 8,
    cost: h.grade ? [10, 13, 17, 22, 28] : [8, 10, 13, 17, 22],
    act_energy: energy,
    mowang_act_energy: energy,
    warpath_act_energy: energy,
    arena_act_energy: energy,
    base_life: life,
    base_attack: attack,
    base_defense: defense,
    base_crit: crit,
    attack_speed: h.interval ?? interval[row],
  }
}

function heroRelics(hero_id: string, relic: Relic): Row<'relic'>[] {
  const row: Row<'relic'> = {
    id: `${Number(hero_id) - 1}`.padStart(2, '0'),
    type: '1',
    hero_id,
    attr: relic.attr,
    pool: [1, 5],
    max: 1,
    icon: relic.icon,
    name_cn: relic.name,
    desc_cn: relic.desc,
  }
  // the tutorial's choice shows this one under an id of its own
  return hero_id === '04' ? [row, { ...row, id: '999', pool: [] }] : [row]
}

/** The rows of heroes who stand in one place, by their ids. */
export function heroes(row: Place, specials: Record<string, Special>): Source {
  const all = Object.entries(specials)
  return {
    hero: all.map(([id, h]) => hero(id, h, h.row ?? row)),
    model: all.flatMap(([id, h]) =>
      [h.figure, ...Object.keys(h.skins ?? {})].map((look, skin) =>
        model(`Hero/${h.figure}`, {
          id: skin ? `hero_${id}_${skin}` : `hero_${id}`,
          prefab: figure(look),
          skills: [`${id}_1`, `${id}_2`],
          audio: h.sounds,
          attack_range: reach[h.row ?? row],
          attack_aoe: h.aoe ?? 0,
          scale: h.row ? 1.8 : 1.55,
          ...(row === 'front' ? attacks.swing : { ...attacks.shot, attack_type: [1, 2], bullet_speed: 40 }),
        }),
      ),
    ),
    entity_skill: all.flatMap(([id, h]) => [
      skillRow(`${id}_1`, h.own, `${h.figure}_skill`),
      skillRow(`${id}_2`, h.ult, `${h.figure}_ult`),
    ]),
    relic: all.flatMap(([id, { relic }]) => (relic ? heroRelics(id, relic) : [])),
  }
}
