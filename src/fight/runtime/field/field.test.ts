/*
 * Checks the presentation of a fight: where heroes are placed, when effects may appear, and how
 * coins land and are collected. A new stage is played before each test, and the tests then replace
 * single parts of it, such as the pool or the lord's position. Distances are divided by gridX or
 * gridZ, so the expectations read in grid units. Time passes for the coins only through
 * `game.run`.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { Node, type Prefab } from '#engine'
import { jsx } from '#engine/jsx-runtime'
import { kv } from '#framework/kv'
import { playFight } from '../../../../tests/whole/fight'
import { offer } from '../../../../tests/whole/framework'
import { PosType } from '../enums'
import './Coin'
import type { Coin } from './Coin'
import { gridX, gridZ } from './grid'

const { Front, Back, Lord } = PosType

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight()
})

describe('places', () => {
  // Rows are counted from the lower anchor. The lord stands 4 rows from it and the others add
  // their gap to him: 10 in front makes 14, 5 behind makes 9, and 7 for a single row makes 11. The
  // x comes from the slots of a row of that size.
  test.each([
    ['the lord', [Lord, 0, 1, false], 0, 4],
    ['four in front', [Front, 0, 4, false], -9, 14],
    ['the last of three behind', [Back, 2, 3, false], 6, 9],
    ['one alone, in one row', [Front, 0, 1, true], 0, 11],
  ] as const)('%s', (_, [row, index, size, oneLine], x, rows) => {
    const field = stage.fight.presentation
    const place = field.getEnterPos(row, index, size, oneLine)
    expect([place.x / gridX, (field.getAnchorPos() - place.z) / gridZ]).toEqual([
      expect.closeTo(x),
      expect.closeTo(rows),
    ])
  })

  test('the heroes walk in from behind the rearmost row, and never from nearer', () => {
    const field = stage.fight.presentation
    const rows = () => field.introZ / gridZ
    field.getEnterPos(Lord, 0, 1)
    // The lord's place is returned before introZ is touched.
    expect(rows()).toBe(0)
    field.getEnterPos(Front, 0, 1, true)
    // 11 rows from the anchor to the single row, and 12 more below the edge.
    expect(rows()).toBeCloseTo(23)
    field.getEnterPos(Front, 0, 1)
    field.getEnterPos(Front, 0, 1, true)
    // The front row gives 14 + 12 = 26. The single row asked for afterwards would give 23, but the
    // larger value is kept.
    expect(rows()).toBeCloseTo(26)
  })

  test('24 points of the screen are a grid unit', () => {
    const { presentation: field } = stage.fight
    const across = field.getRightAnchorPos() - field.getLeftAnchorPos()
    const along = field.getAnchorPos() - field.getAnchorPosTop()
    // Across, 750 - 174 = 576 points make 24 units; along, 1106 points make about 46.1.
    expect([across / gridX, along / gridZ]).toEqual([
      expect.closeTo((750 - 2 * 87) / 24),
      expect.closeTo((1334 - 228) / 24),
    ])
  })

  test('heroes beyond the meeting place need not walk', () => {
    const { fight } = stage
    expect(fight.presentation.getEventZ()).toBeLessThan(0)
    // The distance is clamped at zero, and is zero as well when there is no hero. The time is that
    // distance divided by the speed, so it follows.
    expect([fight.presentation.eventDistance, fight.eventTime]).toEqual([0, 0])
  })
})

describe('effects', () => {
  // The pool never answers here; the tests count the requests alone, since a refused effect must
  // not even ask for a node.
  const taken = () => vi.spyOn(kv.pool, 'get').mockImplementation(() => {})
  const levelStarted = (started: boolean) => Object.assign(stage.fight.logic, { levelStarted: started })

  test.each([
    [true, false, 1],
    [false, false, 0],
    [false, true, 1],
  ])('level begun %s, also between levels %s: %d', (started, playOnEnd, shown) => {
    const get = taken()
    levelStarted(started)
    stage.fight.presentation.showCommonEffect('A', 'B', { playOnEnd })
    expect(get).toHaveBeenCalledTimes(shown)
  })

  test('one that arrives after its fight goes back', () => {
    let arrive = (_: Node | null) => {}
    vi.spyOn(kv.pool, 'get').mockImplementation((_, done) => void (arrive = done))
    const put = vi.spyOn(kv.pool, 'put')
    stage.fight.presentation.showCommonEffect('A', 'B')
    // `end` stops the fight before it first waits, so the scope is already over when the node
    // arrives below, although nobody awaits the call.
    void stage.fight.end(false, true, false)
    const node = new Node('Late')
    arrive(node)
    expect([put.mock.calls, node.parent]).toEqual([[[node]], null])
  })
})

describe('coins', () => {
  const part = (name: string, children: unknown[] = []) => jsx('node', { name, children }) as Prefab
  const coin = part('Coin', [part('Shadow'), part('Trail')])
  let collected = 0
  // Runs after the outer beforeEach, so the stage to change is there already.
  beforeEach(async () => {
    offer({ 'Fight/Props/Coin': coin })
    collected = 0
    stage.fight.view!.onCoinChanged = () => void collected++
    stage.fight.presentation.showCommonEffectV2 = () => {}
    stage.fight.logic.levelStarted = true
    // Coins at z 0 are smaller than 20, so checkCoinBehindLord leaves them lying and only the
    // tests collect them.
    stage.fight.getLordPos = () => ({ x: 0, y: 0, z: 20 }) // all coins lie ahead of him
  })
  const drop = async (count = 1, value = 5) => {
    const coins: Coin[] = []
    for (let i = 0; i < count; i++)
      stage.fight.presentation.showCoin({ pos: { x: 0, y: 0, z: 0 }, value }, undefined, undefined, c => coins.push(c))
    // Nodes come through the pool's callback, so a frame passes before the list is read.
    await stage.game.run(1 / 60)
    return coins
  }

  test('jump, lie, and fly to the lord when the field is cleared; items don’t pulse the counter', async () => {
    const { game, fight } = stage
    const [money] = await drop()
    await game.run(3)
    const [item] = await drop(1, 0)
    await game.run(3)
    const { staticCoins, movingCoins } = fight.presentation
    expect([staticCoins, movingCoins, money!.node.y]).toEqual([[money, item], [], 0])
    fight.presentation.collectAllCoins()
    await game.run(2)
    // Both nodes are back in the pool, but only the coin worth 5 was counted, not the item worth
    // 0.
    expect([collected, kv.pool.size('Fight/Props/Coin')]).toEqual([1, 2])
  })

  test('reach him at double speed on a slow machine, too', async () => {
    const { game, fight } = stage
    const [coin] = await drop()
    fight.speed = 2
    fight.presentation.collectAllCoins()
    // 5.25 before the lord, with steps of 3.5: the first leaves 1.75, the second would pass him by
    // 1.75. Passing must count as arriving.
    coin!.node.setPos(0, 1, 20 - 1.5 * 3.5) // one and a half frames away
    await game.run(3, 0.05)
    expect(collected).toBe(1)
  })

  test('fly when too many lie, unless the rules stand still', async () => {
    const { game, fight } = stage
    const pause = vi.spyOn(fight.logic, 'isLogicPause').mockReturnValue(true)
    await drop(9)
    await game.run(3)
    expect(fight.presentation.staticCoins).toHaveLength(9)
    pause.mockReturnValue(false)
    // The number is checked only when a coin lands, so lifting the pause collects nothing by
    // itself. The tenth landing does it, and takes the nine others along.
    await drop()
    await game.run(3)
    expect(fight.presentation.staticCoins).toHaveLength(0)
  })
})
