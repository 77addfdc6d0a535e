/*
 * Keeps the authored values of particles and nodes by prefab key, and writes multiples of them to
 * live ones. The save methods fill a record, the Auto ones picking the kind from the particle
 * itself; `setSize`, `setPosition` and `setScale` later multiply its entries by a factor. Entries
 * are found again by node name and property, so what was not saved keeps its value. A record must
 * be filled while the node still has its drawn values, since a save takes whatever is there at
 * that moment.
 */
import type { Node, Particles, Range, Vec3 } from '#engine'
import { kv } from '#framework/kv'
import { single } from '#game/singles'

/** How a value was authored. */
export enum ValueType {
  Constant = 0,
  Two = 1, // between two
  Curve = 2,
  Static = 3, // a plain number
  Vec3 = 4,
}
export enum ShapeType {
  Radius = 0,
  Scale = 1,
  Pos = 2,
  Angle = 3,
  Length = 4,
  Arc = 5,
}
export enum TrailType {
  Width = 0,
  LifeTime = 1,
}

interface Entry {
  type: ValueType | 'position' | 'scale'
  value: number | [min: number, max: number] | Vec3
}
/** What was authored in one prefab, by node and property. */
type SizeRecord = Map<string, Entry>

type Base = 'startSizeX' | 'startSizeY' | 'startSizeZ' | 'startSpeed' | 'gravityModifier'
type Module = 'shapeModule' | 'trailModule' | 'renderer' | 'velocityOvertimeModule'

const bases: Base[] = ['startSizeX', 'startSizeY', 'startSizeZ', 'startSpeed', 'gravityModifier']
/**
 * What `setSize` tries in the modules. An entry takes effect only if something saved it, so a
 * particle saved for its shape radius alone keeps its trail and length.
 */
const properties: [Module, string][] = [
  ['shapeModule', 'radius'],
  ['shapeModule', 'scale'],
  ['shapeModule', 'angle'],
  ['shapeModule', 'arc'],
  ['trailModule', 'widthRatio'],
  ['trailModule', 'lifeTime'],
  ['renderer', 'lengthScale'],
]
/**
 * The kind says how the value is held: `radius`, `angle` and `arc` are plain numbers, `scale` is a
 * vector. `Pos` and `Length` have no entry, so `saveShape` can't save them.
 */
const shapes: { [T in ShapeType]?: [property: string, type: ValueType] } = {
  [ShapeType.Radius]: ['radius', ValueType.Static],
  [ShapeType.Scale]: ['scale', ValueType.Vec3],
  [ShapeType.Angle]: ['angle', ValueType.Static],
  [ShapeType.Arc]: ['arc', ValueType.Static],
}
const trails: { [T in TrailType]?: string } = {
  [TrailType.Width]: 'widthRatio',
  [TrailType.LifeTime]: 'lifeTime',
}
const CLOSED_CONE = 0.05 // m: a narrower one grows by its angle

/**
 * Remembers how large effects were drawn. Their nodes are used again and again at many sizes, and each size is worked
 * out from here: twice as large, then three times, is three times.
 */
export class _EffectSize {
  static get inst(): _EffectSize {
    return single(_EffectSize)
  }
  /**
   * A key can hold null, as `_Playback.warm` leaves it: nothing is remembered yet. Readers treat
   * that like a missing record, and `ensure` replaces it with an empty one.
   */
  readonly defaultSize = new Map<string, SizeRecord | null>()

  ensure(key: string): SizeRecord {
    let record = this.defaultSize.get(key)
    if (!record) this.defaultSize.set(key, (record = new Map()))
    return record
  }

  // ── remembering; `key` is the prefab, or a name of the effect's own ──

  saveSizeAuto(key: string, particle: Particles): void {
    // Without separate axes only X is saved; `setSize` then finds no entry for Y or Z and leaves
    // those two alone.
    const axes = particle.startSize3D ? bases.slice(0, 3) : bases.slice(0, 1)
    for (const axis of axes) this.saveBaseProperty(particle, this.ensure(key), kindOf(particle[axis]), axis)
  }
  saveSpeedAuto(key: string, particle: Particles): void {
    this.saveSpeed(key, particle, kindOf(particle.startSpeed))
  }
  saveGravityAuto(key: string, particle: Particles): void {
    this.saveGravity(key, particle, kindOf(particle.gravityModifier))
  }
  saveShapeAuto(key: string, particle: Particles): void {
    const shape = particle.shapeModule
    if (!shape) return
    // One property alone is chosen to grow: the radius, unless a case below applies. A shape of
    // type 2 with radius 0.02 is under `CLOSED_CONE`, so its angle is saved instead, and 20
    // becomes 40 at factor 2.
    let kind = ShapeType.Radius
    if (shape.type === 0) kind = ShapeType.Scale
    else if (shape.type === 1 && shape.arc < 360) kind = ShapeType.Arc
    else if (shape.type === 2 && shape.radius < CLOSED_CONE) kind = ShapeType.Angle
    this.saveShape(key, particle, kind)
  }

  saveSize(key: string, particle: Particles, kind = ValueType.Constant): void {
    this.saveBaseProperty(particle, this.ensure(key), kind, 'startSizeX')
  }
  saveSize3D(key: string, particle: Particles, kinds = [ValueType.Constant, ValueType.Constant, ValueType.Constant]) {
    kinds.forEach((kind, axis) => this.saveBaseProperty(particle, this.ensure(key), kind, bases[axis]!))
  }
  saveSpeed(key: string, particle: Particles, kind = ValueType.Constant): void {
    this.saveBaseProperty(particle, this.ensure(key), kind, 'startSpeed')
  }
  saveGravity(key: string, particle: Particles, kind = ValueType.Constant): void {
    this.saveBaseProperty(particle, this.ensure(key), kind, 'gravityModifier')
  }
  saveShape(key: string, particle: Particles, shape = ShapeType.Radius): void {
    // A shape without an entry falls back to the empty array: nothing is saved, and a warning is
    // logged.
    const [property, kind] = shapes[shape] ?? []
    if (property) this.saveModuleProperty(particle, this.ensure(key), kind!, 'shapeModule', property)
    else kv.warn(shape, '未实现')
  }
  saveTrail(key: string, particle: Particles, trail = TrailType.Width, kind = ValueType.Constant): void {
    const property = trails[trail]
    if (property) this.saveModuleProperty(particle, this.ensure(key), kind, 'trailModule', property)
    else kv.warn(trail, '未实现')
  }
  saveLengthScale(key: string, particle: Particles): void {
    this.saveModuleProperty(particle, this.ensure(key), ValueType.Static, 'renderer', 'lengthScale')
  }
  saveVelocity(key: string, particle: Particles, kind = ValueType.Constant): void {
    for (const axis of ['x', 'y', 'z'])
      this.saveModuleProperty(particle, this.ensure(key), kind, 'velocityOvertimeModule', axis)
  }
  savePosition(key: string, node: Node): void {
    this.ensure(key).set(`${node.name}_position`, { type: 'position', value: node.pos })
  }
  saveScale(key: string, { name, scaleX, scaleY, scaleZ }: Node): void {
    // The three numbers are copied, so scaling the node later can't change the entry.
    this.ensure(key).set(`${name}_scale`, { type: 'scale', value: { x: scaleX, y: scaleY, z: scaleZ } })
  }

  saveBaseProperty(particle: Particles, record: SizeRecord, type: ValueType, property: Base): void {
    // `Static` and `Vec3` don't describe a range and are passed over without a warning. The key
    // holds only the node's name, so two nodes of one name under the same prefab share an entry,
    // and the later save wins.
    if (type <= ValueType.Curve)
      record.set(`${particle.node.name}_${property}`, { type, value: read(particle[property], type) })
  }
  saveModuleProperty(particle: Particles, record: SizeRecord, type: ValueType, module: Module, property: string): void {
    const present = moduleOf(particle, module)?.[property]
    // An absent module and an absent property both end here, and without an entry nothing grows.
    if (present === undefined) return
    // A vector is copied because the live one may be written into, as the ice wall does with
    // `scale.x` of its shape; the record must not move with it.
    const value = type === ValueType.Vec3 ? { ...present } : type === ValueType.Static ? present : read(present, type)
    record.set(`${particle.node.name}_${module}_${property}`, { type, value })
  }

  // ── growing ──

  setSize(key: string, particle: Particles, factor: number): void {
    // The factor counts from the saved value, not from the present one: a saved 0.4 at factor 1.5
    // gives 0.6, whatever the particle holds now.
    const record = this.defaultSize.get(key)
    if (!record) return
    for (const property of bases) this.setBaseProperty(particle, record, property, factor)
    for (const [module, property] of properties) this.setModuleProperty(particle, record, module, property, factor)
    this.setPosition(particle.node, record, factor)
  }
  setBaseProperty(particle: Particles, record: SizeRecord, property: Base, factor: number): void {
    const entry = record.get(`${particle.node.name}_${property}`)
    if (entry) write(particle[property], entry, factor)
  }
  setModuleProperty(particle: Particles, record: SizeRecord, module: Module, property: string, factor: number): void {
    const entry = record.get(`${particle.node.name}_${module}_${property}`)
    const holder = entry && moduleOf(particle, module)
    if (!holder) return
    // Plain numbers and vectors have to be assigned on the module itself, while a range is changed
    // in place by `write`.
    if (entry.type === ValueType.Static) holder[property] = (entry.value as number) * factor
    else if (entry.type === ValueType.Vec3) holder[property] = times(entry.value as Vec3, factor)
    else write(holder[property], entry, factor)
  }
  setPosition(node: Node, record: SizeRecord | null | undefined, factor: number): void {
    // Having no record at all is logged as an error; a record that merely lacks this node is
    // passed over in silence.
    if (!record) {
      kv.error('设置粒子位置错误', node.name)
      return
    }
    const place = record.get(`${node.name}_position`)?.value as Vec3 | undefined
    if (place) node.setPos(place.x * factor, place.y * factor, place.z * factor)
  }
  setScale(node: Node, record: SizeRecord | null | undefined, factor: number): void {
    if (!record) {
      kv.error('设置粒子大小错误', node.name)
      return
    }
    const scale = record.get(`${node.name}_scale`)?.value as Vec3 | undefined
    if (!scale) return
    node.scaleX = scale.x * factor
    node.scaleY = scale.y * factor
    node.scaleZ = scale.z * factor
  }
}

const kinds = { one: ValueType.Constant, two: ValueType.Two, curve: ValueType.Curve }
const kindOf = ({ mode }: Range) => kinds[mode]
const moduleOf = (particle: Particles, module: Module) => particle[module] as Record<string, any> | null
const times = ({ x, y, z }: Vec3, k: number): Vec3 => ({ x: x * k, y: y * k, z: z * k })

/**
 * Gives a pair for two bounds and a single number otherwise. Of a curve only the multiplier is
 * taken, so its course stays as drawn.
 */
function read(range: Range, type: ValueType): Entry['value'] {
  if (type === ValueType.Two) return [range.constantMin, range.constantMax]
  return type === ValueType.Curve ? range.multiplier : range.constant
}

/**
 * The kind noted at saving decides which fields are written, not the present mode of the range.
 * Bounds saved as [0.2, 0.5] become 0.4 and 1 at factor 2.
 */
function write(range: Range, { type, value }: Entry, factor: number): void {
  if (type === ValueType.Two) {
    const [min, max] = value as [number, number]
    range.constantMin = min * factor
    range.constantMax = max * factor
  } else if (type === ValueType.Curve) range.multiplier = (value as number) * factor
  else range.constant = (value as number) * factor
}
