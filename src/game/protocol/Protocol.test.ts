import { beforeEach, describe, expect, type MockInstance, test, vi } from 'vitest'
import { fillKv } from '#framework/Kavrel'
import { kv } from '#framework/kv'
import { fillGb } from '#game/Globals'
import { gb } from '#game/gb'
import type { ServerReply } from '#shared/commands'
import * as p from './Protocol'

const toast = vi.fn()
let call: MockInstance<typeof kv.network.wsCall>
beforeEach(() => {
  fillKv()
  fillGb({ warpathLogic: {} } as never)
  toast.mockReset()
  Object.assign(gb, { UIHelper: { showToast: toast }, StartGame: { instance: { session: null } } })
  call = vi.spyOn(kv.network, 'wsCall').mockResolvedValue(null)
})
const answer = (reply: Partial<ServerReply> | null) => void call.mockResolvedValue(reply)

test.each([
  // what a screen calls                          what is sent
  [() => p.upgradeHero('02', true), 'hero_upgrade', { id: '02', is_max: true }],
  [() => p.openSpin(), 'fight_open_spin', { is_ad: false }],
  [() => p.openSpin(1 as never), 'fight_open_spin', { is_ad: true }],
  [() => p.arenaGetRecords(), 'arena_get_records', { clear_red: true }],
  [() => p.arenaGetRecords(false), 'arena_get_records', { clear_red: false }],
  [() => p.arenaLookOther('7'), 'arena_look_other', { opponent_id: '7', with_rank: false }],
  [() => p.cdkExchange('ABC'), 'cdk_exchange', { code: 'ABC', hero_id: '', pet_id: '' }],
  [() => p.payCreateOrder('kv_test', '201'), 'pay_create_order', { goods_id: '201', pay_way: 'kv_test' }],
  [() => p.setNewbieData(2, 0), 'set_newbie_data', { step: 2, sub_step: 0, data: null }],
  [() => p.setMowangSpeedUp(true), 'set_speed_up', { type: 1, speed_up: true }],
  [() => p.setWarpathSpeedUp(true), 'set_speed_up', { type: 2, speed_up: true }],
  [() => p.setArenaSpeedUp(false), 'set_speed_up', { type: 3, speed_up: false }],
])('%s sends %s', (send, command, data) => {
  void send()
  expect(JSON.parse(JSON.stringify(call.mock.calls[0]!.slice(0, 2)))).toEqual([command, data])
})

describe('what a screen gets', () => {
  const data = { list: [] }
  test.each([
    ['the answer, whatever its code', { code: 7, msg: '', data }, data],
    ['nothing for a refusal, which the player reads', { code: 0, msg: '金币不足', data }, null],
    ['nothing for an empty answer', { code: 0 }, null],
    ['nothing without a reply', null, null],
  ] as [string, Partial<ServerReply> | null, unknown][])('%s', async (_, reply, result) => {
    answer(reply)
    expect(await p.upLevelQuery()).toEqual(result)
    expect(toast.mock.calls).toEqual(reply?.msg ? [['金币不足', 1.2]] : [])
  })

  test('the whole reply where the code matters', async () => {
    const refused = { code: 102, msg: '体力不足' }
    answer(refused)
    expect(await p.mazeClickCell(1, 0)).toBe(refused)
    expect(toast).not.toHaveBeenCalled()
    expect(await p.stageBegin(1)).toBeNull()
    expect(toast).toHaveBeenCalledTimes(1)
    const twice = { code: 100, msg: '', data: {} }
    answer(twice)
    expect(await p.stageBegin(1)).toBe(twice)
  })
})

describe('what a command does to the player', () => {
  test('a saved fight is not offered again, even if its end was lost', async () => {
    gb.memory.backInfo = { chapter: 1, level: 2 }
    await p.stageEnd({} as never, true)
    expect(gb.memory.backInfo).toBeNull()
  })

  test('some take the changed records over themselves, but no refusal', async () => {
    const tujian = { entry: true, list: [], gj_ids: ['01'] }
    answer({ code: 0, msg: '', data: { info: { gold: 5 }, tujian, monsters: [{ id: '1' }], fight_id: 'f' } })
    await p.incAdCnt('ad_relic')
    await p.brightTujian('01')
    await p.warpathBeginFight()
    const state = () => [gb.memory.gold, gb.memory.tujianData, gb.warpathLogic]
    const after = [5, tujian, { monsters: [{ id: '1' }], fightId: 'f' }]
    expect(state()).toEqual(after)
    answer({ code: 1, msg: '不行', data: { info: { gold: 0 }, tujian: {}, monsters: [] } })
    await p.setArenaSpeedUp(true)
    await p.brightTujian('01')
    await p.warpathBeginFight()
    expect(state()).toEqual(after)
  })
})
