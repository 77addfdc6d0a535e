import type { Shape, Sizes } from '#engine'
import { colorNumber } from '../engine/materials'
import { Clay, type Model } from './clay/clay'
import { formed } from './clay/forms'
import { type Baked, emptyBox } from './poses'

type Recipe = (clay: Clay, options: any) => void
const recipes = import.meta.glob('./shapes/*.ts', { eager: true, import: 'default' }) as Record<string, Recipe>

/** A shape as it is drawn: made once, shared by all who show it. */
export interface Solid {
  id: number
  sizes: Sizes | undefined
  lean: boolean // back from the player, so that a monster's face is seen
  rim: number // the colour of its upward edges
  model: Model
  box: Float32Array // of all
  reaches: Map<Baked, Float32Array> // the box of each clip
}

const known = { coarse: new WeakMap<Shape, Solid>(), fine: new WeakMap<Shape, Solid>() }
const byText = new Map<string, Solid>()

export function solidOf(shape: Shape, fine: boolean): Solid {
  const byShape = fine ? known.fine : known.coarse
  let solid = byShape.get(shape)
  if (solid) return solid
  const key = fine + JSON.stringify(shape)
  solid = byText.get(key)
  if (!solid) byText.set(key, (solid = build(shape, fine)))
  byShape.set(shape, solid)
  return solid
}

function build(shape: Shape, fine: boolean): Solid {
  const recipe = recipes[`./shapes/${shape.make}.ts`]
  if (!recipe) throw new Error(`no recipe is called ${shape.make}`)
  const clay = new Clay()
  formed(fine, () => recipe(clay, shape))
  const model = clay.done()
  return {
    id: byText.size,
    sizes: shape.sizes as Sizes | undefined,
    lean: !!shape.lean,
    rim: colorNumber((shape.rim as string | undefined) ?? '#FFE7B0'),
    model,
    box: boxOf(model.bounds),
    reaches: new Map(),
  }
}

function boxOf(bounds: Float32Array): Float32Array {
  const box = emptyBox()
  for (let i = 0; i < bounds.length; i++) box[i % 6] = (i % 6 < 3 ? Math.min : Math.max)(box[i % 6], bounds[i])
  return box
}
