/*
 * Prepares the prefabs of a fight in two passes and reports both to the `Load`. First the pools
 * are filled with the requested counts; then one object of each prefab not yet seen is placed far
 * away, kept active briefly and given back. `kv.pool.instantiatedObjects` remembers the names
 * across loads, so a prefab already rehearsed is skipped.
 */
import { type Node, scene } from '#engine'
import { _EffectParam } from '#fight/effects/_EffectParam'
import type { _Playback } from '#fight/effects/_Playback'
import type { _EffectBase } from '#fight/effects/status/_EffectBase'
import type { PreloadEntry } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Load } from './Load'

const AWAY = -1000 // m
const ON_STAGE = 0.02 // s, at least a frame

/** Fills the pools, then has each new thing appear once out of sight: no fight waits for shaders or particles. */
export async function loadModels(load: Load, models: readonly PreloadEntry[]): Promise<void> {
  let filled = 0
  const fill = ({ name, count, nonExpand }: PreloadEntry) =>
    new Promise<void>(resolve => {
      const done = (ok: boolean) => {
        if (ok) load.advance('model', ++filled / models.length)
        else load.end('加载模型出错')
        // Resolves after a failure too, or `Promise.all` below would never settle. The failure
        // itself travels through `load.over`.
        resolve()
      }
      gb.MiscHelper.warm(name, count, done, nonExpand)
    })
  await Promise.all(models.map(fill))
  if (!load.over) await rehearse(load, models)
  // Must come before `finish`: if 'model' is the last phase missing, finishing it ends the load,
  // and a later `advance` would be ignored.
  load.advance('instantiate', 1)
  load.finish('model')
}

const effectOf = (node: Node) =>
  node.get<_Playback>('_Effect') ?? node.get<_Playback>('_Slash') ?? node.get<_EffectBase>('_EffectBase')

async function rehearse(load: Load, models: readonly PreloadEntry[]): Promise<void> {
  const { instantiatedObjects } = kv.pool
  const nameOf = gb.MiscHelper.getRealAssetName
  const fresh = models.filter(({ name }) => !instantiatedObjects.includes(nameOf(name)))
  if (!fresh.length) return
  const stage = scene.find('PrewarmArea')!
  stage.active = true
  // Prefabs known from before count as done. With 10 models of which 4 are new, this starts at 6
  // and the first to appear reports 0.7.
  let made = models.length - fresh.length
  const appear = async ({ name }: PreloadEntry) => {
    const node = await new Promise<Node | null>(resolve => gb.MiscHelper.get(name, resolve))
    load.advance('instantiate', ++made / models.length)
    if (!node) return null
    node.parent = stage
    node.setPos(AWAY, AWAY, AWAY)
    effectOf(node)?.warm(new _EffectParam().reset({ prefab: name, parent: stage }), null)
    instantiatedObjects.push(nameOf(name))
    return node
  }
  const nodes = await Promise.all(fresh.map(appear))
  await kv.util.delay(ON_STAGE)
  for (const node of nodes) {
    const effect = node && effectOf(node)
    // The effect is released before its node goes back to the pool.
    effect?.recycleWarm()
    effect?.recycleParam()
    kv.pool.put(node)
  }
}
