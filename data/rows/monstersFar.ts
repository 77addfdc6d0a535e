// Monsters that shoot, throw and heal from afar.
import { monsters } from '../monsters'

export default monsters('shooter', {
  '04': {
    figure: 'ShaYu',
    entity: 'shaYu',
    name: '鲨小炮',
    desc: '张嘴就吐水弹，漱口漱得特别大声。',
    color: '#5f9fd0',
    sounds: { atk: 'water' },
  },
  '06': {
    figure: 'DuZhiZhu',
    entity: 'duZhiZhu',
    name: '毒蜘蛛',
    desc: '吐出的丝带着毒，沾上了要难受好一会儿。',
    color: '#8257b8',
    skills: [[2, 1000, 0.3]],
    sounds: { atk: 'spit' },
  },
  '10': {
    figure: 'KuangShu',
    entity: 'kuangShu',
    name: '矿鼠',
    desc: '把挖到的石头都当弹珠打。',
    color: '#b98a5a',
    sounds: { atk: 'throw' },
  },
  '14': {
    figure: 'ShuZhuang',
    entity: 'shuZhuang',
    name: '树桩怪',
    desc: '谁坐它头上歇脚，它就弹谁一脸松果。',
    color: '#9a6b3f',
    sounds: { atk: 'throw' },
  },
  '17': {
    figure: 'HuaJingLing',
    entity: 'huaJingLing',
    name: '花精灵',
    desc: '专给受伤的怪物贴花瓣，先把它请下台！',
    color: '#ff8fb0',
    sounds: { atk: 'orb', hit: 'heal' },
    is: { atk: 20, migong_atk: 20 }, // a row of them must not outlast weak heroes
  },
  '21': {
    figure: 'HuoFu',
    entity: 'huoFu',
    name: '火符',
    desc: '一张贴反了的符，越想越气。',
    color: '#ffb02e',
    sounds: { atk: 'fire' },
  },
  '24': {
    figure: 'ShiGuangJingLing',
    entity: 'shiGuangJingLing',
    name: '时光精灵',
    desc: '偷走了你刚才发呆的那一会儿。',
    color: '#8fd8ff',
    sounds: { atk: 'orb' },
  },
  '26': {
    figure: 'KuLouFaShi',
    entity: 'kuLouFaShi',
    name: '骷髅法师',
    desc: '咒语背得很熟，就是总漏风。',
    color: '#b8a0e0',
    sounds: { atk: 'orb' },
  },
  '28': {
    figure: 'DuTengHua',
    entity: 'duTengHua',
    name: '毒藤花',
    desc: '隔一会儿就抛出毒果，落地便是一滩毒水。',
    color: '#6cbf4b',
    skills: [[6000, 0, 16, 2.5, 500, 3000, 0.3]],
    sounds: { atk: 'spit', ult: 'splash' },
    is: { atk: 20, migong_atk: 20 }, // it throws three at a time
  },
})
