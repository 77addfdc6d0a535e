// The challenge pass: its levels, and the tasks that give its medals.
import type { Row, Source } from '../columns'
import { range } from '../growth'
import settings from './common'

const { common } = settings
type Task = Row<'tzjq_task'>

/** A day's work. The service tells it from a week's by its medals. */
const tasks: [
  id: string,
  type: Task['type'],
  require: number,
  desc: string,
  unlock?: [chapter: number, wave: number],
][] = [
  ['1', 1, 3, '挑战关卡3次'],
  ['2', 2, 1, '在商店购买1次'],
  ['3', 3, 1, '参加1次日常玩法', common.unlock_activity],
  ['4', 4, 200, '击倒200个怪物'],
  ['5', 5, 10, '放出10次必杀'],
  ['6', 6, 5, '使用5次主公技能'],
  ['7', 7, 1, '在一场战斗中把1名英雄升到5星'],
  ['8', 9, 20, '通过20波'],
  ['9', 10, 2, '打开2个宝箱'],
  ['10', 11, 1, '把英雄升级1次'],
  ['11', 12, 2, '领取2次挂机奖励'],
  ['12', 13, 5, '在迷宫里走5格', common.unlock_mgtx],
]

/** A week's work. */
const longTasks: typeof tasks = [
  ['13', 1, 20, '挑战关卡20次'],
  ['14', 4, 3000, '击倒3000个怪物'],
  ['15', 9, 200, '通过200波'],
  ['16', 5, 100, '放出100次必杀'],
  ['17', 10, 12, '打开12个宝箱'],
  ['18', 11, 10, '把英雄升级10次'],
  ['19', 14, 3, '完成3次赏金试炼', common.unlock_sjsl],
  ['20', 15, 5, '和魔王或别的主公交手5次', common.unlock_mwtz],
  ['21', 16, 10, '把灵宠升级10次', common.unlock_pet],
]

type Reward = Row<'tzjq_reward'>['normal_reward']
const reward = (type: Reward['type'], cnt: number, id = ''): Reward => ({ type, id, cnt })

/** Both tracks begin anew every five levels. The last level has only the grand prize. */
const TOP = 30
const free = [
  reward('diamond', 20),
  reward('jingshi', 20),
  reward('item', 5, '1101'), // cards of usual heroes
  reward('item', 3, '1601'), // skill books
  reward('xinghun', 20),
]
const paid = [
  reward('item', 1, '1001'), // for a video, too
  reward('item', 5, '1102'), // cards of better ones
  reward('diamond', 100),
  reward('item', 2, '1103'), // of the next better ones
  reward('item', 1, '2901'), // a hammer opens an egg
]

export default {
  tzjq_reward: range(0, TOP).map(level => ({
    level,
    medal: 30 + 4 * level, // all of them in four weeks of its thirty days
    active_reward: level === TOP ? reward('item', 3, '1003') : paid[level % paid.length]!,
    normal_reward: level === TOP - 1 ? reward('frame', 1, '6') : free[level % free.length]!,
  })),
  tzjq_task: [...tasks, ...longTasks].map(
    ([id, type, require, desc_cn, [unlock_chapter, unlock_wave] = [1, 0]], i) => ({
      id,
      type,
      require,
      medal: i < tasks.length ? 10 : 30,
      image: `${type}`,
      desc_cn,
      unlock_chapter,
      unlock_wave,
      unlock_challenge: 0,
    }),
  ),
} satisfies Source
