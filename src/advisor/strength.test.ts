import { afterEach, expect, test, vi } from 'vitest'
import { RichText } from '#engine'
import { planChapter, startRecord } from '#fight/modes/chapter/plan'
import { Fight } from '#fight/runtime/Fight'
import { testView } from '#fight/runtime/testView'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import { playChapters } from '../../tests/whole/chapter'

afterEach(() => void vi.restoreAllMocks())

type Shares = [life: number, attack: number, defence: number, crit: number]
const none: Shares = [0, 0, 0, 0]
const all = (share: number): Shares => [share, share, share, share]

// Runes are written as id:level:star. Each level brings 0.5 %, each star 1 % by a blue rune, 2 % by a purple one, and so on;
// each level of the souls 2 %.
test.each<[string, level: number, runes: string, soul: number, lord: Shares, front: Shares, back: Shares]>([
  ['nothing', 1, '', 0, none, none, none],
  ['a high level', 30, '', 0, none, none, none],
  ['the sun', 5, '3:10:0', 0, none, [0, 0.05, 0, 0], none],
  ['the leaf with all its stars', 5, '1:20:5', 0, none, none, [0.15, 0, 0, 0]],
  ['the lotus', 8, '6:10:2', 0, [0.09, 0, 0, 0], none, [0, 0, 0.09, 0]],
  ['the mountain', 8, '8:6:1', 0, [0, 0, 0.05, 0], [0, 0, 0.05, 0], none],
  ['tiger and dragon', 12, '14:2:5 15:10:3', 0, [0, 0.21, 0, 0.17], none, none],
  ['flame and eagle', 12, '13:8:1 10:8:1', 0, none, [0, 0, 0, 0.07], [0, 0, 0, 0.07]],
  ['souls', 20, '', 10, none, all(0.2), all(0.2)],
  ['souls, drum and moon', 20, '4:4:0 2:2:1', 5, none, [0.12, 0.1, 0.1, 0.1], [0.1, 0.12, 0.1, 0.1]],
])('with %s, lord and heroes fight as strong as home shows them', async (_, level, owned, soul, ...shares) => {
  const game = await playChapters({ settings: { tester: true } })
  const { junshiData } = gb.memory
  const given = new Map(owned.split(' ').map(rune => [rune.split(':')[0], rune.split(':').map(Number)]))
  const runes = junshiData.runes.map(({ id }) => ({
    id,
    level: given.get(id)?.[1] ?? 0,
    star: given.get(id)?.[2] ?? 0,
  }))
  const list = junshiData.soul.list.map(each => ({ ...each, level: soul }))
  const exp = gb.Database.junshi_level.getLevelExp(level)
  gb.memory.refresh({ junshi: { ...junshiData, exp, runes, soul: { ...junshiData.soul, list } } })
  await openPopup('JunshiAttribute')
  const rows = kv.ui.popup.find('JunshiAttribute/Content/Attrs')!.children.slice(0, 4)
  const ofLord = rows.map(row => Number.parseFloat(row.find('Value')!.get(RichText)!.text))
  const heroes = gb.memory.getFightHeroes().filter(({ id }) => ['02', '03'].includes(id)) // of the front and the back row
  const ofHeroes = heroes.map(({ attrs: { life, attack, defense, crit } }) =>
    [life, attack, defense, crit].map(Math.ceil),
  )

  Fight.inst.init(planChapter(startRecord({ chapter: 1, treasure_remain: 0, six_ears: { times: 0 } })!)!, testView())
  Fight.inst.begin()
  const withoutShares = ['01', '02', '03'].map((id, i) => {
    const { attribute } = Fight.inst.players.find(({ arguments: args }) => args.id === id)!
    const { maxHp, atk, def, critical } = attribute
    return [maxHp, atk, def, critical].map((value, k) => Math.ceil(Number((value / (1 + shares[i]![k]!)).toFixed(6))))
  })
  expect(withoutShares).toEqual([ofLord, ...ofHeroes])
  expect(game.errors()).toEqual([])
})
