// Monsters that walk, run or fly up to their prey.
import type { Source } from '../columns'
import { body, figure, model } from '../fighters'
import { monsters } from '../monsters'

const grunts = monsters('grunt', {
  '01': {
    figure: 'XiaoKuLou',
    entity: 'xiaoKuLou',
    name: '小骷髅',
    desc: '骨头没粘牢，走快了会掉一根。',
    color: '#e8e0d0',
  },
  '08': { figure: 'XiaBing', entity: 'xiaBing', name: '虾兵', desc: '煮熟了是红的，生气时也是。', color: '#ff8a6a' },
  '11': {
    figure: 'MoGuDa',
    entity: 'moGuDa',
    name: '蘑菇怪',
    desc: '倒下时会蹦出两朵小蘑菇，别急着庆祝！',
    color: '#e8503a',
    skills: [[2, 0.4]],
    sounds: { atk: 'bite', ult: 'pop' },
  },
  '15': { figure: 'MoYing', entity: 'moYing', name: '魔影', desc: '戏台灯一灭，它就多出来一个。', color: '#5a4a82' },
  '19': {
    figure: 'LuoGuai',
    entity: 'luoGuai',
    name: '螺怪',
    desc: '打疼了就缩回壳里，缩着的时候特别硬。',
    color: '#7b55c7',
    skills: [[3000, 2000, 0.8]],
    sounds: { atk: 'bite', hit: 'thud' },
  },
})

const bomb = { attack_exec_time: [200, 700] } // ms: it swells, it bursts

const runners = monsters('runner', {
  '02': { figure: 'HuoLang', entity: 'huoLang', name: '火狼', desc: '尾巴着了火，所以停不下来。', color: '#ff7a2a' },
  '09': {
    figure: 'LangRen',
    entity: 'langRen',
    name: '狼人',
    desc: '它一嚎叫，身边的怪物都来了劲。',
    color: '#7a86a8',
    skills: [[8000, 8, 0.3, 4000]],
    sounds: { atk: 'claw', ult: 'howl' },
  },
  '12': {
    figure: 'XiaoYouLing',
    entity: 'xiaoYouLing',
    name: '小幽灵',
    desc: '凉飕飕地扑过来，被碰到的人走不快。',
    color: '#7fc4e8',
    skills: [[0.3, 1500]],
  },
  '16': {
    figure: 'ZiBaoZhaDan',
    entity: 'ziBaoZhaDan',
    name: '爆爆鬼',
    desc: '倒下时会爆炸，别让它靠近主公！',
    color: '#7a62a0',
    skills: [[3, 1]],
    sounds: { atk: 'boom' },
    model: bomb,
  },
  '20': {
    figure: 'ZiBaoDuDan',
    entity: 'ziBaoDuDan',
    name: '毒爆鬼',
    desc: '炸完还留一股怪味，闻到的都会中毒。',
    color: '#8be05c',
    skills: [[3, 1, 3, 1000, 0.3]],
    sounds: { atk: 'boom' },
    model: bomb,
  },
  '23': {
    figure: 'ZiBaoWen',
    entity: 'ziBaoWen',
    name: '火爆鬼',
    desc: '脾气一点就着，炸开时烧成一片。',
    color: '#ff8c33',
    skills: [[3, 1, 3, 1000, 0.3]],
    sounds: { atk: 'boom' },
    model: bomb,
  },
})

const flyers = monsters('flyer', {
  '03': {
    figure: 'BianFu',
    entity: 'bianFu',
    name: '蝙蝠',
    desc: '飞在天上，只有远程英雄够得着它。',
    color: '#6a4a8a',
  },
  '07': {
    figure: 'DanMo',
    entity: 'danMo',
    name: '蛋魔',
    desc: '打倒了会变回蛋，不敲碎它又要孵出来！',
    color: '#f2d9a0',
    skills: [[8000, 0.15]], // a lord who shoots alone must get the better of several
    sounds: { atk: 'bite', ult: 'pop' },
  },
  '13': {
    figure: 'DuFeng',
    entity: 'duFeng',
    name: '毒蜂',
    desc: '蜇一下，够你疼到下一波。',
    color: '#f0c020',
    skills: [[2, 1000, 0.3]],
    sounds: { atk: 'sting' },
  },
})

const offspring = (id: string, name: string, parent: string, flies: 1 | 2) =>
  model('Monster/none', {
    id,
    prefab: figure(name),
    skills: [parent],
    audio: {},
    attack_range: 1.5,
    scale: 1.4,
    target_type: flies,
    ...body(0.3, 0.7),
  })

export default [
  grunts,
  runners,
  flyers,
  { model: [offspring('monster_07_1', 'Dan', 'm07_1', 1), offspring('monster_11_1', 'MoGuXiao', 'm11_1', 1)] },
] satisfies Source[]
