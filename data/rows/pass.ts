// The challenge pass: its levels, and the tasks that give its medals.
import type { Row, Source } from '../columns'
import { range } from '../growth'
import settings from './common'

const { common } = settings
type Task = Row<'tzjq_task'>

const tasks: [type: Task['type'], require: number, desc: string, unlock?: [chapter: number, wave: number]][] = [
  [1, 3, '挑战关卡3次'],
  [2, 1, '在商店购买1次'],
  [3, 1, '参加1次日常玩法', common.unlock_activity],
  [4, 200, '击倒200个怪物'],
  [5, 10, '放出10次必杀'],
  [6, 5, '使用5次主公技能'],
  [7, 1, '在一场战斗中把1名英雄升到5星'],
  [9, 20, '通过20波'],
  [10, 2, '打开2个宝箱'],
  [11, 1, '把英雄升级1次'],
  [12, 2, '领取2次挂机奖励'],
  [13, 5, '在迷宫里走5格', common.unlock_mgtx],
]

/** A week's work. */
const longTasks: typeof tasks = [
  [1, 20, '挑战关卡20次'],
  [4, 3000, '击倒3000个怪物'],
  [9, 200, '通过200波'],
  [5, 100, '放出100次必杀'],
  [10, 12, '打开12个宝箱'],
  [11, 10, '把英雄升级10次'],
  [14, 3, '完成3次赏金试炼', common.unlock_sjsl],
  [15, 5, '和魔王或别的主公交手5次', common.unlock_mwtz],
  [16, 10, '把灵宠升级10次', common.unlock_pet],
]

export default {
  tzjq_reward: range(0, 30).map(level => ({
    level,
    medal: 30 + 4 * level, // all of them in four weeks of its thirty days
    active_reward: level % 5 ? { type: 'diamond', id: '', cnt: 60 } : { type: 'item', id: '1001', cnt: 1 },
    normal_reward: { type: level % 5 === 4 ? 'xinghun' : 'diamond', id: '', cnt: 20 },
  })),
  tzjq_task: [...tasks, ...longTasks].map(([type, require, desc_cn, [unlock_chapter, unlock_wave] = [1, 0]], i) => ({
    id: `${i + 1}`,
    type,
    require,
    medal: i < tasks.length ? 10 : 30,
    image: `${type}`,
    desc_cn,
    unlock_chapter,
    unlock_wave,
    unlock_challenge: 0,
  })),
} satisfies Source
