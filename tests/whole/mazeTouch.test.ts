import { afterEach, expect, test, vi } from 'vitest'
import { type Node, scene } from '#engine'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { MazeCellType, NewbieFlag, TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { openBoxes } from '#game/ui/rewards'
import type { ServerReply } from '#shared/commands'
import { rows } from '../../data/tables'
import type { Player } from '../../service/Player'
import type { MazeRun } from '../../service/player/maze'
import { playMaze } from './maze'

afterEach(() => void vi.restoreAllMocks())

type At = [row: number, col: number]
type Place = { x: number; y: number }

const { Monster, Relic, Shop, Spring, SoulRuins, Jingli, Key } = MazeCellType

/** The maze by touches alone, on a floor whose first column holds these. */
async function touchMaze(
  column: MazeCellType[],
  change: (run: MazeRun) => unknown = () => {},
  ...setting: Parameters<typeof playMaze>
) {
  const game = await playMaze(...setting)
  await gb.Protocol.mazeGetDetail() // builds the floor
  const player = (await game.service.players.find(gb.memory.playerId))!
  const run = player.srv.maze!.runs[0]!
  for (const [i, type] of column.entries()) {
    const [cell] = run.map[i + 1]!
    if (cell!.c !== type) Object.assign(cell!, { c: type, m: type === Monster ? run.map[1]![0]!.m : undefined })
  }
  change(run)
  await game.service.players.store(player)
  await game.enter()

  const sent: string[] = []
  let lost = ''
  game.service.meddle = command => {
    sent.push(command)
    if (command !== lost) return undefined
    lost = ''
    const late = kv.util.delay(0.3).then(() => queueMicrotask(game.service.cut)) // it is done, and nobody hears of it
    return late as unknown as Promise<ServerReply>
  }
  const panel = () => kv.custom.mazePanel!
  const touchAt = async ({ x, y }: Place, times = 1) => {
    for (let i = 0; i < times; i++) {
      game.press(x, y)
      game.lift()
      await game.run(0.05)
    }
    await game.run(1)
  }
  const touchNode = (node: Node, times?: number) => {
    const { x, y, w, h } = node.worldRect()
    return touchAt({ x: x + w / 2, y: y + h / 2 }, times)
  }
  const placeOf = (at: At) => panel().contentToWorld(panel().getCellPos(...at))
  return {
    ...game,
    panel,
    touchNode,
    touchCell: (at: At, times?: number) => touchAt(placeOf(at), times),
    push: (popup: string, button: string, times?: number) => touchNode(game.popup(popup).part(button), times),
    /** How often it was sent since the last question. */
    count(command: string): number {
      return sent.splice(0).filter(name => name === command).length
    },
    lose(command: string): void {
      lost = command
    },
    /** Away, and back until the cell can be tapped. */
    async scroll(at: At): Promise<void> {
      const dragBy = async (way: number) => {
        await game.drag({ x: 375, y: 700 - way / 2 }, { x: 375, y: 700 + way / 2 }, 0.3)
        await game.run(1.5)
      }
      await dragBy(-600)
      await dragBy(600)
      for (let i = 0; i < 20; i++) {
        const { y } = placeOf(at)
        if (y > 250 && y < 1100) return
        await dragBy(Math.max(-400, Math.min(400, 650 - y)))
      }
      throw new Error(`no way to ${at}`)
    },
  }
}
type Maze = Awaited<ReturnType<typeof touchMaze>>

/** What a player does on the popup of each kind of stone. */
const uses: Partial<Record<MazeCellType, (game: Maze) => Promise<unknown>>> = {
  async [Relic](game) {
    await game.push('MazeViewRelic', 'Content/GoTo')
    await game.touchNode(game.popup('MazeSelectRelic').getRelicNode(1))
  },
  async [Spring](game) {
    await game.push('MazeViewSpring', 'Content/GoTo')
    await game.push('MazeViewSpring', 'Content/Use')
  },
  async [SoulRuins](game) {
    await game.push('MazeViewSoul', 'Content/GoTo')
    await game.push('MazeViewSoul', 'Content/Use')
  },
  async [Shop](game) {
    await game.push('MazeViewShop', 'Content/GoTo')
    await game.push('MazeViewShop', 'Content/Drop')
  },
  async [Key](game) {
    await game.until(() => game.popup('MazeKeyBox'), 5)
    await game.run(1)
    const boxes = () => game.popup('MazeKeyBox').getChildComponent('Center/Layout', Layouter) as Layouter
    for (const i of [0, 4, 8]) {
      await game.touchNode(boxes().getItemNode(i)!)
      for (const name of ['OpenRewardBox', 'RewardResult']) game.popup(name)?.kill()
    }
    await game.push('MazeKeyBox', 'Bottom/Refuse')
  },
}

test('a whole floor by touch, scrolled before each step', async () => {
  const column = [Monster, Relic, Shop, Spring, SoulRuins, Jingli, Key]
  const game = await touchMaze(column, run => {
    run.key = 2
  })
  const maze = gb.mazeLogic
  for (const [i, type] of [...column, MazeCellType.Boss].entries()) {
    const at: At = [i + 1, 0]
    await game.scroll(at)
    await game.touchCell(at)
    await uses[type]?.(game)
    if (game.isFighting()) await game.fightOn()
    await game.settled()
    const { icon } = game.panel().getMazeCell(...at)!
    expect([maze.getCurPos(), icon.active, await game.differences()]).toEqual([at, false, []])
  }
  expect(maze.getRelics()).toHaveLength(1)
  await game.touchNode(game.panel().getMazeCell(8, 0)!.eddy)
  await game.settled()
  expect([maze.getLevel(), maze.getCurPos(), await game.differences()]).toEqual([2, [0, 0], []])
  expect(game.log.filter(line => line.startsWith('error'))).toEqual([])

  await game.touchNode(game.panel().part('Bottom/Left/Container/Back'))
  await game.until(() => game.home.atHome && game.home.node.active, 10)
  expect([kv.custom.mazePanel, kv.custom.uiBg.maze.active, game.popups()]).toEqual([null, false, []])
})

/** What is tapped twice, after which steps, and what is asked for once. */
const spending: [command: string, type: MazeCellType, tap: (game: Maze) => Promise<unknown>][] = [
  ['maze_click_cell', Jingli, game => game.touchCell([1, 0], 2)],
  [
    'maze_use_spring',
    Spring,
    async game => {
      await game.touchCell([1, 0])
      await game.push('MazeViewSpring', 'Content/GoTo')
      await game.push('MazeViewSpring', 'Content/Use', 2)
    },
  ],
  [
    'maze_use_soul_ruins',
    SoulRuins,
    async game => {
      await game.touchCell([1, 0])
      await game.push('MazeViewSoul', 'Content/GoTo')
      await game.push('MazeViewSoul', 'Content/Use', 2)
    },
  ],
  [
    'maze_select_cell',
    Shop,
    async game => {
      await game.touchCell([1, 0])
      await game.push('MazeViewShop', 'Content/GoTo', 2)
    },
  ],
  [
    'maze_select_relic',
    Relic,
    async game => {
      await game.touchCell([1, 0])
      await game.push('MazeViewRelic', 'Content/GoTo')
      await game.touchNode(game.popup('MazeSelectRelic').getRelicNode(0), 2)
    },
  ],
  [
    'maze_buy_item',
    Shop,
    async game => {
      await game.touchCell([1, 0])
      await game.push('MazeViewShop', 'Content/GoTo')
      const goods = game.popup('MazeViewShop').getChildComponent('Content/Items', Layouter) as Layouter
      await game.touchNode(goods.getItemNode(1)!)
      await game.push('BuyConfirm', 'Content/Buttons/Buy', 2)
    },
  ],
  [
    'maze_buy_jingli',
    Monster,
    async game => {
      await game.touchNode(game.panel().status.part('Jingli'))
      await game.push('MazeAddJingli', 'Content/Buttons/Diamond', 2)
    },
  ],
  [
    'maze_do_revive',
    Monster,
    async game => {
      await game.touchNode(game.panel().part('Bottom/Left/Container/Revive'))
      await game.push('MazeRevive', 'Content/Buttons/Diamond', 2)
    },
  ],
  [
    'maze_set_form_hero',
    Monster,
    async game => {
      await game.touchNode(game.panel().part('Bottom/Right/Container/Hero'))
      const { library } = game.popup('SetHeroForm').scroll
      await game.touchNode(library.getItemNode(0)!)
      await game.touchNode(library.getItemNode(0)!.find('Use')!, 2)
      await game.push('SetHeroForm', 'Foot/Back')
    },
  ],
]

test.each(spending)(
  '%s: a second tap asks for nothing, and a lost answer comes after all',
  async (command, type, tap) => {
    const game = await touchMaze([type], run => {
      run.form.pop()
      run.states[run.form[0]!] = { hpp: 0, mpp: 0, soulStatus: {} }
    })
    const told = vi.spyOn(gb.UIHelper, 'showToast')
    game.lose(command)
    await tap(game)
    await game.settled()
    expect(game.count(command)).toBe(2)
    expect(told.mock.calls.flat()).not.toContain('服务器没有回音，请再试一次')
    const { info } = (await game.service.players.find(gb.memory.playerId))!
    expect([gb.memory.diamond, await game.differences()]).toEqual([info.diamond, []])
  },
)

test('the key box has a way out, whatever gets lost', async () => {
  const game = await touchMaze([Monster], run => {
    run.key = 3
  })
  await game.until(() => game.popup('MazeKeyBox'), 5)
  await game.run(1)
  const shown = () => ['Keys', 'Video', 'Refuse'].filter(name => game.popup('MazeKeyBox').part(`Bottom/${name}`).active)
  const open = async (index: number) => {
    const boxes: Layouter = game.popup('MazeKeyBox').getChildComponent('Center/Layout', Layouter)
    await game.touchNode(boxes.getItemNode(index)!, 2)
    await game.run(5)
    for (const name of ['OpenRewardBox', 'RewardResult']) game.popup(name)?.kill()
  }
  const ways = []
  for (let box = 0; box < 9; box++) {
    if (box && box % 3 === 0) {
      ways.push(shown())
      if (box === 3) game.lose('maze_ad_get_box_key')
      await game.push('MazeKeyBox', 'Bottom/Video')
      await game.run(5)
    }
    if (box % 3 === 2) game.lose('maze_open_box') // the last key of three
    await open(box)
  }
  expect([ways, shown(), game.count('maze_open_box')]).toEqual([Array(2).fill(['Video', 'Refuse']), [], 12])
  game.lose('maze_reset_box')
  await game.push('MazeKeyBox', 'Close')
  await game.run(10)
  expect([game.popup('MazeKeyBox'), await game.differences()]).toEqual([undefined, []])
})

test('no fight begins below the boxes that the third key opens', async () => {
  const game = await touchMaze([Key], run => {
    run.key = 2
    run.map[2]![0] = { ...run.map[8]![0]!, c: Monster } // they last a while
  })
  await game.touchCell([1, 0])
  for (let i = 0; i < 20; i++) await game.touchCell([2, 0])
  expect([game.count('maze_click_cell'), game.isFighting(), !!game.popup('MazeKeyBox')]).toEqual([1, false, true])
})

/** What opens slowly, and what leads there. */
const slow: [popup: string, tap: (game: Maze) => Promise<unknown>][] = [
  ['MazeRevive', game => game.touchNode(game.panel().part('Bottom/Left/Container/Revive'))],
  ['MazeAddJingli', game => game.touchNode(game.panel().status.part('Jingli'))],
  ['MazeViewRelic', game => game.touchCell([1, 1])],
  [
    'RewardResult',
    async game => {
      await game.touchCell([1, 0])
      await game.fightOn()
      await game.run(1) // the heroes have walked on
    },
  ],
  ['OpenRewardBox', async () => void openBoxes([{ id: '', rewards: [{ type: 'gold', id: '', cnt: 5 }] }])], // out of a box of keys
]
test.each(slow)('no stone is taken below %s while it loads', async (name, tap) => {
  const addRelic = (run: MazeRun) => Object.assign(run.map[1]![1]!, { c: Relic, m: undefined })
  const game = await touchMaze([Monster, Key], addRelic, { before: page => page.late(`Home/Popup/${name}`, 2) })
  await tap(game)
  game.count('maze_click_cell')
  await game.touchCell([gb.mazeLogic.getCurPos()[0] + 1, 0])
  await game.run(2)
  expect([!!game.popup(name), game.count('maze_click_cell')]).toEqual([true, 0])
})

test('relics that were exchanged and goods that are sold show, also when the answer got lost', async () => {
  const game = await touchMaze([Relic, Shop])
  await game.touchCell([1, 0])
  await game.push('MazeViewRelic', 'Content/GoTo')
  game.lose('maze_refresh_relic')
  await game.push('MazeSelectRelic', 'Refresh')
  await game.run(10)
  const [shown] = game.popup('MazeSelectRelic').args.relics
  await game.touchNode(game.popup('MazeSelectRelic').getRelicNode(0))
  await game.settled()
  expect(gb.mazeLogic.getRelics()).toMatchObject([{ id: shown }])

  await game.touchCell([2, 0])
  await game.push('MazeViewShop', 'Content/GoTo')
  game.lose('maze_buy_item')
  const goods = game.popup('MazeViewShop').getChildComponent('Content/Items', Layouter) as Layouter
  for (let i = 0; i < 2; i++) {
    await game.touchNode(goods.getItemNode(0)!) // for a video
    await game.run(10)
  }
  expect(game.count('maze_buy_item')).toBe(2) // the lost one came again
})

test('who has no line leaves before long, even a choice without a way out, and finds the maze as he left it', async () => {
  const game = await touchMaze([Relic])
  await game.touchCell([1, 0])
  await game.push('MazeViewRelic', 'Content/GoTo')
  game.service.meddle = () => new Promise(() => {})
  await game.touchNode(game.popup('MazeSelectRelic').getRelicNode(0))
  game.service.down = true
  await game.until(() => game.home.atHome, 17)
  expect(game.popups()).toEqual([])
  Object.assign(game.service, { down: false, meddle: undefined })
  await game.run(3)
  await game.enter()
  expect([gb.mazeLogic.getRelics().length, await game.differences()]).toEqual([1, []])
})

test('relics that still load stay away from a player who goes home', async () => {
  const game = await touchMaze([Relic], undefined, { before: page => page.late('Home/Popup/MazeSelectRelic', 2) })
  await game.touchCell([1, 0])
  await game.push('MazeViewRelic', 'Content/GoTo')
  await game.touchNode(game.panel().part('Bottom/Left/Container/Back'))
  await game.run(2)
  expect([game.home.atHome, game.popups()]).toEqual([true, []])
})

test('who taps a stone without a line can go back at once, and the step counts all the same', async () => {
  const game = await touchMaze([Key])
  const { service } = game
  service.down = true
  service.cut()
  await game.touchCell([1, 0])
  await game.touchNode(game.panel().part('Bottom/Left/Container/Back'))
  expect([game.home.atHome, kv.custom.mazePanel]).toEqual([true, null])
  service.down = false
  await game.run(3)
  await game.enter()
  expect([gb.mazeLogic.getCurPos(), await game.differences()]).toEqual([[1, 0], []])
})

test('a double tap buys energy once, and a later one buys more', async () => {
  const game = await touchMaze([Monster])
  await game.touchNode(game.panel().status.part('Jingli'))
  await game.push('MazeAddJingli', 'Content/Buttons/Diamond', 2)
  expect(game.count('maze_buy_jingli')).toBe(1)
  await game.push('MazeAddJingli', 'Content/Buttons/Diamond')
  expect(game.count('maze_buy_jingli')).toBe(1)
})

test('an impatient tap, as the energy for sale comes late, buys none', async () => {
  const spent = (run: MazeRun) => {
    run.energy = 0
    run.map[1]![1] = { ...run.map[1]![0]! } // monsters, too: other stones tell first what they are
  }
  const game = await touchMaze([], spent, { before: page => page.late('Home/Popup/MazeAddJingli', 2) })
  await game.touchCell([1, 1]) // the button comes to lie there
  await game.until(() => game.popup('MazeAddJingli'), 2)
  await game.run(0.2)
  await game.touchCell([1, 1])
  expect(game.count('maze_buy_jingli')).toBe(0)
  await game.touchCell([1, 1])
  expect(game.count('maze_buy_jingli')).toBe(1)
})

test('a double tap on the way to a trader does not send him away', async () => {
  const game = await touchMaze([Shop])
  await game.touchCell([1, 0])
  const drop = game.popup('MazeViewShop').part('Content/Drop')
  await game.touchNode(drop, 4) // the way there lies over it
  expect([drop.activeInTree, game.count('maze_drop_shop')]).toEqual([true, 0])
  await game.touchNode(drop)
  expect(game.count('maze_drop_shop')).toBe(1)
})

test('nobody watches a video to revive heroes who are well', async () => {
  const game = await touchMaze([Monster])
  await game.touchNode(game.panel().part('Bottom/Left/Container/Revive'))
  const watch = vi.spyOn(gb.SDKHelper, 'playVideoAd')
  await game.push('MazeRevive', 'Content/Buttons/Ad')
  expect(watch).not.toHaveBeenCalled()
})

test('nobody is told to come back tomorrow for a revive that only the next maze brings', async () => {
  const game = await touchMaze([Monster], run => {
    run.revives = 0
    for (const id of run.form) run.states[id] = { hpp: 0, mpp: 0, soulStatus: {} }
  })
  await game.touchCell([1, 0])
  await game.push('MazeRevive', 'Content/Buttons/Ad')
  expect(game.seen()).toContain('这一轮的复活次数用完了')
})

const answerDialog = (game: Maze) => game.push('Dialog', 'Content/Buttons/Choice')

/** What ends a visit, and on which tab of home the player finds himself. */
const endings: [what: string, end: (game: Maze) => Promise<unknown>, tab?: TabIndex][] = [
  ['the way back', game => game.touchNode(game.panel().part('Bottom/Left/Container/Back'), 2)],
  [
    'a new period',
    async game => {
      gb.memory.findActMigong()!.seq!++
      await game.run(1)
      await answerDialog(game)
    },
  ],
  [
    'a result that nobody answers',
    async game => {
      await game.panel().endFight(null)
      await game.run(1)
      await answerDialog(game)
    },
  ],
  [
    'another device, in the middle of a fight,',
    async game => {
      await game.touchCell([1, 0])
      gb.Push.dispatch('dinghao', {})
      await game.run(1)
      await game.touchNode(kv.ui.alert.find('Dialog/Content/Buttons/Choice')!)
      await game.until(() => game.seen().includes('开始守关'), 10)
      await game.touchNode(kv.custom.loadingPanel.node.find('FloatMiddle/Start')!)
      await game.until(() => !kv.custom.showingLoading, 10)
    },
  ],
  [
    'the shop',
    async game => {
      gb.memory.refresh({ diamond: 0 })
      await game.touchNode(game.panel().status.part('Jingli'))
      await game.push('MazeAddJingli', 'Content/Buttons/Diamond')
      await game.push('LackGoToShop', 'Content/Go')
    },
    TabIndex.SHOP,
  ],
]

test.each(endings)('%s leads home, and the maze can be entered again', async (_, end, tab = TabIndex.CHALLENGE) => {
  const game = await touchMaze([Monster])
  await end(game)
  await game.until(() => game.home.atHome && game.home.node.activeInTree, 10)
  await game.run(2)
  expect([kv.custom.mazePanel, kv.custom.uiBg.maze.active, game.home.bottomTab.selectedIndex]).toEqual([
    null,
    false,
    tab,
  ])
  expect(game.popups().filter(name => /Maze|Dialog/.test(name))).toEqual([])
  await game.enter()
  expect([game.isFighting(), await game.differences()]).toEqual([false, []])
})

test('what a step has changed counts, though the player has left before he hears of it', async () => {
  const STEPS = 13 // the kind of task that counts them
  const tasks = rows['tzjq_task']!
  const asked = ({ info, srv }: Player) => {
    const [task] = info.tzjq.daily_tasks
    Object.assign(task!, { id: tasks.find(({ type }) => type === STEPS)!['id'], cnt: 0, state: 0, next: false })
    srv.passBase[task!.uid] = 0
  }
  const game = await touchMaze([Key], undefined, {}, asked)
  const count = () => gb.memory.tiaozhanJinquan!.daily_tasks[0]!.cnt
  const before = count()
  game.service.meddle = command => (command === 'maze_click_cell' ? (kv.util.delay(2) as any) : undefined)
  await game.touchCell([1, 0])
  void game.panel().hide()
  await game.run(4)
  expect([before, count(), kv.custom.mazePanel]).toEqual([0, 1, null])
})

test('the next floor stays away from a player who has gone home before it came', async () => {
  const game = await touchMaze([], run => void (run.pos = [run.map.length - 1, 0]))
  game.service.meddle = command => (command === 'maze_next_level' ? (kv.util.delay(4) as any) : undefined)
  void game.panel().steps.doNextLevel()
  await game.run(0.3)
  await game.touchNode(game.panel().part('Bottom/Left/Container/Back'))
  for (const tab of [TabIndex.HERO, TabIndex.CHALLENGE]) await game.touch(game.tab(tab))
  await game.run(10)
  expect([scene.find('Canvas/Loading/FightLoadingView')?.activeInTree, Fight.inst.fighting]).toEqual([false, true])
})

test('a floor that can not be loaded leads home', async () => {
  const game = await playMaze()
  game.broken('Fight/UI/Views/FightMazeView')
  void game.home.enterMaze()
  await game.until(() => game.popup('Dialog'), 10)
  await game.run(1)
  const { x, y, w, h } = game.popup('Dialog').part('Content/Buttons/Choice').worldRect()
  game.press(x + w / 2, y + h / 2)
  game.lift()
  await game.until(() => game.home.atHome && game.home.node.activeInTree, 10)
  expect([kv.custom.mazePanel, kv.custom.showingLoading]).toEqual([null, false])
})

test.each([
  ['from a floor', async () => {}],
  [
    'when the next floor does not load',
    async (game: Maze) => {
      vi.spyOn(gb.FightLoading.inst, 'loadMazeFight').mockResolvedValue('加载失败')
      void game.panel().steps.doNextLevel()
      await game.until(() => game.popup('Dialog'), 10)
    },
  ],
])('%s the way home has its music, which begins once', async (_, end) => {
  const game = await touchMaze([], run => void (run.pos = [run.map.length - 1, 0]))
  await end(game)
  const begins = vi.spyOn(kv.audio, 'playMusic')
  void game.panel().hide()
  await game.run(3)
  expect(begins.mock.calls).toEqual([[gb.Database.audio.getPath('main_bgm')]])
})

test('a newcomer is led to the first stone, and to his heroes when one has fallen', async () => {
  const isNew = ({ info }: Player) => {
    for (const flag of [NewbieFlag.MG_ENTER, NewbieFlag.MG_DIE]) delete info.newbie.data[flag]
  }
  const game = await touchMaze([Key], undefined, {}, isNew)
  const buttons = () => [...game.panel().part('Bottom/Left/Container').children].map(({ active }) => active)
  const flags = () => Object.keys(gb.memory.getNewbieData().data).filter(flag => flag.startsWith('mg_'))
  expect([buttons(), flags()]).toEqual([[false, false], []])
  expect(game.seen()).toContain(kv.localization.getText('newbie_text_mg_1'))
  await game.touchCell([1, 0])
  expect([buttons(), flags(), gb.mazeLogic.getCurPos()]).toEqual([[true, true], ['mg_enter'], [1, 0]])

  gb.HomeNewbie.instance.tryMazeFirstDie(game.panel())
  await game.run(1)
  expect(game.seen()).toContain(kv.localization.getText('newbie_text_mg_2'))
  await game.touchNode(game.panel().part('Bottom/Right/Container/Hero'))
  expect([game.popup('SetHeroForm')?.node.active, flags()]).toEqual([true, ['mg_enter', 'mg_die']])
  expect(game.seen()).not.toContain(kv.localization.getText('newbie_text_mg_2'))
})

test('nobody is led to a first stone that he has left behind', async () => {
  const isNew = ({ info }: Player) => void delete info.newbie.data[NewbieFlag.MG_ENTER] // told, and lost with the page
  const game = await touchMaze([Key], run => void (run.pos = [1, 0]), {}, isNew)
  expect([game.popups(), game.panel().part('Bottom/Left/Container/Back').active]).toEqual([['FightMazeView'], true])
})

test('a newcomer is led to the stone that he has chosen already', async () => {
  const isNew = ({ info }: Player) => void delete info.newbie.data[NewbieFlag.MG_ENTER] // he never heard of his first tap
  const chosen = (run: MazeRun) => {
    const [other, stone] = run.map[1]!
    other!.h = true
    Object.assign(stone!, { c: Key, m: undefined })
  }
  const game = await touchMaze([], chosen, {}, isNew)
  const { x, y, w, h } = kv.ui.popup.find('Newbie')!.find('Circle')!.worldRect()
  game.press(x + w / 2, y + h / 2)
  game.lift()
  await game.run(1)
  expect(gb.mazeLogic.getCurPos()).toEqual([1, 1])
})

test('who leaves the maze before a won fight is settled has its gold at home', async () => {
  const game = await touchMaze([Monster])
  await game.touchCell([1, 0])
  const settled = vi.fn(() => kv.util.delay(1) as any)
  game.service.meddle = command => (command === 'maze_end_fight' ? settled() : undefined)
  const { gold } = gb.memory
  await game.until(() => settled.mock.calls.length, 180)
  void gb.mazeApi.clearFight()
  await game.run(3)
  const player = (await game.service.players.find(gb.memory.playerId))!
  expect([gb.memory.gold > gold, gb.memory.gold]).toEqual([true, player.info.gold])
})

test('a fight that is won just as the line breaks for a minute still counts', async () => {
  const game = await touchMaze([Monster])
  await game.touchCell([1, 0])
  const { service } = game
  service.meddle = command => {
    service.down = command === 'maze_end_fight'
    if (service.down) service.cut()
    return undefined
  }
  await game.until(() => service.down, 180)
  service.meddle = undefined
  await game.run(60)
  expect(game.home.atHome).toBe(true)
  service.down = false
  await game.until(() => game.seen().includes('获得奖励'), 5)
  await game.enter()
  expect([gb.mazeLogic.getCurPos(), await game.differences()]).toEqual([[1, 0], []])
})

test('the maze knows of a win that has waited for the line, however early the player is back there', async () => {
  const game = await touchMaze([Monster])
  await game.touchCell([1, 0])
  const { service } = game
  service.down = true
  service.cut()
  await game.until(() => game.home.atHome, 180)
  await game.run(3)
  service.meddle = command => (command === 'reconnect' ? (kv.util.delay(0.5) as never) : undefined)
  service.down = false
  await game.until(() => kv.network.isWsConnected(), 5)
  await game.enter()
  expect([gb.mazeLogic.getCurPos(), await game.differences()]).toEqual([[1, 0], []])
})
