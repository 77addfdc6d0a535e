import { afterEach, describe, expect, test, vi } from 'vitest'
import { Button, type Node } from '#engine'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { PetCard } from '#game/parts/PetCard'
import type { PetEntry } from '#shared/player'
import type { Player } from '../../service/Player'
import { playHome } from '../../tests/whole/home'
import { pet } from '../../tests/whole/pets'

afterEach(() => void vi.restoreAllMocks())

const [DRAGON, DOG] = ['1', '2'] // both of the category fire
const owned = (uid: string) => gb.memory.pet!.pets.find(each => each.uid === uid)

/** On the page where these pets evolve. */
async function openEvolution(pets: PetEntry[], materials: string[] = []) {
  const game = await playHome({ settings: { tester: true } })
  const stock = materials.map((id, i) => ({ uid: `m${i}`, id }))
  await game.alter(({ info }: Player) => {
    Object.assign(info.pet, { pets, materials: stock })
    info.gold = 0
  })
  for (const popup of [...kv.ui.popup.children]) popup.destroy() // what greets a player each day
  await game.touch(game.tab(TabIndex.PET))
  await game.touch('Middle/PagePet/Content/Middle/Evo')
  const part = (path: string): Node => {
    const node = kv.ui.popup.find(path)
    if (!node) throw new Error(`no ${path}`)
    return node
  }
  const cards = () => part('PetEvolution/List/ScrollView/view/content').children.map(node => node.get(PetCard)!)
  const marks = ['Check', 'Lock', 'Max', 'Red', 'InBattle']
  return {
    ...game,
    part,
    button: () => part('PetEvolution/Bottom/Buttons/Evolution'),
    /** Each card of the list with its marks, in order. */
    list: () => cards().map(({ args, body }) => [args.uid, ...marks.filter(name => body.find(name)!.active)].join(' ')),
    async pick(...uids: string[]): Promise<void> {
      for (const uid of uids) await game.touch(cards().find(({ args }) => args.uid === uid)!.body, 0.4)
    },
  }
}

test('a pet evolves by the ones that the player gives up for it', async () => {
  const pets = [
    pet('dragon', DRAGON, { level: 9 }),
    pet('like', DRAGON, { level: 5, pos: 1 }),
    pet('dog', DOG),
    pet('top', DOG, { grade: 6, subGrade: 2 }),
  ]
  const game = await openEvolution(pets)
  expect(game.list()).toEqual(['dragon Red', 'like Red InBattle', 'dog', 'top Max'])
  await game.pick('top')
  expect(game.part('PetEvolution/Top/NotSelected').active).toBe(true)

  await game.pick('dragon')
  expect(game.list()).toEqual(['dragon Check', 'like InBattle', 'dog Lock', 'top Lock Max'])
  expect(game.button().active).toBe(false)
  await game.pick('dog', 'like')
  expect([game.list()[1], game.button().active]).toEqual(['like Check InBattle', true])
  await game.touch(game.part('PetEvolution/Top/Selected/Materials').children[0]!)
  expect(game.button().active).toBe(false)
  await game.pick('like')

  await game.touch(game.button(), 10)
  expect([owned('dragon'), owned('like')]).toMatchObject([{ grade: 1, subGrade: 1 }, undefined])
  expect(game.popups()).toEqual(['PetEvolution', 'PetEvolutionSingle', 'RewardResult']) // what its levels had cost
  expect(game.seen()).toEqual(expect.arrayContaining(['进化成功', '小火龙', '幼+1']))
  await game.touch(game.part('RewardResult/Content/RewardList'))
  await game.touch(game.part('PetEvolutionSingle/Result/Skip'))
  expect(game.popups()).toEqual(['PetEvolution', 'PetEvolutionSingle'])
  await game.touch(game.part('PetEvolutionSingle/Result/Close'))
  expect([game.popups(), game.list()]).toEqual([['PetEvolution'], ['dragon', 'dog', 'top Max']])

  await game.touch(game.part('PetEvolution/Bottom/Buttons/Back'))
  expect([game.popups(), game.pages()]).toEqual([[], ['PagePet']])
})

test('a new grade brings a skill; skipped, all of it stands at once', async () => {
  const game = await openEvolution([pet('a', DRAGON, { subGrade: 2 }), pet('b', DRAGON)])
  await game.pick('a', 'b')
  await game.touch(game.button(), 3)
  expect(game.seen()).not.toContain('学会了新的技能')
  await game.touch(game.part('PetEvolutionSingle/Result/Skip'), 0.1)
  const { attack } = gb.DBHelper.getPetAttrs(DRAGON, 1, 2, 0)
  expect(game.seen()).toEqual(expect.arrayContaining(['学会了新的技能', '灵', `${Math.ceil(attack)}`]))
  await game.touch(game.part('PetEvolutionSingle/Result/Close'))
  await game.run(5) // nothing of it goes on
  expect(game.popups()).toEqual(['PetEvolution'])
})

test('ten evolve with one tap', async () => {
  const ten = Array.from({ length: 10 }, (_, i) => `${i + 1}`)
  const game = await openEvolution(ten.flatMap(id => [pet(`a${id}`, id, { level: Number(id) }), pet(`b${id}`, id)]))
  const asked = vi.spyOn(gb.Protocol, 'petQuickEvolution')
  const quick = game.part('PetEvolution/Middle/QuickEvo')
  game.tap(quick)
  await game.touch(quick, 5)
  expect(asked).toHaveBeenCalledTimes(1)
  const evolved = game.part('PetEvolutionMulti/Result/List/ScrollView/view/content').children
  const levels = evolved.map(node => node.get(PetCard)!.args.level)
  expect(levels).toEqual([10, 9, 8, 7, 6, 5, 4, 3, 2, 1])
  await game.touch(game.part('PetEvolutionMulti/Result/Close'))
  expect([game.popups(), game.list().length]).toEqual([['PetEvolution'], 10])
  expect([quick.find('Red')!.active, quick.get(Button)!.interactable]).toEqual([false, false])
})

describe('told twice, a pet evolves once', () => {
  type Game = Awaited<ReturnType<typeof openEvolution>>
  test.each<[string, (game: Game) => unknown, number, string[]]>([
    ['answered late', () => kv.util.delay(2), 1, ['PetEvolution', 'PetEvolutionSingle']],
    ['refused', () => ({ code: 1, msg: '等一下' }), 0, ['PetEvolution']],
    ['its result broken', game => void game.broken('Home/Popup/PetEvolutionSingle'), 1, ['PetEvolution']],
  ])('%s', async (_, answer, subGrade, popups) => {
    const game = await openEvolution(['a', 'b', 'c'].map(uid => pet(uid, DRAGON)))
    const asked = vi.fn()
    game.service.meddle = command => {
      if (command !== 'pet_evolution') return undefined
      asked()
      return answer(game) as any
    }
    await game.pick('a', 'b')
    game.tap(game.button())
    await game.touch(game.button(), 6)
    expect([asked.mock.calls.length, owned('a')!.subGrade, game.popups()]).toEqual([1, subGrade, popups])
    // what is gone can't stay picked
    if (popups.length === 1) expect(game.button().active).toBe(!subGrade)
  })
})

test('the rules tell every step to the highest grade', async () => {
  const game = await openEvolution([])
  expect(game.seen()).toContain('还没有灵宠')
  await game.touch(game.part('PetEvolution/Top/Info'))
  for (const [tab, rarity] of [
    ['A', 1],
    ['S', 2],
  ] as const) {
    await game.touch(game.part(`PetEvoRule/Content/Tabs/${tab}`))
    const list = game.part('PetEvoRule/Content/List').get(VirtualList)!
    const row = (index: number) => {
      const node = list.getItemNode(index)!
      const { grade, subGrade } = node.find('PetCard')!.get(PetCard)!.args
      return [grade, subGrade, node.find('Arrow')!.active, node.find('Materials')!.children.length]
    }
    const rules = gb.Database.pet_evo_rule.getRulesByRarity(rarity)
    expect(row(0)).toEqual([1, 0, true, rules[0]!.require.length])
    list.scrollToItem(rules.length, 0)
    await game.run(0.1)
    expect(row(rules.length)).toEqual([6, 0, false, 0])
  }
})
