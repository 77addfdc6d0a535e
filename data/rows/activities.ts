import type { Row, Source } from '../columns'
import settings from './common'
import { pictures } from './items'

const { common } = settings
type Reward = Row<'payments'>['rewards'][0]
const reward = (type: Reward['type'], cnt: number, id = ''): Reward => ({ type, id, cnt })

const days: Reward[][] = [
  [reward('diamond', 20)],
  [reward('gold', 500)],
  [reward('item', 1, '1001')],
  [reward('diamond', 40)],
  [reward('skill', 3, '1')],
  [reward('item', 1, '1002')],
  [reward('item', 10, '1103'), reward('diamond', 100)], // no box: what comes with one is not shown
]

/** What its button opens; ids of the game's own. */
type Achievement = [
  id: string,
  name: string,
  type: string,
  require: number,
  reward: Reward,
  unlock?: [chapter: number, wave: number],
]
const achievements: Achievement[] = [
  ['1', '主公达到5级', '1', 5, reward('diamond', 20)],
  ['2', '主公达到10级', '1', 10, reward('diamond', 30)],
  ['3', '主公达到20级', '1', 20, reward('diamond', 50)],
  ['4', '拥有5名英雄', '2', 5, reward('diamond', 20)],
  ['5', '拥有10名英雄', '2', 10, reward('diamond', 50)],
  ['6', '一名英雄达到10级', '3', 10, reward('item', 1, '1002')],
  ['7', '通过第1章', '10', 1, reward('diamond', 30)],
  ['8', '通过第3章', '10', 3, reward('diamond', 50)],
  ['9', '通过第10章', '10', 10, reward('diamond', 100)],
  ['10', '主公技能达到5级', '4', 5, reward('skill', 5, '1')],
  ['11', '完成3次赏金试炼', '7', 3, reward('jingshi', 30), common.unlock_sjsl],
  ['12', '走到迷宫第3层', '8', 3, reward('jingshi', 50), common.unlock_mgtx],
  ['13', '竞技场赢10场', '11', 10, reward('diamond', 50), common.unlock_arena],
  ['14', '征战之路通过第20关', '18', 20, reward('diamond', 50), common.unlock_warpath],
  ['15', '拥有5只灵宠', '19', 5, reward('diamond', 50), common.unlock_pet],
]

/** For newcomers, one after the other: some four days' worth, from chapter 4 on. What was done before counts. */
const first: [id: string, desc: string, type: number, require: number, reward: Reward][] = [
  ['1', '挑战关卡10次', 1, 10, reward('gold', 1000)],
  ['2', '把英雄升级50次', 11, 50, reward('diamond', 20)],
  ['3', '使用50次主公技能', 6, 50, reward('skill', 3, '1')],
  ['4', '击倒3000个怪物', 4, 3000, reward('gold', 2000)],
  ['5', '放出500次必杀', 5, 500, reward('diamond', 20)],
  ['6', '领取挂机奖励12次', 12, 12, reward('gold', 2000)],
  ['7', '通过450波', 9, 450, reward('item', 1, '1001')],
  ['8', '打开宝箱45次', 10, 45, reward('diamond', 40)],
]

const activities: [id: Row<'activity_all'>['id'], name: string, desc: string, icons: number[]][] = [
  ['mgtx', '云海迷宫', '一步一格走进云海，打败每层的首领。英雄的伤不会自己好，省着点用！', [2, 10, 1]],
  ['sjsl', '赏金试炼', '护住主公，撑得越久，金币和晶石越多。', [1, 2]],
  ['mwtz', '魔王来袭', '一分钟里放开手脚打魔王，按伤害排名领魔血。', [8]],
  ['arena', '竞技场', '挑战别的主公，赛季结束按名次领奖。', [10]],
  ['warpath', '征战之路', '一关强过一关，看看能走多远。', [1, 11, 12]],
]

export default {
  checkin: days.map((rewards, i) => ({
    day: i + 1,
    rewards,
    icon_1: `${pictures}${i === 6 ? 'card_orange' : 'gem_1'}`,
    icon_2: `${pictures}gem_2`,
    icon_scale: 1,
  })),
  activity_all: activities.map(([id, name_cn, desc_cn, icons]) => ({
    id,
    name_cn,
    desc_cn,
    image: `Textures/Home/Activity/${id}`,
    icons,
    has_enter_cnt: id === 'arena' || id === 'mgtx' ? 0 : 1, // there a fight or a step costs, not the visit
    unlock_chapter: common[`unlock_${id}`][0],
  })),
  achievement: achievements.map(([id, name_cn, type, require, granted, [unlock_chapter, unlock_wave] = [1, 0]]) => ({
    id,
    name_cn,
    reward: granted,
    unlock_chapter,
    unlock_wave,
    type,
    require,
  })),
  newbie_achieve: first.map(([id, desc_cn, type, require, granted]) => ({
    id,
    desc_cn,
    reward: granted,
    require,
    type,
  })),
  invite_reward: Object.entries({ 1: 1, 2: 3, 3: 5, 4: 10 }).map(([id, need_friend]) => ({
    id,
    need_friend,
    reward: reward('diamond', 50 * need_friend),
  })),
  box_reward: [
    {
      id: '1',
      hero_rate: [
        [1, 2, 0],
        [2, 1, 1],
      ],
    },
    {
      id: '2',
      hero_rate: [
        [1, 10, 0],
        [1, 6, 1],
        [1, 2, 2],
      ],
    },
    {
      id: '3',
      hero_rate: [
        [1, 12, 1],
        [1, 6, 2],
        [5, 1, 3],
      ],
    },
  ],
  share: [
    ...['custom', 'get_hero', 'get_pet', 'new_record', 'invite', 'rank_world', 'rank_mowang', 'rank_warpath'].map(
      id => ({
        id,
        image: `${id}.png`,
      }),
    ),
    { id: 'unlock_chapter', image: 'chapter_{0}.png' },
  ],
} satisfies Source
