// Elites, who are the bosses of the smaller levels, and the great bosses.
import type { Source } from '../columns'
import { percent, seconds, skill } from '../fighters'
import { monsters } from '../monsters'

const throws = { attack_range: 6, bullet_speed: 24 }

const brutes = monsters('brute', {
  '05': {
    figure: 'ShiGuai',
    entity: 'shiGuai',
    name: '石怪',
    desc: '搬起石头，从来不砸自己的脚。',
    color: '#8d93a8',
    sounds: { atk: 'throw' },
    model: throws,
  },
  '18': {
    figure: 'LianXiZhuang',
    entity: 'lianXiZhuang',
    name: '练习桩',
    desc: '挨了一百年的打，今天轮到它转圈了。',
    color: '#c98a5e',
    skills: [[5000, 3, 1]],
    sounds: { atk: 'smash', ult: 'wind' },
  },
  '22': {
    figure: 'HuaPen',
    entity: 'huaPen',
    name: '花盆怪',
    desc: '浇浇水，身边的怪物就都好了。',
    color: '#3e7fc8',
    skills: [[8]],
    sounds: { atk: 'heal' },
    is: { atk: 15, migong_atk: 15 }, // two that heal each other must not outlast weak heroes
  },
  '25': {
    figure: 'RongYanGuai',
    entity: 'rongYanGuai',
    name: '熔岩怪',
    desc: '攒够了火气就往前一喷，离远些！',
    color: '#ff6a2a',
    skills: [[3, 3, 1]],
    sounds: { atk: 'smash', ult: 'boom', ult1: 'spit' },
  },
  '27': {
    figure: 'KuLouWang',
    entity: 'kuLouWang',
    name: '骷髅王',
    desc: '王冠是用牙粘的，歪了也不敢扶。',
    color: '#e8d8a0',
    sounds: { atk: 'smash' },
  },
  '29': {
    figure: 'ZhiZhuWang',
    entity: 'zhiZhuWang',
    name: '蜘蛛王',
    desc: '八只脚忙着织网，还腾得出嘴来喷毒。',
    color: '#4b3a66',
    skills: [[6000, 3, 16, 2.5, 500, 3000, 0.3]],
    sounds: { atk: 'spit', ult: 'splash' },
    model: throws,
  },
  '30': {
    figure: 'YouLingWang',
    entity: 'youLingWang',
    name: '幽灵王',
    desc: '吹口气就凉一片，谁都走不快。',
    color: '#5fa8e0',
    skills: [[0.3, 1500]],
    sounds: { atk: 'wind' },
    model: { ...throws, attack_aoe: 2 },
  },
  '31': {
    figure: 'SanTouShe',
    entity: 'sanTouShe',
    name: '三头蛇',
    desc: '三个脑袋意见不合，喷火时倒很齐。',
    color: '#3ea65a',
    skills: [[6000, 12, 250, 5, 0.3]],
    sounds: { atk: 'spit', ult: 'fire' },
    model: throws,
  },
})

const bosses = monsters('boss', {
  '32': {
    figure: 'HuoLong',
    entity: 'huoLong',
    name: '火龙',
    desc: '打个哈欠，半个戏台就没了。',
    color: '#ff7a2a',
    skills: [
      skill([4, 6, 1.5], (_r, _b, x) => `龙爪拍地，造成${percent(x)}伤害`),
      skill([8, 15, 18, 0.6], (n, _a, _v, x) => `吐出${n}团火球，每团${percent(x)}伤害`),
    ],
    sounds: { atk: 'claw', atk1: 'fire', atk2: 'smash' },
  },
  '33': {
    figure: 'DongZhuo',
    entity: 'dongZhuo',
    name: '董卓',
    desc: '肚子先到，人后到。',
    color: '#9a3b2a',
    skills: [
      skill([1, 20, 24, 24, 4, 0.8], (...[, , , , , x]) => `挥出巨大的刀气，造成${percent(x!)}伤害`),
      skill([12, 60, 300, 4, 0.6], (_l, _a, _gap, n, x) => `向前喷火${n}次，每次${percent(x)}伤害`),
    ],
    sounds: { atk: 'smash', atk2: 'sweep', atk3: 'sweep', ult: 'fire', ult1: 'gong', ult2: 'gong' },
    model: { attack_exec_time: [360, 440] },
  },
  '34': {
    figure: 'ShenHaiJuRen',
    entity: 'shenHaiJuRen',
    name: '深海巨人',
    desc: '洗个澡，海就矮了一截。',
    color: '#3e9fb8',
    skills: [
      skill([5, 1.5], (_r, x) => `重拳砸地，造成${percent(x)}伤害`),
      skill([24, 5, 1.5], (_l, _w, x) => `放出一道冰浪，造成${percent(x)}伤害`),
    ],
    sounds: { atk: 'smash', atk1: 'boom', ult: 'ice' },
  },
  '35': {
    figure: 'NaJia',
    entity: 'naJia',
    name: '娜迦',
    desc: '歌声很美，水球很疼。',
    color: '#36b7b0',
    skills: [
      skill([20, 2, 4, 1.5], (_s, _r, _b, x) => `抛出大水球，炸出${percent(x)}伤害`),
      skill([20, 6, 3, 500, 4, 1, 2, 64, 0.4], (_s, _r, n) => `降下${n + 1}轮水弹雨`),
    ],
    sounds: { atk: 'water', atk1: 'water', atk2: 'splash', ult: 'splash', ult1: 'tide', ult2: 'gong', ult3: 'gong' },
    model: { attack_range: 11, bullet_speed: 24 }, // nearer than other throwers, or her crown would be off the screen
  },
  '36': {
    figure: 'XingMoWuShi',
    entity: 'xingMoWuShi',
    name: '星魔武士',
    desc: '从星星上摔下来，到现在还没消气。',
    color: '#6a5ae0',
    skills: [
      skill([3000, 0.5], (ms, fr) => `摆出架势${seconds(ms)}，把${percent(fr)}伤害弹回去`),
      skill([20, 5, 0, 1.5], (_s, _r, _n, x) => `坠落一击，造成${percent(x)}伤害`),
    ],
    sounds: {
      atk: 'sweep',
      atk1: 'smash',
      atk2: 'shield',
      hit: 'shield',
      ult: 'gong',
      ult1: 'boom',
      ult2: 'meteor',
      ult3: 'gong',
    },
    model: { attack_exec_time: [240, 440, 640], attack_aoe: 3 },
  },
  '37': {
    figure: 'ChaLi',
    entity: 'chaLi',
    name: '罗刹',
    desc: '面具换得比变脸师傅还快。',
    color: '#c03a6a',
    skills: [
      skill([10, 16, 0.6], (n, _v, x) => `甩出${n}颗影球，每颗${percent(x)}伤害`),
      skill([20, 5, 0, 1], (_s, _r, _n, x) => `掷出飞轮，炸出${percent(x)}伤害`),
    ],
    sounds: { atk: 'orb', atk1: 'sweep', atk2: 'boom', ult: 'volley' },
    model: { attack_range: 11, bullet_speed: 24 }, // nearer than other throwers, or his masks would be off the screen
  },
  '38': {
    figure: 'LongWang',
    entity: 'longWang',
    name: '东海龙王',
    desc: '龙宫丢了根柱子，他问了一路。',
    color: '#36b7b0',
    skills: [
      skill([5, 1.5], (_r, x) => `龙尾扫地，造成${percent(x)}伤害`),
      skill([6, 3, 8, 800, 500, 240, 8, 5000, 0.6], () => '唤来绕圈的水龙卷'),
    ],
    sounds: { atk: 'dragon', atk1: 'tide', atk2: 'water' },
    is: { atk: 4000, immune_freeze: 1 }, // nobody withstands him
    model: { ui_scale: 0.24, ui_offset: [-0.5, 0] }, // 11 m wide, and he has to stand beside his words
  },
})

export default [brutes, bosses] satisfies Source[]
