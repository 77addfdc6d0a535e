import { expect, test } from 'vitest'
import { Sprite } from '#engine'
import { Fight } from '#fight/runtime/Fight'
import type { FightViewBase } from '#fight/ui/view/FightViewBase'
import { gb } from '#game/gb'
import { playMaze } from '../../../../tests/whole/maze'

test('cards tell with what wounds and energy heroes come into a fight, also one who takes the place of a fallen', async () => {
  const game = await playMaze()
  await gb.Protocol.mazeGetDetail() // builds the floor
  const player = (await game.service.players.find(gb.memory.playerId))!
  const { form, states } = player.srv.maze!.runs[0]!
  const [hurt, fallen] = form as [string, string]
  const reserve = player.info.hero.list.find(({ id }) => id !== '01' && !form.includes(id))!.id
  states[hurt] = { hpp: 0.5, mpp: 30, soulStatus: {} }
  states[fallen] = { hpp: 0, mpp: 0, soulStatus: {} }
  states[reserve] = { hpp: 0.8, mpp: 100, soulStatus: {} }
  await game.service.players.store(player)
  await game.enter()
  await game.exchange(reserve, 1)

  const { grids, node: view } = Fight.inst.view as FightViewBase
  const cards = () =>
    grids.slice(0, 2).map(({ node, data, energyFull }) => {
      const [hp, energy] = ['Hp', 'Energy'].map(bar => node.find(`Hero/Bar/${bar}/Bar`)!.get(Sprite)!.fill)
      return { id: data.id, hp, energy, energyFull }
    })
  const expected = [
    { id: hurt, hp: 0.5, energy: 0.3, energyFull: false },
    { id: reserve, hp: 0.8, energy: 1, energyFull: true },
  ]
  expect(cards()).toEqual(expected)
  await game.run(0.5)
  expect(view.find('UI/Action/Container')!.y).toBe(0) // in sight before any fight
  Fight.inst.logic.begin()
  expect(cards()).toEqual(expected)
})
