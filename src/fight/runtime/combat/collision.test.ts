/*
 * Checks the geometry of hits on small scenes with hand-picked numbers: where a model's shapes end
 * up, when two shapes meet, what lies in a polygon, and where a fast or a lobbed shot passes.
 * Small helpers build the bodies. The tables for shapes and for the arrow ask each scene twice,
 * once flat on the ground and once with height, so a row shows which of the two decides.
 */
import { expect, test } from 'vitest'
import type { ColliderEntry } from '../types'
import { BezierCurve } from './BezierCurve'
import { CollisionHelper } from './CollisionHelper'
import { Collider, ICylinder, ISphere } from './collision'

const at = (x: number, y: number, z: number) => ({ x, y, z })
/**
 * `pos` is the lowest point of the shape as seen from the body; a Box takes `raidus` as half its
 * edge.
 */
const entry = (type: ColliderEntry['type'], raidus: number, height = 0, pos = at(0, 0, 0)) => ({
  type,
  raidus,
  height,
  pos,
})
/**
 * The place is that of the body, so balls and boxes have their centre one radius higher: a Box of
 * 1 at y 0 reaches from 0 to 2.
 */
const collider = (type: ColliderEntry['type'], pos: [number, number, number], raidus: number, height = 0) =>
  new Collider(at(...pos), 1, [entry(type, raidus, height)])

test('a model’s shapes stand on their lowest points and grow with the body', () => {
  const body = new Collider(at(9, 9, 9), 1, [
    entry('Sphere', 0.5, 0, at(0, 1, 0)),
    entry('Cylinder', 0.5, 2, at(1, 0, 0)),
    entry('Box', 0.5),
  ])
  // Scale 2 also stretches the offsets. The ball's lowest point is at 0 + 1 · 2 = 2, and its
  // radius of 0.5 · 2 = 1 puts the centre at 3. The old place (9, 9, 9) must leave no trace.
  body.update(at(10, 0, 20), 2)
  expect(body.colliders).toMatchObject([
    { x: 10, y: 3, z: 20, radius: 1 },
    { x: 12, y: 0, z: 20, radius: 1, height: 4 },
    { x: 10, y: 1, z: 20, edge: 2 },
  ])
  // The config's offset of −0.5 and the radius added by `update` cancel out, so a bullet is
  // centred on its own place.
  const bullet = new Collider(at(1, 2, 3), 1, Collider.getBulletColliderConfig(0.5))
  expect(bullet.colliders).toMatchObject([{ x: 1, y: 2, z: 3, radius: 0.5 }])
})

const ball = (x: number, y: number, z: number, r: number) => new ISphere(x, y, z, r)
const drum = (x: number, y: number, z: number, r: number, h: number) => new ICylinder(x, y, z, r, h)
const { isSphereSphere, isSphereCylinder, isCylinderCylinder, isSphereCollider, isCylinderCollider } = CollisionHelper

// Flat, touching is not enough: two radii of 0.5 at distance 1 miss. In height it is: a ball with
// its centre at 4 and radius 1 meets a drum that ends at 3.
test.each<[string, (ignoreHeight: boolean) => boolean, onGround: boolean, inSpace: boolean]>([
  ['balls that just touch', h => isSphereSphere(ball(0, 0, 0, 0.5), ball(1, 0, 0, 0.5), h), false, false],
  ['balls over each other', h => isSphereSphere(ball(0, 0, 0, 1), ball(0, 3, 0.5, 1), h), true, false],
  ['a ball high over a drum', h => isSphereCylinder(ball(0, 4.5, 0, 1), drum(0, 0, 0, 1, 3), h), true, false],
  ['a ball that touches its top', h => isSphereCylinder(ball(0, 4, 0, 1), drum(0, 0, 0, 1, 3), h), true, true],
  ['a ball under it', h => isSphereCylinder(ball(0, -2, 0, 1), drum(0, 0, 0, 1, 3), h), true, false],
  ['drums, one on the other', h => isCylinderCylinder(drum(0, 0, 0, 1, 2), drum(0, 2, 0, 1, 2), h), true, true],
  ['drums with air between', h => isCylinderCylinder(drum(0, 5, 0, 1, 2), drum(0, 2, 0, 1, 2), h), true, false],
  ['a ball at a box’s corner', h => isSphereCollider(ball(2, 0, 2, 1), collider('Box', [0, 0, 0], 1), h), false, false],
  ['a ball at a box’s side', h => isSphereCollider(ball(1.9, 9, 0, 1), collider('Box', [0, 0, 0], 1), h), true, false],
  ['a drum in a box', h => isCylinderCollider(drum(0, 1, 0, 1, 1), collider('Box', [0, 0, 0], 1), h), true, true],
  ['a drum and a ball', h => isCylinderCollider(drum(0, 3, 0, 1, 1), collider('Sphere', [1, 0, 0], 1), h), true, false],
  [
    'two bodies by one of their shapes',
    h => {
      // The small ball at x −5 is out of reach, so the drum alone must decide. It ends at height
      // 1, while the other body's ball begins at 2.
      const two = new Collider(at(0, 0, 0), 1, [entry('Sphere', 0.1, 0, at(-5, 0, 0)), entry('Cylinder', 1, 1)])
      return CollisionHelper.isColliderCollider(two, collider('Sphere', [1, 2, 0], 1), h)
    },
    true,
    false,
  ],
  [
    'two boxes side by side',
    h => CollisionHelper.isColliderCollider(collider('Box', [0, 0, 0], 1), collider('Box', [2, 0, 0], 1), h),
    false,
    false,
  ],
])('%s', (_, meet, onGround, inSpace) => {
  expect([meet(true), meet(false)]).toEqual([onGround, inSpace])
})

// an arrow that points along +x, with a notch at (1, 0)
const arrow = [at(0, 0, -2), at(4, 0, 0), at(0, 0, 2), at(1, 0, 0)]

// The rows at z 0 are level with the corners at x 1 and x 4, where counting crossed edges easily
// goes wrong.
test.each([
  // x, z      → inside
  [2, 0, true],
  [0.5, 0, false], // in the notch, level with two corners
  [0.5, 1.5, true],
  [-1, 0, false],
  [4.1, 0, false],
])('(%d, %d) in the arrow: %s', (x, z, inside) => {
  expect(CollisionHelper.pointInPolygon(arrow, { x, z })).toBe(inside)
})

// Beyond an end the distance runs to that end: from (4, 4) to (1, 0) it is 5, where an endless
// line would give 4.
test.each([
  // point, line → metres
  [[0, 1], [-1, 0, 1, 0], 1],
  [[4, 4], [-1, 0, 1, 0], 5], // beyond its end
  [[-4, 4], [-1, 0, 1, 0], 5],
  [[3, 4], [0, 0, 0, 0], 5], // no line at all
])('%j is %j · %d away', ([x = 0, z = 0], [ax = 0, az = 0, bx = 0, bz = 0], distance) => {
  expect(CollisionHelper.pointLineDistance({ x, z }, { x: ax, z: az }, { x: bx, z: bz })).toBeCloseTo(distance)
})

test.each<[string, Collider, onGround: boolean, from1To2: boolean]>([
  ['a ball inside, below', collider('Sphere', [3, -1.5, 0], 1), true, false],
  ['a ball outside that reaches in', collider('Sphere', [-0.5, 1, 1.9], 0.6), true, true],
  ['a ball outside', collider('Sphere', [-0.5, 1, 1.9], 0.4), false, false],
  ['a drum whose top is the lower side', collider('Cylinder', [3, 0, 0], 0.1, 1), true, true],
  ['a drum above', collider('Cylinder', [3, 2.5, 0], 0.1, 1), true, false],
  ['a box that only a side cuts', collider('Box', [4.5, 1, 0], 1), true, true],
  ['a box in the notch', collider('Box', [0.2, 1, 0], 0.2), false, false],
])('%s against the arrow', (_, body, onGround, from1To2) => {
  expect(CollisionHelper.isPolygonCollider(arrow, body, 1, 2)).toBe(onGround)
  // Without the last argument height is ignored, as the call above expects.
  expect(CollisionHelper.isPolygonCollider(arrow, body, 1, 2, false)).toBe(from1To2)
})

test.each<[string, [number, number, number], [number, number, number], hits: boolean]>([
  ['through it at one go', [0, 0, 10], [0, 0, -10], true],
  ['past it', [1, 0, 10], [1, 0, -10], false],
  ['sideways, on one line', [-10, 0, 0.2], [10, 0, 0.2], true],
  ['high above it', [0, 5, 10], [0, 5, -10], false],
])('a fast shot flies %s', (_, from, to, hits) => {
  // Both ends lie 10 m out, so a test of the end points alone would miss the ball.
  expect(CollisionHelper.rayCast(at(...from), at(...to), 0.3, collider('Sphere', [0, 0, 0], 0.5), false)).toBe(hits)
})

test('a lobbed shot starts and lands where it should', () => {
  // The middle point only bends the curve: with its height of 4 the shot peaks at 2.
  const curve = new BezierCurve(at(0, 0, 0), at(2, 4, 1), at(4, 0, 2))
  expect([0, 0.5, 1].map(t => curve.getPos(t))).toEqual([at(0, 0, 0), at(2, 2, 1), at(4, 0, 2)])
})
