// Everything that is given away: each gift is asked for once and paid once, however slow or unfriendly the service is.
import { afterEach, expect, test, vi } from 'vitest'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import type { Player } from '../../service/Player'
import { deeds } from '../../service/player/progressCounts'
import { tapTwice, tryOnBadLine } from '../../tests/whole/badLine'
import { playHome } from '../../tests/whole/home'
import './Achievement'
import './Checkin'
import './Cirilibao'
import './InviteReward'
import './NewbieAchieve'

afterEach(() => void vi.restoreAllMocks())

interface Gift {
  before?(player: Player): unknown
  open(): unknown
  button: string // below the popups
  command: string
  /** Changes with each gift. */
  has(player: Player): unknown
  /** What is seen after it, one after the other, and what stays. */
  shows: string[]
  stays: string[]
}

const calendar = { open: () => openPopup('Checkin', {}), stays: ['Checkin'], shows: ['RewardResult'] }
const newcomer = {
  before: ({ srv }: Player) =>
    Object.assign(srv.done, Object.fromEntries(Object.values(deeds).map(deed => [deed, 50]))),
  open: () => openPopup('NewbieAchieve'),
  command: 'xrcj_get_reward',
  has: ({ srv }: Player) => srv.newcomer,
  shows: ['RewardResult'],
  stays: ['NewbieAchieve'],
}
const states = ({ info }: Player) => `${info.checkin.states}`

const gifts: Record<string, Gift> = {
  'the day’s gift': { ...calendar, button: 'Checkin/Content/Get', command: 'checkin_get_reward', has: states },
  'the day’s gift twice': {
    ...calendar,
    button: 'Checkin/Content/GetDouble',
    command: 'checkin_get_reward',
    has: states,
  },
  'a box of an earlier day': {
    ...calendar,
    before: ({ info }) => Object.assign(info.checkin, { states: [3, 3, 2, 1, 0, 0, 0], day: 4 }),
    button: 'Checkin/Content/Days/2/Ad',
    command: 'checkin_ad_get_again',
    has: states,
    shows: ['OpenRewardBox'],
  },
  'the next day’s gift': {
    before({ info }) {
      Object.assign(info.misc.crlb, { et: info.create_time, got: false })
      info.hero.list = info.hero.list.filter(({ id }) => id !== '12') // the gift brings him
    },
    open: () => openPopup('Cirilibao', {}),
    button: 'Cirilibao/Content/Get',
    command: 'get_crlb_rewards',
    has: ({ info }) => info.misc.crlb.got,
    shows: ['OpenRewardBox', 'RewardResult'],
    stays: [],
  },
  'an achievement': {
    open: () => openPopup('Achievement'),
    button: 'Achievement/Content/List/view/content/0/Get',
    command: 'achieve_get_reward',
    has: ({ srv }) => srv.achieved.length,
    shows: ['RewardResult'],
    stays: ['Achievement'],
  },
  'a newcomer’s task': { ...newcomer, button: 'NewbieAchieve/Content/Buttons/Get' },
  'a newcomer’s task several times': { ...newcomer, button: 'NewbieAchieve/Content/Buttons/GetMulti' },
  'an invited friend': {
    before: ({ info, srv }) => (srv.inviter = info.player_id),
    open: () => openPopup('InviteReward'),
    button: 'InviteReward/Content/List/view/content/0/Get',
    command: 'friend_get_invite_reward',
    has: ({ srv }) => srv.once['invite 1'] ?? false,
    shows: ['RewardResult'],
    stays: ['InviteReward'],
  },
}

/** A number in the path counts children. */
const find = (path: string) =>
  path
    .split('/')
    .reduce((node, name) => (/^\d+$/.test(name) ? node.children[Number(name)]! : node.find(name)!), kv.ui.popup)

test.each(Object.entries(gifts))(
  '%s: refused, then done by a service that died before it could answer',
  async (_, gift) => {
    const game = await playHome({ settings: { tester: true } })
    await game.alter(gift.before ?? (() => {}))
    void gift.open()
    await game.run(1.5)
    await tryOnBadLine(game, { ...gift, act: () => tapTwice(game, find(gift.button)) })
    for (const view of gift.shows) {
      await game.until(() => game.popups().includes(view), 2)
      await game.play(() => !game.popups().includes(view), {}, 20)
    }
    await game.run(1)
    expect(game.popups()).toEqual(gift.stays)
  },
)

test('a gift whose answer comes after its popup has closed is the player’s all the same', async () => {
  const game = await playHome({ settings: { tester: true } })
  void calendar.open()
  await game.run(1)
  game.service.meddle = command => (command === 'checkin_get_reward' ? (kv.util.delay(2) as any) : undefined)
  await game.touch(find('Checkin/Content/Get'), 0.5)
  game.tap({ x: 375, y: 20 })
  await game.run(3)
  expect([gb.memory.getCheckinState(1), game.popups()]).toEqual([2, ['RewardResult']])
})

test('a video doubles the achievement below whose rewards it is offered, though others were claimed since', async () => {
  const game = await playHome({ settings: { tester: true } })
  game.service.meddle = command => (command === 'achieve_get_reward' ? (kv.util.delay(1) as any) : undefined)
  void openPopup('Achievement')
  await game.run(1)
  const row = (nth: number) => find(`Achievement/Content/List/view/content/${nth}/Get`)
  game.tap(row(0))
  await game.touch(row(1), 4)
  const results = () => kv.ui.popup.children.filter(({ name }) => name === 'RewardResult')
  for (const left of [1, 0]) {
    await game.touch(results().at(-1)!.find('Content/Bottom/Buttons/GetMulti')!, 2)
    const { srv } = (await game.service.players.find(gb.memory.playerId))!
    expect(Object.keys(srv.doubles)).toHaveLength(left)
    await game.play(() => results().length === left, {}, 5)
  }
})

test('two quick taps on an achievement claim it, and lead nowhere while its rewards still load', async () => {
  const game = await playHome({ settings: { tester: true } })
  game.late('Home/Popup/RewardResult', 0.5)
  const ready = (await gb.Protocol.getAchieveData())!.list.flatMap(({ id, state }) => (state === 2 ? id : []))
  await game.alter(({ srv }) => (srv.achieved = ready.slice(1)))
  void openPopup('Achievement')
  await game.run(1)
  const place = find('Achievement/Content/List/view/content/0/Get').worldPos
  game.tap(place)
  await game.run(0.2)
  game.tap(place)
  await game.run(1)
  expect(game.popups()).toEqual(['Achievement', 'RewardResult'])
})

test.each(['Achievement', 'NewbieAchieve', 'InviteReward'] as const)(
  '%s closes when the service does not tell',
  async name => {
    const game = await playHome({ settings: { tester: true } })
    game.service.meddle = () => ({ code: 1, msg: '等一下' })
    void openPopup(name)
    await game.run(1)
    expect([game.popups(), game.seen().includes('等一下')]).toEqual([[], true])
  },
)

test.each([
  ['11', 'PageActivity'], // three bounties
  ['14', 'PageActivity'], // twenty levels of the warpath
])('achievement %s leads to the place where it is reached', async (achievement, page) => {
  const game = await playHome({ settings: { tester: true } })
  const row = (await gb.Protocol.getAchieveData())!.list.findIndex(({ id }) => id === achievement)
  void openPopup('Achievement')
  await game.run(1)
  const list = find('Achievement/Content/List').get(VirtualList)!
  list.scrollToItem(row, 0)
  await game.touch(list.getItemNode(row)!.find('GoTo')!, 2)
  expect([game.popups(), game.pages()]).toEqual([[], [page]])
})
