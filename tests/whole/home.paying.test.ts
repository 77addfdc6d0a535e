// Everything at home that costs something, tapped twice at once: it is paid for once or not at all, and the screen goes on.
import { afterEach, describe, expect, test, vi } from 'vitest'
import { AdReason } from '#app/telemetry/AdReason'
import { kv } from '#framework/kv'
import { LackType } from '#game/constants'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import type { Player } from '../../service/Player'
import '#shop/TicketDialog'
import '#shop/TiliDialog'
import { loseAnswer } from './badLine'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

const RESULT = 'RewardResult/Content/RewardList'

interface Purchase {
  open(): unknown
  button: string // in the layer of popups
  command: string
  /** What the player has of the thing that changes. */
  left(player: Player): number
}

const purchases: Record<string, Purchase> = {
  'the chest': {
    open: () => openPopup('Guaji'),
    button: 'Guaji/Content/Buttons/Get',
    command: 'guaji_get_rewards',
    left: ({ info }) => info.gold,
  },
  'the chest, doubled': {
    open: () => openPopup('Guaji'),
    button: 'Guaji/Content/Buttons/DoubleGet',
    command: 'guaji_get_rewards',
    left: ({ info }) => info.gold,
  },
  'fast idling for diamonds': {
    open: () => openPopup('FastGuaji'),
    button: 'FastGuaji/Content/Buttons/Diamond/Button',
    command: 'guaji_get_fast_rewards',
    left: ({ info }) => info.diamond,
  },
  'fast idling for a video': {
    open: () => openPopup('FastGuaji'),
    button: 'FastGuaji/Content/Buttons/Ad/Button',
    command: 'guaji_get_fast_rewards',
    left: ({ info }) => info.gold,
  },
  'a sweep': {
    open: () => openPopup('SelectChapter'),
    button: 'SelectChapter/Content/Buttons/Sweep/Btn',
    command: 'fight_stage_sweep',
    left: ({ info }) => info.tili,
  },
  'a monster’s diamonds': {
    open: () => openPopup('TujianMonsterInfo', { monsterId: '01', canGetDiamond: true }),
    button: 'TujianMonsterInfo/Content/Button',
    command: 'tujian_get_rewards',
    left: ({ info }) => info.diamond,
  },
  'stamina for diamonds': {
    open: () => gb.UIHelper.popupLack(LackType.TiliPlus),
    button: 'TiliDialog/Content/Diamond',
    command: 'lack_buy_tili',
    left: ({ info }) => info.tili,
  },
  'stamina for a video': {
    open: () => gb.UIHelper.popupLack(LackType.TiliPlus),
    button: 'TiliDialog/Content/Ad',
    command: 'lack_ad_tili',
    left: ({ info }) => info.tili,
  },
  'arena tickets': {
    open: () => gb.UIHelper.popupLack(LackType.TicketPlus),
    button: 'TicketDialog/Content/Diamond',
    command: 'lack_get_arena_ticket',
    left: ({ info }) => info.diamond,
  },
}

const answers = {
  'a late answer': { meddle: () => kv.util.delay(3), wait: 6, paid: 1, again: false },
  'a refusal': { meddle: () => ({ code: 1, msg: '等一下' }), wait: 2, paid: 0, again: false },
  'no answer': { meddle: () => new Promise(() => {}), wait: 65, paid: 0, again: true },
}

describe.each(Object.entries(purchases))('%s', (_, { open, button, command, left }) => {
  test.each(Object.entries(answers))('with %s', async (_, { meddle, wait, paid, again }) => {
    const game = await playHome({ settings: { tester: true } })
    await game.alter(({ info }) => {
      Object.assign(info, { tili: 30, gold: 0 })
      info.gj.bt -= 3600
      info.tujian.list.find(({ id }) => id === '01')!.state = 1
    })
    const player = async () => (await game.service.players.find(gb.memory.playerId))!
    const before = left(await player())
    const asked = vi.fn()
    game.service.meddle = name => {
      if (name !== command) return undefined
      asked()
      return meddle() as any
    }
    void open()
    await game.run(1)
    const node = () => kv.ui.popup.find(button)!
    game.tap(node())
    await game.touch(node(), wait)
    const once = left(await player())
    expect([asked.mock.calls.length > 1, once !== before]).toEqual([again, !!paid])

    // and the next time it works again
    game.service.meddle = undefined
    if (kv.ui.popup.find(RESULT)) await game.touch(kv.ui.popup.find(RESULT)!)
    if (paid) return
    await game.touch(node(), 4)
    expect(left(await player())).not.toBe(once)
  })
})

test.each<[string, (game: Awaited<ReturnType<typeof playHome>>) => unknown, string, (player: Player) => unknown]>([
  ['at home', () => gb.UIHelper.popupLack(LackType.TiliPlus), 'TiliDialog/Content/Ad', ({ info }) => info.tili],
  [
    'in the maze',
    async game => {
      await game.home.enterMaze()
      await game.run(1)
      void openPopup('MazeAddJingli')
    },
    'MazeAddJingli/Content/Buttons/Ad',
    ({ srv }) => srv.maze!.runs[0]!.energy,
  ],
])(
  'a pass in place of a video brings %s what it was spent for, however long the line is away meanwhile',
  async (_, open, button, has) => {
    const game = await playHome({ settings: { tester: true } })
    const { service } = game
    const player = async () => (await service.players.find(gb.memory.playerId))!
    await game.alter(({ info }) => void Object.assign(info, { tili: 30, mgg: 2 }))
    await open(game)
    await game.run(1)
    const before = Number(has(await player()))
    loseAnswer(service, 'use_ignore_ad', () => {
      service.down = true
      service.cut()
    })
    await game.touch(kv.ui.popup.find(button)!, 100)
    service.down = false
    await game.run(3)
    const after = await player()
    expect([after.info.mgg, Number(has(after)) > before + 10]).toEqual([1, true])
  },
)

test('a pass in place of a video is kept when the line is away, and the player can go on after ten seconds', async () => {
  const game = await playHome()
  await game.alter(({ info }) => void (info.mgg = 1))
  const { service } = game
  service.down = true
  service.cut()
  await game.run(1)
  const seen = vi.fn()
  void gb.SDKHelper.playVideoAd(AdReason.TILI_DIALOG).then(seen)
  await game.run(11)
  expect(seen.mock.calls).toEqual([[false]])
  service.down = false
  await game.run(3)
  expect(gb.memory.mgg).toBe(1)
})
