import { afterEach, describe, expect, test, vi } from 'vitest'
import type { BoxView } from '#fight/ui/treasure/BoxView'
import { kv } from '#framework/kv'
import type { Treasure } from '#shared/commands/offers'
import type { RewardEntry } from '#shared/reward'
import { playOffers } from './offers'

afterEach(() => void vi.restoreAllMocks())

const VIEW = 'BoxSelectionView'
const gold: RewardEntry = { type: 'gold', id: '', cnt: 5 }
const treasure = (open: number[] = [], keys = 3): Treasure => ({
  final: gold,
  remain: 1,
  keys,
  open: Array.from({ length: 9 }, (_, i) => (open.includes(i) ? { rewards: [gold] } : null)),
})

/** Two keys are there, and the third has just been found. */
async function findThird(info: unknown) {
  const stage = await playOffers({ treasure: { remain: 1, keys: 2, closed: false } })
  const { game, rules, fight } = stage
  stage.answers['fight_get_treasure_info'] = info
  const box = (await game.open('Fight/UI/Views/FightView', kv.ui.view)).find('Box')!.need<BoxView>('BoxView')
  await box.show(fight.config.treasure)
  expect(box.node.active).toBe(true)
  rules.waitingForTreasureOpen = true
  fight.config.treasure.keys++
  void box.gotKey({ x: 0, y: 0, z: -18 })
  return stage
}
type Stage = Awaited<ReturnType<typeof findThird>>

describe('the third key', () => {
  test('opens the treasure, and the fight stands still until it closes', async () => {
    const stage = await findThird(treasure())
    await stage.game.run(5.5)
    expect([stage.fight.pausing, stage.rules.heard]).toEqual([true, []])
    expect(stage.game.seen()).toEqual(expect.arrayContaining(['钥匙宝藏', '剩余钥匙']))
    kv.ui.kill(kv.ui.view, VIEW)
    expect([stage.fight.pausing, stage.rules.heard]).toEqual([false, ['close']])
  })

  test('opens it only after the pause menu', async () => {
    const stage = await findThird(treasure())
    stage.fight.pause()
    await stage.game.run(8)
    expect(kv.ui.view.find(VIEW)).toBeNull()
    stage.fight.resume()
    await stage.game.run(0.5)
    expect([stage.fight.pausing, !!kv.ui.view.find(VIEW)]).toEqual([true, true])
  })

  test('opens it as it was left, when the page was closed in the middle', async () => {
    const stage = await findThird(treasure([0, 4, 8], 0))
    await stage.game.run(6)
    expect([shown(stage), stage.fight.config.treasure.keys]).toEqual([['Video', 'Refuse'], 0])
  })

  test('falls back when the treasure does not come, and the fight goes on', async () => {
    const stage = await findThird(null)
    await stage.game.run(8.5)
    expect([stage.fight.pausing, stage.rules.heard]).toEqual([false, ['close']])
    expect(stage.asked).toEqual(['fight_get_treasure_info', 'fight_get_treasure_info'])
  })

  test('opens nothing after the fight', async () => {
    const stage = await findThird(treasure())
    void stage.fight.end(false, true, false)
    await stage.game.run(8)
    expect([stage.asked, stage.rules.heard, kv.ui.view.find(VIEW)]).toEqual([[], [], null])
  })
})

async function openTreasure(data = treasure()): Promise<Stage> {
  const stage = await findThird(data)
  await stage.game.run(6)
  return stage
}
const chest = (stage: Stage, index: number) =>
  stage.node(`${VIEW}/Center/Layout`).children[index]!.find('Container/Close')!
const button = (stage: Stage, name: string) => stage.node(`${VIEW}/Bottom/${name}`)
const shown = (stage: Stage) => ['Keys', 'Video', 'Refuse', 'Close'].filter(name => button(stage, name).active)

test('a chest costs one key, however often it is tapped; without keys a video brings more, or the player leaves', async () => {
  const stage = await openTreasure()
  const opened: number[] = []
  stage.answers['fight_open_treasure'] = async () => {
    await kv.util.delay(0.3)
    return { treasure: treasure(opened, 3 - opened.length) }
  }
  for (const index of [0, 4, 8]) {
    opened.push(index)
    await stage.tap(chest(stage, index), 5)
    await stage.game.run(0.5)
  }
  expect(stage.asked.filter(command => command === 'fight_open_treasure')).toHaveLength(3)
  expect(stage.rules.heard).toEqual(['key', 'key', 'key'])
  expect(shown(stage)).toEqual(['Video', 'Refuse'])
  await stage.tap(chest(stage, 1))
  expect(stage.asked.at(-1)).toBe('fight_open_treasure') // nothing new was asked

  stage.answers['fight_ad_add_box_key'] = {}
  await stage.tap(button(stage, 'Video'), 3)
  await stage.game.run(1)
  expect(stage.asked.filter(command => command === 'fight_ad_add_box_key')).toHaveLength(1)
  expect(shown(stage)).toEqual(['Keys'])
})

test('after a lost answer the chests are as the service has them', async () => {
  const stage = await openTreasure()
  stage.answers['fight_get_treasure_info'] = treasure([2, 5], 1)
  await stage.tap(chest(stage, 2))
  await stage.game.run(0.5)
  const isOpen = [0, 2, 5].map(index => !chest(stage, index).active)
  expect([isOpen, stage.rules.heard]).toEqual([[false, true, true], []])
  expect(stage.node(`${VIEW}/Bottom/Keys/Keys`).children).toHaveLength(1)
  expect(stage.fight.config.treasure.keys).toBe(1)
})

test('without a line he can leave it, and it comes again in the next level', async () => {
  const stage = await openTreasure()
  stage.answers['fight_get_treasure_info'] = null
  await stage.tap(chest(stage, 2))
  await stage.game.run(0.5)
  expect(shown(stage)).toEqual(['Keys', 'Refuse'])
  await stage.tap(button(stage, 'Refuse'))
  expect([stage.rules.heard, stage.rules.keyToCome, stage.fight.pausing]).toEqual([['close'], true, false])
})

test('who waits long for a chest may leave it, and it comes again in the next level', async () => {
  const stage = await openTreasure()
  stage.answers['fight_open_treasure'] = () => kv.util.delay(40)
  await stage.tap(chest(stage, 2))
  await stage.game.run(9)
  expect(shown(stage)).toEqual(['Keys'])
  await stage.game.run(2)
  await stage.tap(button(stage, 'Refuse'))
  expect([stage.rules.heard, stage.rules.keyToCome, stage.fight.pausing]).toEqual([['close'], true, false])
})

test.each([
  ['leaves without keys', treasure([], 0), 'Refuse'],
  ['has opened them all', treasure([0, 1, 2, 3, 4, 5, 6, 7, 8], 0), 'Close'],
])('the fight goes on, once, when the player %s', async (_, data, name) => {
  const stage = await playOffers()
  const { selectionOf } = await import('#fight/ui/treasure/BoxSelectionData')
  stage.fight.pause()
  await stage.open(VIEW, selectionOf(data))
  await stage.tap(button(stage, name), 4)
  expect([stage.rules.heard, stage.fight.pausing]).toEqual([['close'], false])
})
