import { Node, type Prefab, provide, scene } from '#engine'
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

/** Makes a prefab and sounds of one second available. */
export function offer(prefabs: Record<string, Prefab>, sounds: string[] = []): void {
  provide({
    prefabs: Object.fromEntries(
      Object.entries(prefabs).map(([path, prefab]) => [`./prefabs/${path}.tsx`, async () => ({ default: prefab })]),
    ),
    code: {},
    files: Object.fromEntries(sounds.map(path => [path, { kind: 'sound', url: path, length: 1 }])),
  })
}

/** An empty view with one child. */
export const view = (
  <node name="View" w={750} h={1334}>
    <node name="Content" w={600} h={400} />
  </node>
)
