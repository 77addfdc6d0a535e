import { afterEach, describe, expect, test, vi } from 'vitest'
import { scene, screen } from '#engine'
import { Fight } from '#fight/runtime/Fight'
import { gridUI, gridX, gridZ } from '#fight/runtime/field/grid'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { touch } from '../../src/engine/input'
import { seen } from '../../src/engine/shown'
import { playScreen } from './screen'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

const FRAME = 1 / 60
const fight = () => Fight.inst
const hero = (id: string) => fight().getPlayerByID(id)!
const onTheWay = () => fight().phantasms.map(({ arguments: { id } }) => id)

/** In the first level, with so much water. No monster comes. */
async function playLevel(water = 100, setting?: Parameters<typeof playScreen>[0]) {
  const game = await playScreen(setting)
  await game.begin()
  await game.until(() => fight().logic.levelStarted, 10)
  fight().debugStopEnemy = true
  fight().config.water = water
  const fingers: Point[] = []
  const take = (id: string, to: Point, finger: number) => {
    const { x, y } = game.card(id).node.worldPos
    fingers[finger] = to
    touch('start', finger, x, y)
    touch('move', finger, x, y + 70)
    return () => touch('move', finger, to.x, to.y)
  }
  const lift = (finger: number) => touch('end', finger, fingers[finger]!.x, fingers[finger]!.y)
  return {
    ...game,
    /** A finger takes a card to that point of the screen, and stays there. */
    async hold(id: string, to: Point, finger = 1): Promise<void> {
      const go = take(id, to, finger)
      await game.run(FRAME)
      go()
      await game.run(FRAME)
    },
    async letGo(finger = 1): Promise<void> {
      lift(finger)
      await game.run(FRAME)
    },
    /** The same so quickly that no frame sees it. */
    async flick(id: string, to: Point): Promise<void> {
      take(id, to, 1)()
      lift(1)
      await game.run(FRAME)
    },
  }
}
interface Point {
  x: number
  y: number
}
const FIELD = { x: 300, y: 500 }
const seenAt = (z: number) => fight().camera.camera.toScreen({ x: 0, y: 0, z })

describe('a card dragged onto the field', () => {
  test.each([
    ['the design', 750, 1334],
    ['a small phone', 320, 568],
    ['a tall phone', 390, 844],
    ['a tablet', 820, 1180],
    ['a wide window', 1400, 800],
  ])('on %s stays within the lane, and up to four rows before its hero', async (_, w, h) => {
    const game = await playLevel(100, { before: game => game.resize(w, h) })
    await game.hold('02', { x: screen.w - 1, y: screen.h - 1 })
    const front = hero('02').visual!.z
    await game.letGo()
    const { x, z } = fight().phantasms[0]!
    expect([x / gridX, (front - z) / gridZ]).toEqual([expect.closeTo(12, 6), expect.closeTo(4, 6)])
    expect((seenAt(z).y - seenAt(front).y) / gridUI).toBeCloseTo(4, 6)
  })

  test('and its hero stand just above the cards after the window has changed, in the next level too', async () => {
    const game = await playLevel()
    const place = () => seenAt(hero('02').z).y
    const before = place()
    fight().pause()
    game.resize(390, 844)
    await game.run(0.1)
    expect(place()).toBeCloseTo(before)
    fight().resume()
    fight().debugStopEnemy = false
    await game.fight(() => fight().config.chapter.level === 1)
    expect(place()).toBeCloseTo(before)
  })

  test('costs water at once and brings a star', async () => {
    const game = await playLevel(20)
    const { cost } = hero('02').arguments
    await game.hold('02', { x: 300, y: 600 })
    await game.letGo()
    expect(fight().config.water).toBeCloseTo(20 - cost![0]!, 0)
    expect([onTheWay(), game.card('02').costValue]).toEqual([['02'], cost![1]])
    await game.run(3)
    expect([hero('02').attribute.level, onTheWay()]).toEqual([1, []])
    expect(game.card('02').stars.filter(({ node }) => node.active)).toHaveLength(1)
  })

  test.each([
    ['flicked there in no time', 'flick'],
    ['carried there', 'hold'],
  ] as const)('is set down where the finger left it, %s', async (_, how) => {
    const game = await playLevel()
    await game.hold('02', { x: 450, y: 400 })
    await game.letGo()
    await game[how]('03', FIELD)
    if (how === 'hold') await game.letGo()
    const { x, z } = fight().phantasms[1]!
    expect(fight().camera.camera.toScreen({ x, y: 0, z })).toMatchObject({
      x: expect.closeTo(FIELD.x, 4),
      y: expect.closeTo(FIELD.y, 4),
    })
  })

  test('is the only one, however many fingers there are', async () => {
    const game = await playLevel()
    await game.hold('02', FIELD, 1)
    await game.hold('03', { x: 450, y: 400 }, 2)
    for (const id of ['04', '02']) game.tap(game.card(id).node)
    await game.letGo(2)
    expect(onTheWay()).toEqual([])
    await game.letGo(1)
    expect(onTheWay()).toEqual(['02'])
    await game.hold('03', FIELD, 2)
    await game.letGo(2)
    expect(onTheWay()).toEqual(['02', '03'])
  })

  test('comes back when the water runs short, or the finger returns', async () => {
    const game = await playLevel()
    const dragging = scene.find('Canvas/View/FightView/Drag/Dragging')!
    const price = game.card('02').costValue
    await game.hold('02', FIELD)
    expect(dragging.active).toBe(true)
    fight().config.water = price - 1
    await game.letGo()
    expect([onTheWay(), dragging.active, fight().config.water > 0]).toEqual([[], false, true])

    await game.hold('02', FIELD)
    await game.letGo()
    expect([onTheWay(), game.view.draggingHero]).toEqual([[], ''])

    fight().config.water = 100
    const { x, y } = game.card('02').node.worldPos
    await game.hold('02', { x: x + 30, y })
    await game.letGo()
    expect(onTheWay()).toEqual([])
  })

  test('has no more to give with all stars', async () => {
    const game = await playLevel(1000)
    for (let star = 1; star <= 6; star++) {
      await game.hold('02', FIELD)
      await game.letGo()
    }
    expect(onTheWay()).toHaveLength(5)
    const { costValue, node } = game.card('02')
    expect([costValue, node.find('Cost/Max')!.active, node.find('Cost/Normal')!.active]).toEqual([0, true, false])
  })

  test('of the lord’s skill falls where the finger points, beyond all heroes too', async () => {
    const game = await playLevel(50)
    const { id } = gb.memory.getCurJunshiSkill()!
    const cast = vi.spyOn(fight().logic, 'spawnLordSkill')
    const price = game.card(id).costValue
    await game.hold(id, { x: 200, y: 1200 })
    expect(game.view.skillIndicator?.active).toBe(true)
    await game.letGo()
    const [, place] = cast.mock.calls[0]!
    expect(fight().camera.camera.toScreen(place)).toMatchObject({ x: expect.closeTo(200), y: expect.closeTo(1200) })
    expect([fight().config.water, game.view.skillIndicator]).toEqual([expect.closeTo(50 - price, 0), null])
  })
})

test('a full hero’s card glows, and a tap fires his ultimate', async () => {
  const game = await playLevel()
  const { attribute } = hero('02')
  const glow = game.card('02').node.find('SkillOn')!
  attribute.healEnergy(attribute.maxEnergy - 1)
  expect(glow.active).toBe(false)
  attribute.healEnergy(10)
  expect(glow.active).toBe(true)
  game.tap(game.card('02').node)
  await game.run(0.5)
  expect([glow.active, attribute.fullEnergy()]).toEqual([false, false])
})

test('a smaller formation has fewer cards in the next fight', async () => {
  const game = await playLevel()
  const cards = () => game.view.grids.filter(({ node }) => node.active).map(({ data }) => data.id)
  expect(cards()).toEqual(['02', '03', '04', '1'])
  await Promise.all([fight().end(false, true, false), game.run(0.1)])
  gb.memory.refresh({ hero: { ...gb.memory.heroData, groups: [['03', '', '', '']], cur_group: 0 } })
  await game.begin()
  expect(cards()).toEqual(['03', '1'])
})

test('between two levels the bars leave, a cover hides the change, and the cards keep their stars', async () => {
  const game = await playScreen()
  await game.begin()
  await game.fight(() => hero('02')?.attribute.level)
  const places = () => [game.view.topContainer!.y, game.view.actionContainer!.y, game.view.water!.x]
  expect([places(), seen().includes('关卡1')]).toEqual([[0, 0, 0], true])
  const cover = () => scene.find('Canvas/Loading/FightLoadingView')!
  await game.fight(() => cover().active)
  expect(places()).toEqual([250, -200, -200])
  await game.run(0.1)
  expect(seen()).toEqual(expect.arrayContaining([expect.stringMatching(/^\d+%$/)]))
  await game.fight(() => fight().logic.levelStarted)
  await game.run(0.3)
  expect([places(), cover().active, seen().includes('关卡2')]).toEqual([[0, 0, 0], false, true])
  const { level } = hero('02').attribute
  expect([level > 0, game.card('02').stars.filter(({ node }) => node.active).length]).toEqual([true, level])
})

test('gains run up on the counters, what is spent is gone at once', async () => {
  const game = await playLevel(10)
  await game.run(1)
  const shown = () => Number(game.view.waterLabel!.text)
  const from = Math.floor(fight().config.water)
  expect(shown()).toBe(from)
  fight().config.water += 50
  await game.run(0.5)
  expect(shown()).toBeGreaterThan(from + 20)
  expect(shown()).toBeLessThan(from + 30)
  fight().config.water = 3
  await game.run(FRAME)
  expect(shown()).toBe(3)
})

const PAUSE = 'Canvas/Popup/PauseView/Content'

describe('pause', () => {
  test('holds the fight until the player goes on', async () => {
    const game = await playLevel()
    game.tap('Canvas/View/FightView/UI/Info/Container/Pause')
    await game.run(0.3)
    const { elapseTime } = fight()
    await game.run(2)
    expect([fight().elapseTime, seen()]).toEqual([elapseTime, expect.arrayContaining(['暂停', '继续'])])
    game.tap(`${PAUSE}/Continue`)
    await game.run(0.5)
    expect(fight().elapseTime).toBeGreaterThan(elapseTime)
    expect(seen()).not.toContain('暂停')
  })

  test('is not over because another finger taps or drops a card', async () => {
    const game = await playLevel()
    hero('02').attribute.healEnergy(1000)
    await game.hold('1', FIELD)
    game.tap('Canvas/View/FightView/UI/Info/Container/Pause')
    game.tap(game.card('02').node)
    await game.run(0.3)
    await game.letGo()
    const { elapseTime } = fight()
    await game.run(2)
    expect([fight().elapseTime, fight().config.water]).toEqual([elapseTime, expect.closeTo(100, 0)])
  })

  test('tells more of a relic when its medal is tapped', async () => {
    const game = await playLevel()
    const ids = ['01', '107']
    fight().config.relics = ids.map(id => ({ id, owner: '' }))
    game.tap('Canvas/View/FightView/UI/Info/Container/Pause')
    await game.run(0.6)
    const medals = scene.find(`${PAUSE}/Relics/view/content`)!.children.filter(({ active }) => active)
    game.tap(medals[1]!)
    await game.run(0.5)
    const names = () => ids.map(id => seen().includes(gb.Database.relic.getName(id)))
    expect(names()).toEqual([false, true])
    game.tap('Canvas/Popup/RelicDetailView/Mask')
    await game.run(0.1)
    expect([names(), seen().includes('暂停'), fight().pausing]).toEqual([[false, false], true, true])
  })

  test('turns all sound off and on again with one switch', async () => {
    const game = await playLevel()
    kv.audio.setMusicOn(false)
    game.tap('Canvas/View/FightView/UI/Info/Container/Pause')
    await game.run(0.3)
    const isOn = () => [kv.audio.isEffectOn(), kv.audio.isMusicOn()]
    game.tap(`${PAUSE}/SoundOn`)
    await game.run(0.1)
    expect(isOn()).toEqual([false, false])
    game.tap(`${PAUSE}/SoundOff`)
    await game.run(0.1)
    expect(isOn()).toEqual([true, true])
  })

  test('lets him give up, once he is sure', async () => {
    const game = await playLevel()
    const answer = async (button: string) => {
      game.tap(`${PAUSE}/Home`)
      await game.run(0.5)
      const { children } = scene.find('Canvas/Popup/Dialog/Content/Buttons')!
      game.tap(children[button === 'no' ? 0 : 1]!)
      await game.run(0.5)
    }
    game.tap('Canvas/View/FightView/UI/Info/Container/Pause')
    await game.run(0.3)
    await answer('no')
    expect([fight().fighting, fight().pausing, seen().includes('暂停')]).toEqual([true, true, true])
    await answer('yes')
    expect([fight().fighting, fight().players, seen().includes('暂停')]).toEqual([false, [], false])
  })

  test('that can’t be shown holds nobody up', async () => {
    const game = await playLevel()
    vi.spyOn(kv.ui, 'show').mockRejectedValue(new Error('no such view'))
    game.tap('Canvas/View/FightView/UI/Info/Container/Pause')
    await game.run(0.3)
    expect(fight().pausing).toBe(false)
    expect(game.errors()).toHaveLength(1)
  })
})

describe('speed', () => {
  const button = (name: string) => `Canvas/View/FightView/UI/WaterArea/Right/Buttons/${name}`
  const OFFER = 'Canvas/Popup/SpeedUpView'

  test('is not offered over the pause menu, however quick the fingers are', async () => {
    const game = await playLevel(100, { settings: { tester: false } })
    gb.memory.refresh({ tz_cnt: 5 })
    game.view.onSpeedChanged()
    game.tap('Canvas/View/FightView/UI/Info/Container/Pause')
    game.tap(button('SpeedUp'))
    await game.run(0.5)
    expect([PAUSE, OFFER].map(view => !!scene.find(view))).toEqual([true, false])
  })

  test('is for sale: nothing changes without the video, and it lasts as long as the fight', async () => {
    const game = await playLevel(100, { settings: { tester: false } })
    gb.memory.refresh({ tz_cnt: 5 })
    game.view.onSpeedChanged()
    const video = vi.spyOn(gb.SDKHelper, 'playVideoAd').mockResolvedValue(false)
    game.tap(button('SpeedUp'))
    await game.run(0.1)
    game.tap({ x: 20, y: 20 }) // the second of two quick taps
    await game.run(0.5)
    game.tap(`${OFFER}/Content/SpeedUp`)
    await game.run(0.5)
    expect([fight().speed, fight().pausing]).toEqual([1, true])
    game.tap({ x: 20, y: 20 })
    await game.run(0.5)
    expect([fight().speed, fight().pausing]).toEqual([1, false])

    video.mockResolvedValue(true)
    game.tap(button('SpeedUp'))
    await game.run(0.5)
    game.tap(`${OFFER}/Content/SpeedUp`)
    await game.run(0.5)
    const fast = gb.Database.fight_config.getSpeedUp()
    expect([fight().speed, fight().pausing]).toEqual([fast, false])
    game.tap(button('SpeedUped'))
    await game.run(0.1)
    expect(fight().speed).toBe(1)
    game.tap(button('SpeedUp'))
    await game.run(0.1)
    expect([fight().speed, video.mock.calls.length]).toEqual([fast, 2])
  })
})
