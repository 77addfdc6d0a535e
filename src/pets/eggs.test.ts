import { afterEach, expect, test, vi } from 'vitest'
import type { Node } from '#engine'
import { kv } from '#framework/kv'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { revealPets } from '#game/ui/revealPets'
import type { Player } from '../../service/Player'
import { playHome } from '../../tests/whole/home'
import { NewPetAnimation } from './NewPetAnimation'

afterEach(() => void vi.restoreAllMocks())

const part = (path: string): Node => {
  const node = kv.ui.popup.find(path)
  if (!node) throw new Error(`no ${path}`)
  return node
}
const ALL = Array.from({ length: 16 }, (_, i) => `${i + 1}`)

/** In the shop, in front of the usual egg. */
async function openShop(alter: (player: Player) => unknown = () => {}) {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(player => {
    Object.assign(player.info.pet, { pets: [], got: [] })
    Object.assign(player.info, { diamond: 100_000 })
    alter(player)
  })
  for (const popup of [...kv.ui.popup.children]) popup.destroy() // what greets a player each day
  vi.spyOn(gb.SDKHelper, 'playVideoAd').mockResolvedValue(true)
  await game.touch(game.tab(TabIndex.SHOP))
  const egg = game.at('Middle/PageShop/List/view/content/Pet').children[0]!.find('Egg')!
  return {
    ...game,
    egg,
    /** Taps until all have come out. Gives how often. */
    async openAll(): Promise<number> {
      let taps = 0
      for (; !part('OpenPetEgg/Bottom').active; await game.run(1)) {
        if (!part('OpenPetEgg/Next').active) continue
        game.tap(part('OpenPetEgg/Next'))
        taps++
      }
      return taps
    },
  }
}
const used = { freeEgg: 1, videoEgg: 2 }

test.each([
  // how it is paid, what was used before, hammers → pets, what is left
  ['Free', {}, 0, 1],
  ['Hammer', { freeEgg: 1 }, 3, 1],
  ['AdOne', { freeEgg: 1 }, 0, 1],
  ['One', used, 0, 1],
  ['Ten', used, 0, 10],
] as const)('%s: tapped twice, the egg is paid once, and all that hatch are seen', async (way, today, hammer, pets) => {
  const game = await openShop(({ info, srv }) => {
    Object.assign(srv.today, today)
    info.shop.hammer = hammer
  })
  const asked = vi.spyOn(gb.Protocol, 'shopBuyEgg')
  game.tap(game.egg.find(way)!)
  await game.touch(game.egg.find(way)!, 0.2)
  expect(game.popups()).toEqual(['OpenPetEgg'])
  expect(await game.openAll()).toBe(pets)
  expect([asked.mock.calls.length, gb.memory.pet!.pets.length]).toEqual([1, pets])
  expect(part('OpenPetEgg/RewardList/view/content').children).toHaveLength(pets)
  await game.touch(part('OpenPetEgg/RewardList'))
  expect(game.popups()).toEqual([])
})

test('an egg is paid once, however long its hatching loads', async () => {
  const game = await openShop(({ srv }) => void Object.assign(srv.today, used))
  game.late('Home/Popup/OpenPetEgg', 3)
  for (let taps = 0; taps < 3; taps++) await game.touch(game.egg.find('One')!, 0.8)
  await game.run(2)
  expect([game.popups(), gb.memory.pet!.pets.length]).toEqual([['OpenPetEgg'], 1])
})

test('skipping passes over those that the player knows', async () => {
  const game = await openShop(({ info, srv }) => {
    Object.assign(srv.today, used)
    info.pet.got = ALL
  })
  const reply = gb.Protocol.shopBuyEgg
  vi.spyOn(gb.Protocol, 'shopBuyEgg').mockImplementation(async (...args) => {
    const answer = await reply(...args)
    return answer && { ...answer, new_model_data: { indices: [3, 7] } }
  })
  await game.touch(game.egg.find('Ten')!, 6)
  const left = () => `${part('OpenPetEgg/Left').active && part('OpenPetEgg/Left/Layout/Bg/Cnt').get<any>('Label').text}`
  const seen = [left()]
  for (let i = 0; i < 3; i++) {
    await game.touch(part('OpenPetEgg/Skip'), 3)
    seen.push(left())
  }
  expect([seen, part('OpenPetEgg/Skip').active]).toEqual([['9', '6', '2', 'false'], false])
})

test('a new pet is shared once; then the next one is presented', async () => {
  const game = await openShop(({ info }) => void (info.pet.got = ['1', '5']))
  vi.spyOn(gb.memory, 'canShare').mockReturnValue(true)
  vi.spyOn(gb.LaunchHelper, 'doShare').mockImplementation(({ callback }) => void callback!(true))
  const pets = ['1', '5'].map(id => ({ uid: id, id, grade: 2, subGrade: 2, level: 1, pos: -1, red: 0 }) as const)
  const closed = vi.fn()
  void revealPets(pets).then(closed)
  await game.run(0.5)
  await game.touch(part('UnlockNewPet/Next'), 3) // too early
  expect(game.seen()).toEqual(expect.arrayContaining(['小火龙', '灵+2']))
  const before = gb.memory.diamond
  const share = part('UnlockNewPet/NewPetAnimation/shareNode/Button')
  game.tap(share)
  await game.touch(share)
  expect(part('UnlockNewPet/NewPetAnimation').get(NewPetAnimation)!.hasShared()).toBe(true)
  expect(gb.memory.diamond - before).toBe(gb.Database.common.getValue('share_new_pet_reward').cnt)
  expect([game.popups(), share.activeInTree, game.seen().includes('多谢分享！')]).toEqual([
    ['UnlockNewPet', 'RewardResult'],
    false,
    true,
  ])
  await game.touch(part('RewardResult/Content/RewardList'))
  await game.touch(part('UnlockNewPet/Next'), 3)
  expect([game.seen().includes(gb.Database.pet.getName('5')), closed.mock.calls.length]).toEqual([true, 0])
  await game.touch(part('UnlockNewPet/Next'))
  expect([game.popups(), closed.mock.calls.length]).toEqual([[], 1])
})

test('the player chooses among all rare pets, and may leave it where he is let', async () => {
  const game = await openShop()
  const item = { id: '2401' }
  const chosen = gb.UIHelper.selectPet(item)
  await game.run(1)
  const cards = () => part('PetSelection/Content/List/view/content').children
  const { pet } = gb.Database
  expect(cards()).toHaveLength(pet.findRowsByRarity(2).length)
  game.press(375, 20)
  game.lift()
  await game.run(1)
  game.tap(cards()[1]!)
  await game.touch(cards()[2]!)
  expect([await chosen, game.popups()]).toEqual([pet.findRowsByRarity(2)[1]!.id, []])

  const left = gb.UIHelper.selectPet(item, true)
  await game.run(1)
  game.press(375, 20)
  game.lift()
  await game.run(1)
  expect([await left, game.popups()]).toEqual([null, []])
})

test('the rates of an egg are told', async () => {
  const game = await openShop()
  await game.touch(game.egg.find('Info')!)
  expect(game.seen()).toEqual(expect.arrayContaining(['孵化概率', '95%', '5%']))
})
