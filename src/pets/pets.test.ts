import { afterEach, describe, expect, test, vi } from 'vitest'
import { type Node, ScrollView, Sprite } from '#engine'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { PetCard } from '#game/parts/PetCard'
import type { PetEntry } from '#shared/player'
import growth from '../../data/rows/petGrowth'
import type { Player } from '../../service/Player'
import { playHome } from '../../tests/whole/home'
import { pet } from '../../tests/whole/pets'

afterEach(() => void vi.restoreAllMocks())

const FIRE = 1 // category of the first four
const [DRAGON, DOG, DEMON] = ['1', '2', '3']

interface Owned {
  pets: PetEntry[]
  food?: number
  gold?: number
  vip?: number
}

/** On the pet tab, with these pets. */
async function openPets({ pets, food = 0, gold = 0, vip = 0 }: Owned) {
  const game = await playHome({ settings: { tester: true } })
  const own = ({ info }: Player) => {
    Object.assign(info.pet, { pets, materials: [], food: { [FIRE]: food } })
    Object.assign(info, { gold })
    info.misc.vip.level = vip
  }
  await game.alter(own)
  for (const popup of [...kv.ui.popup.children]) popup.destroy() // what greets a player each day
  await game.touch(game.tab(TabIndex.PET))
  const part = (path: string): Node => game.at(`Middle/PagePet/Content/${path}`)
  const card = (uid: string) => {
    const cards = part('List/ScrollView/view/content').children.map(node => node.get(PetCard)!)
    return cards.find(({ args }) => args.uid === uid)!
  }
  const place = (index: number): Node => part('Top/Models').children[index]!
  const popup = (path: string): Node => {
    const node = kv.ui.popup.find(path)
    if (!node) throw new Error(`no ${path}`)
    return node
  }
  const open = async (uid: string) => {
    const { pos } = owned(uid)
    await game.touch(pos < 0 ? card(uid).body : place(pos))
  }
  return {
    ...game,
    part,
    card,
    place,
    popup,
    open,
    /** Places that are offered. */
    offered: () => [0, 1, 2].filter(index => place(index).find('BigArrow')!.active),
    /** Holds the pet up. */
    async choose(uid: string): Promise<void> {
      await open(uid)
      await game.touch(popup('PetDetail/Content/Buttons/Use'))
    },
    buttons: () => popup('PetDetail/Content/Buttons').children.flatMap(({ active, name }) => (active ? name : [])),
    async closeResult(): Promise<void> {
      await game.touch(popup('PetUpgrade/Skip'), 0.1)
      await game.touch(popup('PetUpgrade/Close'))
    },
  }
}
const owned = (uid: string) => gb.memory.pet!.pets.find(each => each.uid === uid)!
const inBattle = () => gb.petLogic.getPetsInBattle().join()
const TOP_VIP = 10
const TOP = growth.pet_level.length

describe('into battle', () => {
  const pets = () => [pet('a', DRAGON, { red: 1 }), pet('b', DOG), pet('c', DRAGON, { level: 2 })]

  test('a pet is put there, rests, and stands elsewhere; its like can only take its place', async () => {
    const game = await openPets({ pets: pets(), vip: TOP_VIP })
    const badge = () => game.card('a').body.find('RedPoint')!.active
    expect(badge()).toBe(true)
    await game.choose('a')
    expect([game.popups(), game.offered(), game.part('List').active]).toEqual([[], [0, 1, 2], false])
    await game.touch(game.place(2))
    expect([inBattle(), game.offered(), game.part('List').active]).toEqual([',,a', [], true])

    await game.open('a')
    expect(game.buttons()).toEqual(['Unuse', 'Lacking'])
    await game.touch(game.popup('PetDetail/Content/Buttons/Unuse'))
    expect([inBattle(), game.popups(), badge()]).toEqual([',,', [], false])
    await game.choose('a')
    await game.touch(game.place(0))

    await game.choose('c')
    expect(game.offered()).toEqual([0])
    await game.touch(game.place(0))
    expect(inBattle()).toBe('c,,')
  })

  test('the outer places open with VIP levels; a tap beside them ends the choice', async () => {
    const game = await openPets({ pets: pets() })
    const { vip } = gb.Database
    const words = [vip.getPet2Level(), vip.getPet3Level()].map(level => `VIP ${level}解锁`)
    expect(game.seen()).toEqual(expect.arrayContaining(words))
    await game.choose('b')
    expect(game.offered()).toEqual([1])
    await game.touch(game.place(0))
    await game.touch(game.part('Choose'))
    expect([game.offered(), game.part('List').active]).toEqual([[], true])
    await game.touch(game.place(1))
    expect([inBattle(), game.popups()]).toEqual([',,', []])
  })

  test.each<[string, (game: Awaited<ReturnType<typeof openPets>>) => unknown, string]>([
    ['answered late', () => kv.util.delay(2), ',b,'],
    ['refused', () => ({ code: 1, msg: '等一下' }), ',,'],
  ])('%s, it can be tapped again', async (_, answer, first) => {
    const game = await openPets({ pets: pets() })
    const asked = vi.fn()
    game.service.meddle = command => {
      if (command !== 'pet_set_to_battle') return undefined
      asked()
      return answer(game) as any
    }
    await game.choose('b')
    game.tap(game.place(1))
    await game.touch(game.place(1), 5)
    expect([asked.mock.calls.length, inBattle()]).toEqual([1, first])
    game.service.meddle = undefined
    if (!first.includes('b')) await game.touch(game.place(1))
    expect([inBattle(), game.offered(), game.part('List').active]).toEqual([',b,', [], true])
  })
})

describe('levels', () => {
  test('it is fed as far as food and gold last; then more gold is to be had in the shop', async () => {
    const { pet_level } = await openPets({ pets: [] }).then(() => gb.Database)
    const { food, gold } = pet_level.getRangeCost(1, 6)
    const game = await openPets({ pets: [pet('a', DRAGON)], food: food + 10_000, gold })
    await game.open('a')
    expect(game.buttons()).toEqual(['Use', 'Upgrade', 'UpgradeMax'])
    await game.touch(game.popup('PetDetail/Content/Buttons/Upgrade'))
    await game.closeResult()
    expect([owned('a').level, game.seen().includes('2级')]).toEqual([2, true])
    await game.touch(game.popup('PetDetail/Content/Buttons/UpgradeMax'))
    await game.closeResult()
    expect([owned('a').level, gb.memory.gold, gb.memory.pet!.food[FIRE]]).toEqual([6, 0, 10_000])
    expect(game.card('a').args.level).toBe(6)

    await game.touch(game.popup('PetDetail/Content/Buttons/Upgrade'))
    expect([game.popups(), owned('a').level]).toEqual([['PetDetail', 'LackGoToShop'], 6])
  })

  test.each<[string, (game: Awaited<ReturnType<typeof openPets>>) => unknown, number, number]>([
    ['the answer is late', () => kv.util.delay(2), 4, 2],
    ['the service refuses', () => ({ code: 1, msg: '等一下' }), 1, 1],
    ['its result can’t be shown', game => void game.broken('Home/Popup/PetUpgrade'), 1, 2],
  ])('told twice to rise, it does so once, also when %s', async (_, answer, seconds, level) => {
    const game = await openPets({ pets: [pet('a', DRAGON)], food: 100_000, gold: 1_000_000 })
    await game.open('a')
    const asked = vi.fn()
    game.service.meddle = command => {
      if (command !== 'pet_upgrade') return undefined
      asked()
      return answer(game) as any
    }
    game.tap(game.popup('PetDetail/Content/Buttons/Upgrade'))
    await game.touch(game.popup('PetDetail/Content/Buttons/Upgrade'), seconds)
    expect([asked.mock.calls.length, owned('a').level]).toEqual([1, level])
    game.service.meddle = undefined
    if (game.popups().includes('PetUpgrade')) await game.closeResult()
    expect(game.seen()).toContain(`${level}级`)
    await game.touch(game.popup('PetDetail/Content/Buttons/Upgrade'))
    expect(owned('a').level).toBe(level + 1)
  })

  test.each([
    ['short of food', {}, 1_000_000, ['Use', 'Lacking']],
    ['at the top, in battle', { level: TOP, pos: 1 }, 0, ['Unuse', 'MaxLevel']],
    ['at the top, at rest', { level: TOP }, 0, ['Use']],
  ] as const)('%s', async (_, more, gold, buttons) => {
    const game = await openPets({ pets: [pet('a', DEMON, more)], gold })
    await game.open('a')
    expect(game.buttons()).toEqual(buttons)
    expect(game.popup('PetDetail/Content/Level/Food').active).toBe(!('level' in more))
  })
})

describe('it gives back what it took', () => {
  const ofPage = () => kv.ui.popup.find('PetDowngrade/Content/List')!.children.map(node => node.get<any>('RewardCell'))

  test.each([
    ['Level', { level: 9, grade: 3 }],
    ['Grade', { level: 9, grade: 3, subGrade: 2 }],
  ] as const)('%s', async (tab, more) => {
    const game = await openPets({ pets: [pet('a', DRAGON, more)] })
    await game.open('a')
    await game.touch(game.popup('PetDetail/Content/Downgrade'))
    await game.touch(game.popup(`PetDowngrade/Content/Tabs/${tab}`))
    const [after, ...promised] = ofPage().map(({ reward }) => reward)
    const before = structuredClone(gb.memory.pet!)
    game.tap(game.popup('PetDowngrade/Content/Button'))
    await game.touch(game.popup('PetDowngrade/Content/Button'))
    expect(game.popups()).toEqual(['RewardResult'])

    const { level, grade, subGrade } = owned('a')
    expect({ level, grade, subGrade }).toEqual({
      level: after.data.level,
      grade: after.data.grade,
      subGrade: after.data.subGrade,
    })
    const { pets, materials, food } = gb.memory.pet!
    const won = [
      ...(gb.memory.gold ? [`gold ${gb.memory.gold}`, `food ${food[FIRE]! - before.food[FIRE]!}`] : []),
      ...pets.filter(({ uid }) => uid !== 'a').map(({ id, grade, subGrade }) => `${id} ${grade}+${subGrade}`),
      ...materials.map(({ id }) => id),
    ]
    const inWords = ({ type, id, cnt, data }: any): string[] => {
      if (type === 'gold') return [`gold ${cnt}`]
      if (type === 'item') return [`food ${cnt}`]
      return Array(cnt).fill(data.grade ? `${id} ${data.grade}+${data.subGrade}` : id)
    }
    expect(won.sort()).toEqual(promised.flatMap(inWords).sort())
    expect(won.length).toBeGreaterThan(0)
  })
})

test('who opens another tab while the evolutions load comes back to that one', async () => {
  const game = await openPets({ pets: [pet('a', DRAGON)] })
  game.late('Home/Popup/PetEvolution', 1.5)
  await game.touch(game.part('Middle/Evo'), 0.5)
  expect(game.pages()).toEqual(['PagePet'])
  await game.touch(game.tab(TabIndex.HERO), 2)
  await game.touch(game.popup('PetEvolution/Bottom/Buttons/Back'))
  expect([game.pages(), game.popups()]).toEqual([['PageCard'], []])
})

test('hundreds of pets scroll with the nodes of a screenful', async () => {
  const species = (i: number) => `${(i % 16) + 1}`
  const pets = Array.from({ length: 300 }, (_, i) => pet(`p${i}`, species(i), { level: 1 + (i % 40) }))
  const game = await openPets({ pets })
  const list = game.part('List/ScrollView').get(VirtualList)!
  const scroll = game.part('List/ScrollView').get(ScrollView)!
  const { children } = game.part('List/ScrollView/view/content')
  const most = children.length + 5 // a row comes while another leaves
  const shown: string[] = []
  for (let y = 0; y < scroll.maxOffset.y + 700; y += 700) {
    scroll.scrollTo(0, y)
    await game.run(0.05)
    expect(list.getAllItemNodes().length).toBeLessThanOrEqual(most)
    for (const index of list.getDisplaying()) {
      const { args, body } = list.getItemNode(index)!.get(PetCard)!
      expect([body.active, body.find('Icon')!.get(Sprite)!.frame]).toEqual([true, gb.Database.pet.getIcon(args.id)])
      shown[index] = args.uid!
    }
  }
  expect(new Set(shown).size).toBe(300)
})
