import { BufferAttribute } from 'three'
import type { Shape } from '#engine'
import { Clay, type Model } from './clay/clay'

type Recipe = (clay: Clay, options: any) => void
const recipes = import.meta.glob<Recipe>('./shapes/*.ts', { eager: true, import: 'default' })

/** A shape as the graphics card holds it: made once, shared by all who show it. */
export interface Solid {
  key: string
  attributes: Record<'position' | 'normal' | 'color' | 'swell', BufferAttribute>
  faces: BufferAttribute
  bounds: Model['bounds']
}

const byShape = new WeakMap<Shape, Solid>()
const byText = new Map<string, Solid>()

export function solidOf(shape: Shape): Solid {
  let solid = byShape.get(shape)
  if (solid) return solid
  const key = JSON.stringify(shape)
  solid = byText.get(key)
  if (!solid) byText.set(key, (solid = build(key, shape)))
  byShape.set(shape, solid)
  return solid
}

function build(key: string, shape: Shape): Solid {
  const recipe = recipes[`./shapes/${shape.make}.ts`]
  if (!recipe) throw new Error(`no recipe is called ${shape.make}`)
  const clay = new Clay()
  recipe(clay, shape)
  const { points, normals, colors, swell, faces, bounds } = clay.done()
  return {
    key,
    attributes: {
      position: new BufferAttribute(points, 3),
      normal: new BufferAttribute(normals, 4, true),
      color: new BufferAttribute(colors, 4, true),
      swell: new BufferAttribute(swell, 4, true),
    },
    faces: new BufferAttribute(faces, 1),
    bounds,
  }
}
