import { localTurn, spoil, toLocal, toWorld, type Vec3, worldMatrix, worldTurn } from './matrix.ts'
import { Changed, Changing, mark } from './seam.ts'

/** Where a node stands, how it is turned and how large it is drawn: the half of it that knows nothing of components. */
export abstract class Place extends Changing {
  abstract _parent: Place | null
  abstract _children: Place[]
  _stale = true // the world matrix
  _world: Float64Array | null = null
  _x = 0
  _y = 0
  _z = 0
  _rotX = 0
  _rotY = 0
  _rotZ = 0
  _scaleX = 1
  _scaleY = 1
  _scaleZ = 1

  get x(): number {
    return this._x
  }
  set x(v: number) {
    if (v !== this._x) this.setPos(v, this._y)
  }
  get y(): number {
    return this._y
  }
  set y(v: number) {
    if (v !== this._y) this.setPos(this._x, v)
  }
  get z(): number {
    return this._z
  }
  set z(v: number) {
    if (v !== this._z) this.setPos(this._x, this._y, v)
  }
  /** z stays when left out. */
  setPos(x: number, y: number, z = this._z): void {
    this._x = x
    this._y = y
    this._z = z
    this.moved()
  }
  get pos(): Vec3 {
    return { x: this._x, y: this._y, z: this._z }
  }
  set pos(p: Vec3) {
    this.setPos(p.x, p.y, p.z)
  }
  get rotX(): number {
    return this._rotX
  }
  set rotX(v: number) {
    if (v === this._rotX) return
    this._rotX = v
    this.moved()
  }
  get rotY(): number {
    return this._rotY
  }
  set rotY(v: number) {
    if (v === this._rotY) return
    this._rotY = v
    this.moved()
  }
  get rotZ(): number {
    return this._rotZ
  }
  set rotZ(v: number) {
    if (v === this._rotZ) return
    this._rotZ = v
    this.moved()
  }
  get angle(): number {
    return this._rotZ
  }
  set angle(v: number) {
    this.rotZ = v
  }
  get rot(): Vec3 {
    return { x: this._rotX, y: this._rotY, z: this._rotZ }
  }
  set rot(r: Vec3) {
    this._rotX = r.x
    this._rotY = r.y
    this._rotZ = r.z
    this.moved()
  }
  get scaleX(): number {
    return this._scaleX
  }
  set scaleX(v: number) {
    if (v === this._scaleX) return
    this._scaleX = v
    this.moved()
  }
  get scaleY(): number {
    return this._scaleY
  }
  set scaleY(v: number) {
    if (v === this._scaleY) return
    this._scaleY = v
    this.moved()
  }
  get scaleZ(): number {
    return this._scaleZ
  }
  set scaleZ(v: number) {
    if (v === this._scaleZ) return
    this._scaleZ = v
    this.moved()
  }
  /** Reads x, sets all three. */
  get scale(): number {
    return this._scaleX
  }
  set scale(v: number) {
    if (v === this._scaleX && v === this._scaleY && v === this._scaleZ) return
    this._scaleX = this._scaleY = this._scaleZ = v
    this.moved()
  }
  get worldPos(): Vec3 {
    const m = worldMatrix(this)
    return { x: m[12]!, y: m[13]!, z: m[14]! }
  }
  set worldPos(p: Vec3) {
    this.pos = this._parent ? this._parent.toLocal(p) : p
  }
  get worldRot(): Vec3 {
    return worldTurn(this)
  }
  set worldRot(r: Vec3) {
    this.rot = this._parent ? localTurn(this._parent, r) : r
  }
  /** `out` takes the result in place of a new object; it may be `p`. */
  toWorld(p: Vec3, out: Vec3 = { x: 0, y: 0, z: 0 }): Vec3 {
    return toWorld(this, p, out)
  }
  /** Seen from the node's origin, which is its anchor point. */
  toLocal(p: Vec3, out: Vec3 = { x: 0, y: 0, z: 0 }): Vec3 {
    return toLocal(this, p, out)
  }
  private moved(): void {
    spoil(this)
    mark(this, Changed.Place)
  }
}
