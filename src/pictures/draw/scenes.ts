import { disc, path, stroke } from './svg'

// The seven landscapes that chapters are set in. Their numbers are those of the pictures: 1 is the peach grove.

export interface Scene {
  name: string // of its scenery and landmark
  ground: string
  light: string // patches on it
  dark: string // beside the road
  road: string
  flag: string // darker flagstones
  shine: string // lighter ones
  rim: string
  petals: readonly [string, string]
  growth: string // small things on the ground, around 0 0, about 24 high
  blossom: string
  sky: readonly [string, string, string]
  sun: string
  hills: readonly (readonly [string, string])[] // far, middle, near: face and lit edge
  cloud: readonly [string, string]
}

export const grass = (colour: string): string =>
  path('M-9 0Q-7 -10 -12 -15Q-4 -8 -2 0zM-5 0Q0 -12 0 -20Q5 -10 5 0zM2 0Q7 -10 13 -14Q9 -5 9 0z', colour)
export const flower = (petal: string, heart = '#FFC53A'): string =>
  [0, 1, 2, 3, 4].map(i => disc(4.2 * Math.cos(i * 1.257), 3.2 * Math.sin(i * 1.257), 3.1, petal)).join('') +
  disc(0, 0, 2.4, heart)
const pebbles = (colour: string, lit: string): string =>
  `<ellipse rx="11" ry="6" fill="${colour}"/><ellipse cx="-1" cy="-2" rx="8" ry="3.5" fill="${lit}"/><ellipse cx="13" cy="2" rx="5" ry="3" fill="${colour}"/>`

export const scenes: Record<number, Scene> = {
  1: {
    name: 'Peach',
    ground: '#8FD08A',
    light: '#A9DE98',
    dark: '#5FAE74',
    road: '#F4DDAE',
    flag: '#EBCB92',
    shine: '#FFF0CF',
    rim: '#C99A62',
    petals: ['#FF8FB0', '#FFD0DE'],
    growth: grass('#6CBB78'),
    blossom: flower('#FFFFFF'),
    sky: ['#5CC3DC', '#A9E3DF', '#FFF3CF'],
    sun: '#FFF6D6',
    hills: [
      ['#9BD8CB', '#C9EFE0'],
      ['#6FC3AE', '#A5E0CB'],
      ['#57B089', '#8FD9A6'],
    ],
    cloud: ['#FFFFFF', '#CFE9EE'],
  },
  2: {
    name: 'Bamboo',
    ground: '#6FC3A0',
    light: '#8FD6AE',
    dark: '#3F9A78',
    road: '#E6E3B8',
    flag: '#D3CF9C',
    shine: '#F6F4D6',
    rim: '#A8A66E',
    petals: ['#4FA653', '#A6E07A'],
    growth: grass('#4AA680'),
    blossom: flower('#FFF4B0', '#F2A93A'),
    sky: ['#3FB39C', '#A6E3B8', '#FFF6C9'],
    sun: '#FFFBD9',
    hills: [
      ['#8AD3A8', '#BFEBC4'],
      ['#58B58A', '#93D9A6'],
      ['#3E9C74', '#7CCB92'],
    ],
    cloud: ['#FFFFFF', '#D3EBD6'],
  },
  3: {
    name: 'Desert',
    ground: '#EBC27A',
    light: '#F4D594',
    dark: '#D2A055',
    road: '#F8E3B4',
    flag: '#EDCB8C',
    shine: '#FFF3D2',
    rim: '#C98F4E',
    petals: ['#E0B06A', '#FFF0CC'],
    growth: pebbles('#C98F4E', '#E6BC7C'),
    blossom: stroke('M0 0V-14M0 -5H-6V-10M0 -8H6V-13', '#5FA86A', 4.5),
    sky: ['#F2A35E', '#FFD08A', '#FFF0C4'],
    sun: '#FFF8DC',
    hills: [
      ['#F0C07A', '#FFDFA6'],
      ['#E0A45E', '#F6C88A'],
      ['#CC8B4C', '#EBB476'],
    ],
    cloud: ['#FFF3DA', '#F0CB98'],
  },
  4: {
    name: 'Snow',
    ground: '#CFE6F2',
    light: '#E6F4FB',
    dark: '#A3C6DC',
    road: '#F4F7FA',
    flag: '#DCE7F0',
    shine: '#FFFFFF',
    rim: '#9DB7CC',
    petals: ['#FFFFFF', '#BFE0F2'],
    growth: '<ellipse rx="15" ry="7" fill="#B4D3E6"/><ellipse cx="-1" cy="-2.500" rx="12" ry="5" fill="#FFFFFF"/>',
    blossom: stroke('M0 -6V6M-5 -3L5 3M-5 3L5 -3', '#8FBCDA', 2.5),
    sky: ['#6FA8D8', '#B9DDF0', '#F6FAFF'],
    sun: '#FFFFFF',
    hills: [
      ['#B4D0E6', '#E4F1FA'],
      ['#8FB4D2', '#D2E6F4'],
      ['#7099BC', '#C0DAEC'],
    ],
    cloud: ['#FFFFFF', '#C6DDEC'],
  },
  5: {
    name: 'Fire',
    ground: '#7A4256',
    light: '#8E5064',
    dark: '#5A2F48',
    road: '#E0B09A',
    flag: '#CF967F',
    shine: '#F0CBB8',
    rim: '#8E3A3A',
    petals: ['#FF9A2E', '#FFE14A'],
    growth:
      stroke('M-16 2L-6 -3L2 3L15 -4M-6 -3L-3 -10', '#FF8A2A', 4) + stroke('M-16 2L-6 -3L2 3L15 -4', '#FFE14A', 1.6),
    blossom: pebbles('#5A2F48', '#96586C'),
    sky: ['#8E2F4E', '#F0704A', '#FFD98A'],
    sun: '#FFE9B0',
    hills: [
      ['#C9585A', '#F08A6A'],
      ['#9A3F5A', '#CF6A66'],
      ['#7A3352', '#B5565E'],
    ],
    cloud: ['#FFE3C0', '#F2A07A'],
  },
  6: {
    name: 'Sea',
    ground: '#3E9FB8',
    light: '#55B4CA',
    dark: '#2B7F9C',
    road: '#BFE6DC',
    flag: '#A3D5CB',
    shine: '#DDF6EE',
    rim: '#5FA8A0',
    petals: ['#FFFFFF', '#8FE6F5'],
    growth: stroke('M0 0V-16M0 -5Q-9 -6 -8 -14M0 -7Q9 -8 8 -17', '#FF8F8A', 4.5),
    blossom: disc(0, 0, 6, 'none', { line: '#BDF0F8', width: 2 }) + disc(-2, -2, 1.5, '#FFFFFF'),
    sky: ['#17528E', '#2F9BC4', '#A6EAE6'],
    sun: '#D6FBF2',
    hills: [
      ['#2F86B4', '#62B8D4'],
      ['#2A7AA0', '#55AECA'],
      ['#246A92', '#4B9FBE'],
    ],
    cloud: ['#CDF4F4', '#7FC9D8'],
  },
  7: {
    name: 'Ghost',
    ground: '#5A5A94',
    light: '#6B6BA8',
    dark: '#434378',
    road: '#C9BFE0',
    flag: '#B3A7D0',
    shine: '#DFD8F0',
    rim: '#8478B0',
    petals: ['#FFB35A', '#B9A8FF'],
    growth: grass('#7A78BE'),
    blossom: disc(0, 0, 7, '#FFC070', { opacity: 0.35 }) + disc(0, 0, 3.2, '#FFE9B0'),
    sky: ['#262A66', '#5A4C9E', '#D99AC0'],
    sun: '#FFF0C8',
    hills: [
      ['#5D56A6', '#8A7CCB'],
      ['#49458E', '#7468B6'],
      ['#383874', '#5F579E'],
    ],
    cloud: ['#8E86CC', '#5F579E'],
  },
}
