import type { Source } from '../columns'

const avatars: [figure: string, name: string, from: string][] = [
  ['ZhuGeLiang', '主公', '初始拥有'],
  ['HuangGai', '黄盖', '拥有黄盖'],
  ['XuShu', '徐庶', '拥有徐庶'],
  ['GuanYinping', '关银屏', '拥有关银屏'],
  ['HuangYueying', '黄月英', '拥有黄月英'],
  ['GuanYu', '关羽', '拥有关羽'],
  ['SunWuKong', '孙悟空', '拥有孙悟空'],
  ['LvBu', '吕布', '拥有吕布'],
]

const frames: [image: string, name: string, from: string, video: 0 | 1][] = [
  ['plain', '竹木框', '初始拥有', 0],
  ['jade', '翠玉框', '观看视频获得', 1],
  ['cloud', '祥云框', '观看视频获得', 1],
  ['peach', '蟠桃框', '魔王来袭第1名', 0],
  ['crown', '金冠框', '竞技场赛季第1名', 0],
  ['dragon', '游龙框', '挑战令走到第29级', 0],
]

export default {
  avatar: avatars.map(([figure, name_cn, from_cn], i) => ({
    id: `${i + 1}`,
    image: `Textures/Home/Avatar/${figure}`,
    sort: i,
    name_cn,
    from_cn,
  })),
  head_frame: frames.map(([image, name_cn, from_cn, is_ad], i) => ({
    id: `${i + 1}`,
    image: `Textures/Home/HeadFrame/${image}`,
    is_ad,
    name_cn,
    from_cn,
  })),
} satisfies Source
