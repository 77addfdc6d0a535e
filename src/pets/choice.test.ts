// Two ways to a pet of the player's choice: for coins of the warpath, and by a code.
import { afterEach, expect, test, vi } from 'vitest'
import { EditBox, type Node, scene } from '#engine'
import { fight } from '#fight/runtime/current'
import { FightType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { startAnew } from '#game/connection/Push'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import type { Player } from '../../service/Player'
import { tapTwice, tryOnBadLine } from '../../tests/whole/badLine'
import { playHome } from '../../tests/whole/home'
import { pet } from '../../tests/whole/pets'

// Takes the spy on `warpathSweep` away again, even if its test fails.
afterEach(() => void vi.restoreAllMocks())

type Game = Awaited<ReturnType<typeof playHome>>

const part = (path: string): Node => {
  const node = kv.ui.popup.find(path)
  if (!node) throw new Error(`no ${path}`)
  return node
}
/**
 * A function, so that the node is looked up anew on each use.
 */
const goods = () => part('WarpathShop/Content/List/view/content').children[0]!

/**
 * Each way gives the command it sends, the button that sends it, and the steps up to that button.
 */
const ways = {
  'the exchange': {
    command: 'warpath_shop_buy',
    button: 'WarpathExchangeConfirm/Content/Buttons/Buy',
    async open(game: Game) {
      void openPopup('WarpathShop')
      await game.run(1)
      await game.touch(goods())
    },
  },
  'a code': {
    command: 'cdk_exchange',
    button: 'CDKExchange/Content/Buttons/Confirm',
    async open(game: Game) {
      await kv.ui.show(kv.ui.popup, 'Home/Popup/CDKExchange', 'CDKExchange')
      await game.run(1)
      part('CDKExchange/Content/EditBox').get(EditBox)!.text = 'LINGCHONG'
    },
  },
}

async function play(way: (typeof ways)['a code']) {
  const game = await playHome({ settings: { tester: true } })
  // The player starts with no pets and 5000 coins, so the tests can compare the whole list and the
  // exact sum.
  await game.alter(({ info, srv }) => {
    srv.warpath = { best: 40, ways: [], shelf: ['1'], bought: {}, boughtForGood: {} }
    Object.assign(info.activity.list.find(({ id }) => id === 'warpath')!, { coin: 5000 })
    Object.assign(info.pet, { pets: [], got: [] })
  })
  for (const popup of [...kv.ui.popup.children]) popup.destroy() // what greets a player each day
  await way.open(game)
  const { command } = way
  // `has` counts the pets in the service's own record, which can tell a deed done without an
  // answer from one not done.
  const deed = {
    command,
    has: ({ info }: Player) => info.pet.pets.length,
    async act() {
      // the code is asked for its choice first
      const { meddle } = game.service
      // Whatever `meddle` does is lifted for the first request and put back before a pet is
      // tapped, so it can strike only the request that carries the choice.
      game.service.meddle = undefined
      await game.run(0.5)
      if (!kv.ui.popup.find(way.button)) await game.touch(goods()) // a refusal has closed the question
      await tapTwice(game, part(way.button))
      await game.run(0.4)
      game.service.meddle = meddle
      // Two different cards are tapped in turn, index 1 and then 2; `CHOSEN` expects the first tap
      // to count.
      const cards = part('PetSelection/Content/List/view/content').children
      game.tap(cards[1]!)
      await game.touch(cards[2]!, 0.6)
    },
  }
  return { ...game, deed }
}
const CHOSEN = '4' // the second rare one

test.each(Object.entries(ways))(
  '%s: refused, then done by a service that died before it could answer',
  async (_, way) => {
    const game = await play(way)
    await tryOnBadLine(game, game.deed)
    // The exchange presents the pet first, so a tap is needed before the rewards come up; the code
    // leads to them directly.
    if (way === ways['the exchange']) await game.touch(part('UnlockNewPet/Next'), 2)
    expect([game.popups().at(-1), gb.memory.pet!.pets.map(({ id }) => id)]).toEqual(['RewardResult', [CHOSEN]])
  },
)

test('the exchange takes its coins when the player has seen the pet', async () => {
  const game = await play(ways['the exchange'])
  await game.deed.act()
  await game.run(1)
  // The coins are still 5000 while the pet is on show; after the tap they are 3000, so the price
  // is 2000.
  expect([game.popups().at(-1), gb.memory.getWarpathBrief()!.coin]).toEqual(['UnlockNewPet', 5000])
  await game.touch(part('UnlockNewPet/Next'), 2)
  expect([gb.memory.getWarpathBrief()!.coin, goods().find('Sold')!.active]).toEqual([3000, true])
})

test('nothing follows a pet that was being presented when the account went elsewhere', async () => {
  const game = await play(ways['a code'])
  void game.home.enterWarpath()
  await game.until(() => fight.fighting && fight.type === FightType.warpath, 10)
  await game.run(1)
  // Kept before the spy replaces it, since calling the method by name inside the mock would call
  // the mock itself.
  const sweep = gb.Protocol.warpathSweep
  vi.spyOn(gb.Protocol, 'warpathSweep').mockImplementation(async () => {
    const answer = await sweep()
    return answer && { ...answer, new_model_data: { datas: [pet('a', CHOSEN)] } }
  })
  await game.touch(scene.find('Canvas/View/FightWarPathView/UI/Preparation/Bottom/Challenge')!)
  await game.touch(part('Dialog/Content/Buttons').children[1]!)
  expect(game.popups()).toContain('UnlockNewPet')
  // The restart comes while the pet is still on show; five seconds later Home has to be the only
  // active view.
  void startAnew()
  await game.run(5)
  expect(scene.find('Canvas/View')!.children.flatMap(({ active, name }) => (active ? name : []))).toEqual(['Home'])
})
