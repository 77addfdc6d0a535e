import type { PetEntry } from '#shared/player'
import type { Call } from './Call'
import type { Team } from './player/arena'
import { LORD } from './player/heroes'
import type { Standing } from './Standings'
import type { Tables } from './Tables'

const COUNT = 50
const first = ['清风', '小石头', '阿福', '云游', '大刀', '糖葫芦', '夜归', '老陶', '半盏茶', '铁匠']
const second = ['守关人', '泥娃', '将军', '书生', '不睡觉']
const AVATARS = 4 // that everybody may wear
const ALL_AVATARS = 8
const CROWN = '5' // frame of a season's first

const TEAM = 4
const WEAKEST = 5 // level of the heroes with whom players come into the arena
const STRONGEST = 48
const COMMON = 8 // heroes whom everybody gets early
const SCORES = { least: 920, step: 22 } // arena points from place to place
const WAY = 4 // levels of the warpath that are as hard as a chapter
const PETS = 12 // level of the heroes of players who have one

const known = new WeakMap<Tables, Standing[]>()

/** Players who fill the ladders while few others are there; always the same, the strongest first. */
export function bots(tables: Tables): Standing[] {
  let all = known.get(tables)
  if (!all) known.set(tables, (all = Array.from({ length: COUNT }, (_, i) => bot(i, tables))))
  return all
}

export const everybody = ({ standings, tables }: Call): Standing[] => [...standings(), ...bots(tables)]

/** Among equals, so that everybody sees them in the same order; players come before the ladder's own. */
export const byId = (a: Pick<Standing, 'id'>, b: Pick<Standing, 'id'>): number => (a.id < b.id ? -1 : 1)

/** From 0; −1 for who isn't in it. */
export const rankIn = (ranking: readonly { id: string }[], id: string): number =>
  ranking.findIndex(each => each.id === id)

function bot(i: number, tables: Tables): Standing {
  const progress = tables.chapters * (1 - i / COUNT) ** 3 // most are near the beginning
  const chapter = Math.floor(progress) + 1
  const levels = tables.levels(Math.min(chapter, tables.chapters)).length
  const strength = Math.round(WEAKEST + (STRONGEST - WEAKEST) * (1 - i / COUNT) ** 2 + (i % 4) - 2) // neighbours differ
  return {
    id: `bot${i}`,
    name: `${first[i % first.length]}${second[(i + Math.floor(i / first.length)) % second.length]}`,
    avatar: `${1 + ((3 * i) % (i < COUNT / 2 ? ALL_AVATARS : AVATARS))}`,
    frame: i ? '1' : CROWN,
    chapter: Math.min(chapter, tables.chapters),
    wave: chapter > tables.chapters ? levels : 1 + Math.floor((progress % 1) * levels),
    arena: {
      team: teamOf(i, strength, tables),
      attacks: [],
    },
    seasons: [{ end: 0, score: SCORES.least + SCORES.step * (COUNT - 1 - i), dealt: {} }],
    warpath: Math.max(1, Math.round(WAY * progress)),
    kings: [{ end: 0, dmg: String(harmOf(i, strength)) }],
  }
}

/** What such a team does to a demon king in a minute, as measured; no two are alike. */
const harmOf = (i: number, level: number) => Math.round(13000 * 1.1 ** (level - 1) * (1 - (i % 7) / 20)) + i

/** The better the place, the more heroes to choose from. */
function teamOf(i: number, level: number, tables: Tables): Team {
  const heroes = tables
    .rows('hero')
    .filter(({ id }) => id !== LORD)
    .sort((a, b) => a.grade - b.grade)
  const choice = heroes.slice(0, Math.max(COMMON, Math.round(heroes.length * (1 - i / COUNT)))).slice(-2 * COMMON)
  const team = Array.from({ length: TEAM }, (_, place) => choice[(i + 3 * place) % choice.length]!.id)
  return {
    heroes: [...new Set(team)].map((id, place) => ({ id, level: Math.max(1, level - (place % 2)), skin: 0 })),
    pets: level < PETS ? [] : [petOf(i, level, tables)],
    runes: [],
    souls: [],
  }
}

function petOf(i: number, level: number, tables: Tables): PetEntry {
  const species = tables.rows('pet')
  const { id } = species[i % species.length]!
  return {
    uid: `${i}`,
    id,
    level: Math.round(level / 2),
    grade: 1 + (level >= 25 ? 1 : 0),
    subGrade: 0,
    pos: 1,
    red: 0,
  }
}
