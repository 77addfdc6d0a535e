import { Node, scene } from '#engine'
import { play } from '#engine/test'
import { fillKv } from '#framework/Kavrel'
import { MainBase } from '#framework/MainBase'

/** The framework alone: fresh services and a main component on an empty stage. */
export async function playFramework(options?: Parameters<typeof play>[1]) {
  const game = await play('', options)
  fillKv()
  const main = new Node('Main')
  main.add(MainBase)
  main.parent = scene
  await game.run(1 / 60)
  return game
}
