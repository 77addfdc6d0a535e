import type { Source } from '../columns'

const avatars: [id: string, figure: string, name: string, from: string][] = [
  ['1', 'ZhuGeLiang', '主公', '初始拥有'],
  ['2', 'HuangGai', '黄盖', '拥有黄盖'],
  ['3', 'XuShu', '徐庶', '拥有徐庶'],
  ['4', 'GuanYinping', '关银屏', '拥有关银屏'],
  ['5', 'HuangYueying', '黄月英', '拥有黄月英'],
  ['6', 'GuanYu', '关羽', '拥有关羽'],
  ['7', 'SunWuKong', '孙悟空', '拥有孙悟空'],
  ['8', 'LvBu', '吕布', '拥有吕布'],
]

const frames: [id: string, image: string, name: string, from: string, video: 0 | 1][] = [
  ['1', 'plain', '竹木框', '初始拥有', 0],
  ['2', 'jade', '翠玉框', '观看视频获得', 1],
  ['3', 'cloud', '祥云框', '观看视频获得', 1],
  ['4', 'peach', '蟠桃框', '魔王来袭第1名', 0],
  ['5', 'crown', '金冠框', '竞技场赛季第1名', 0],
  ['6', 'dragon', '游龙框', '挑战令第29级', 0],
]

export default {
  avatar: avatars.map(([id, figure, name_cn, from_cn], i) => ({
    id,
    image: `Textures/Home/Avatar/${figure}`,
    sort: i,
    name_cn,
    from_cn,
  })),
  head_frame: frames.map(([id, image, name_cn, from_cn, is_ad]) => ({
    id,
    image: `Textures/Home/HeadFrame/${image}`,
    is_ad,
    name_cn,
    from_cn,
  })),
} satisfies Source
