import { Animation, type Node, type Vec3 } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { aGet } from '../misc/entityAssets'

export interface UIModelArgs {
  parent: Node
  modelId: string
  scale: number // times the model's own
  eulerAngles?: Vec3 // else seen a little from above
  animName?: string // else the model's own for screens
  withShadow?: boolean
  z?: number
  name?: string
}

const BEGUN = 0.05 // seconds into its clip, so that it never stands stiffly

/** A figure in the interface. It is the caller's: it goes back to the pool or is destroyed. Null when it can't come. */
export async function loadUIModel(args: UIModelArgs): Promise<Node | null> {
  const { parent, modelId, eulerAngles = { x: 10, y: 0, z: 0 }, withShadow = false, z = 0, name } = args
  const { model } = gb.Database
  const prefab = model.getPrefab(modelId)
  const node = prefab ? await aGet(prefab) : null
  if (!node?.isValid) {
    kv.error('loadUIModel bad node', prefab, args)
    return null
  }
  if (!parent?.isValid) {
    kv.pool.put(node)
    return null
  }
  const scale = args.scale * model.getUIRelativeScale(modelId)
  const [x = 0, y = 0] = model.getUIOffset(modelId) ?? []
  node.parent = parent
  node.scale = scale
  node.setPos(scale * x, scale * y, z)
  node.rot = eulerAngles
  if (name) node.name = name

  const animation = node.first(Animation)
  if (animation?.play(args.animName || model.getUIAnimation(modelId)))
    Object.assign(animation.state(animation.playing)!, { time: BEGUN, speed: 1 }) // fights have their own speed
  showPart(node, 'Shadow', withShadow)
  showPart(node, 'DeadShadow', false)
  return node
}

/** Figures have their shadow somewhere below, if any. */
export function showPart(model: Node, name: string, on: boolean): void {
  const part = kv.util.getChildByName(model, name)
  if (part) part.active = on
}
