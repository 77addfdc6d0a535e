// The game's colours, as they are named in talk: ink, paper, lacquer. Pairs run from top to bottom.

export const ink = '#3A2238'
export const night = '#33264F'
export const gold = '#FFC53A'
export const gilt = '#FFD778'
export const paper = ['#FFF8E8', '#FBE9C8'] as const
export const paperLine = '#E7C78F'
export const lacquer = ['#C7372F', '#8E1D27'] as const

/** A solid part: its two-tone face and the lip below. */
export interface Solid {
  face: readonly [string, string]
  lip: string
}

export const buttons: Record<string, Solid> = {
  gold: { face: ['#FFDC62', '#FFAB2B'], lip: '#C96A14' },
  jade: { face: ['#4FD3B4', '#1FA88E'], lip: '#0F6B5F' },
  violet: { face: ['#BF8BFF', '#8E54DE'], lip: '#5B2FA0' },
  red: { face: ['#FF8468', '#E8452F'], lip: '#A3222B' },
  off: { face: ['#E3DCE6', '#CBC2D1'], lip: '#9D93A8' },
  paper: { face: ['#FFFFFF', '#F7E4BF'], lip: '#D2A869' },
}

/** Grades of heroes and things, and the tone inside their frames. */
export interface Grade extends Solid {
  inside: string
}

const blue: Grade = { face: ['#7CC4FF', '#3F86E0'], lip: '#2558A8', inside: '#D6EEFF' }
const purple: Grade = { face: ['#C79BFF', '#8E54DE'], lip: '#5B2FA0', inside: '#EBDCFF' }
const orange: Grade = { face: ['#FFC46B', '#F5872B'], lip: '#B4540F', inside: '#FFE9C9' }
const red: Grade = { face: ['#FF9A7E', '#E23E3A'], lip: '#98202C', inside: '#FFDCCF' }
const clay: Grade = { face: ['#E6DCC8', '#B7A78C'], lip: '#7D6D55', inside: '#FFFDF6' }
const green: Grade = { face: ['#9BE07F', '#4FAE4A'], lip: '#2F7536', inside: '#E2F8D4' }

/** By number, from 0. */
export const grades = [blue, purple, orange, red]
/** Pets: by number, from 1. */
export const petGrades = [clay, clay, green, blue, purple, orange, red]
