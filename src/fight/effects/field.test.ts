// What the fight is seen through, and the ground below it.
import { beforeEach, describe, expect, test } from 'vitest'
import { Camera, Canvas, Node, Sprite, scene } from '#engine'
import { fight } from '#fight/runtime/current'
import { FightType } from '#fight/runtime/enums'
import { gridZ } from '#fight/runtime/field/grid'
import { kv } from '#framework/kv'
import { playFight } from '../../../tests/whole/fight'
import { FightBg } from './FightBg'
import type { FightCamera } from './FightCamera'

const START = 131.65015800000012

let game: Awaited<ReturnType<typeof playFight>>['game']
let camera: FightCamera
let target: Node
beforeEach(async () => {
  ;({ game } = await playFight())
  camera = fight.camera
  target = new Node('Hero')
  target.parent = fight.presentation.fightArea
})

describe('the camera', () => {
  const advanced = () => START - camera.node.z

  test.each<[string, way: number, distance: number | undefined, from: number, to: number]>([
    ['waits for a whole row', -0.99 * gridZ, undefined, 0, 0],
    ['follows to a row behind its place', -8, undefined, 8 - gridZ, 8 - gridZ + 0.02],
    ['never goes back', 5, undefined, 0, 0],
    ['comes closer when it is told', 0, START - 4, 4 - gridZ, 4 - gridZ + 0.04],
  ])('%s', async (_, way, distance, from, to) => {
    camera.setTarget(target, distance)
    target.z = way
    await game.run(5)
    expect(advanced()).toBeGreaterThanOrEqual(from)
    expect(advanced()).toBeLessThanOrEqual(to)
  })

  test('is no faster than allowed, and stands while the heroes walk by themselves', async () => {
    camera.setTarget(target)
    target.z = -60
    await game.run(2)
    const way = advanced()
    expect(way).toBeLessThan(10)
    fight.logic.autoMoving = true
    await game.run(1)
    expect(advanced()).toBe(way)
    camera.reset()
    expect([advanced(), camera.target]).toEqual([0, target])
  })

  test.each([
    [FightType.barrier, true],
    [FightType.home, false],
  ])('in a fight of kind %d it shakes: %s', async (type, shakes) => {
    fight.type = type
    fight.presentation.shakeCamera()
    await game.run(0.1)
    expect(camera.camera.node.x !== 0).toBe(shakes)
    await game.run(0.6)
    expect(camera.camera.node.x).toBe(0)
  })
})

describe('the ground', () => {
  let ground: FightBg
  beforeEach(() => {
    const canvas = new Node('CanvasBg')
    canvas.add(Canvas)
    for (const name of ['Camera', 'Bg']) new Node(name).parent = canvas
    canvas.find('Camera')!.add(Camera)
    for (const name of ['bg01', 'bg02', 'bg03']) {
      const tile = new Node(name)
      tile.h = 1336
      tile.add(Sprite)
      tile.parent = canvas.find('Bg')
    }
    canvas.parent = scene
    ground = canvas.add(FightBg)
    ground.getReady('Textures/FightBg/1')
  })
  const tiles = () => ground.bgs.map(({ node }) => node.y)
  const walk = (metres: number) => {
    camera.node.z -= metres
    ground.moveBg()
    return ground.bgContainer.y
  }

  test('moves as the world does, and never ends', () => {
    walk(0)
    const seen = camera.camera.toScreen({ x: 0, y: 0, z: -50 }).y
    const moved = walk(20)
    expect(camera.camera.toScreen({ x: 0, y: 0, z: -50 }).y - seen).toBeCloseTo(moved)
    expect(tiles()).toEqual([-1334, 0, 1334])
    walk(20)
    expect(tiles()).toEqual([2668, 0, 1334])
    for (let i = 0; i < 30; i++) walk(20)
    const bottom = Math.min(...tiles()) + ground.bgContainer.y - 668
    const top = Math.max(...tiles()) + ground.bgContainer.y + 668
    expect([bottom < -667, top > 667]).toEqual([true, true])
  })

  test('says how far ahead a hero may be set down', async () => {
    const hero = { x: 1, y: 0, z: -30 }
    await game.run(0.1)
    const limit = camera.camera.toScreen(hero).y - 667 + 96
    expect(ground.showDraggbleArea(hero, 4)).toEqual([-288, 288, -667, expect.closeTo(limit)])
    expect([ground.draggableArea!.active, ground.disableArea!.h]).toEqual([true, expect.closeTo(667 - limit)])
  })

  test('whoever comes after the event has ended does not stay', async () => {
    ground.showEventNode('Fight/UI/Parts/DragableArea', 'FightBg', { x: 0, y: 0, z: 0 })
    ground.hideEventNode()
    await game.run(0.1)
    expect(ground.eventNodes).toEqual([])
    expect(kv.pool.size('Fight/UI/Parts/DragableArea')).toBe(1)
  })
})
