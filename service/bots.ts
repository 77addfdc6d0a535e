import type { Standing } from './Standings'
import type { Tables } from './Tables'

const COUNT = 50
const first = ['清风', '小石头', '阿福', '云游', '大刀', '糖葫芦', '夜归', '老陶', '半盏茶', '铁匠']
const second = ['守关人', '泥娃', '将军', '书生', '不睡觉']
const AVATARS = 4 // that everybody may wear

/** Players who fill the ladders while few others are there; always the same, the strongest first. */
export function bots(tables: Tables): Standing[] {
  return Array.from({ length: COUNT }, (_, i) => {
    const progress = tables.chapters * (1 - i / COUNT) ** 3 // most are near the beginning
    const chapter = Math.floor(progress) + 1
    const levels = tables.levels(Math.min(chapter, tables.chapters)).length
    return {
      id: `bot${i}`,
      name: `${first[i % first.length]}${second[Math.floor(i / first.length)]}`,
      avatar: `${1 + (i % AVATARS)}`,
      frame: '1',
      chapter: Math.min(chapter, tables.chapters),
      wave: chapter > tables.chapters ? levels : 1 + Math.floor((progress % 1) * levels),
    }
  })
}
