import { Animation, type Clip, Mesh, type Prefab, type Shape } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import type { BackPiece, Face } from '#render/clay/row'
import { idle } from './figure/clips'
import { type Pose, swings } from './figure/moves'

type Look = Shape & { face?: Face; back?: BackPiece[] }

interface Part {
  of: Prefab // a hero or a guest
  size: number // units a metre
  yaw?: number
  face?: Face // what differs from his own
  back?: BackPiece[] // in place of what he carries there
  pose?: Pose // he breathes in it
  clip?: Clip // else
  more?: Record<string, Clip> // for a screen to play
  unarmed?: boolean
}

/** Somebody on the interface, with his feet at the given place, seen a little from above. */
export function Actor({
  of,
  size,
  yaw = 0,
  face,
  back,
  pose = {},
  clip = held(pose),
  more,
  unarmed,
  ...place
}: NodeAttrs & Part) {
  const own = shapeOf(of)
  const shape = (face || back) && { ...own, face: { ...own.face, ...face }, back: back ?? own.back }
  return (
    <mesh scale={size} rotX={8} {...place}>
      <node rotY={yaw}>
        <node from={of}>
          <node name="HitRoot">
            <node name="Shadow" active={false} />
            <mesh name="AnimationRoot" {...(shape && { shape })}>
              <Animation clips={{ Idle: clip, ...more }} />
              {unarmed && <node name="Weapon" active={false} />}
            </mesh>
          </node>
        </node>
      </node>
    </mesh>
  )
}

/** Several who stand before and behind each other, by `z`. */
export const Group = (p: NodeAttrs) => <mesh {...p} />

/** A clip in which a figure holds a pose and breathes. */
function held(pose: Pose): Clip {
  const still = Object.entries(pose).map(([what, value]) => [
    what,
    [
      [0, value],
      [idle.length, value],
    ],
  ])
  return { ...idle, tracks: { ...idle.tracks, ...Object.fromEntries(still) } }
}

function shapeOf(figure: Prefab): Look {
  const below = (node: Prefab, name: string) => node.children.find(child => child.name === name)!
  const body = below(below(figure, 'HitRoot'), 'AnimationRoot')
  return body.parts.find(({ part }) => part === Mesh)!.props['shape'] as Look
}

/** The pose of a figure that sits on the ground, tired or beaten. */
export const sits: Pose = {
  'Root.y': -0.1,
  'LegL.rotX': -77,
  'LegR.rotX': -77,
  'LegL.z': 0.16,
  'LegR.z': 0.16,
  'Body.rotX': -6,
  'ArmL.rotX': -17,
  'ArmL.rotZ': 20,
  'ArmR.rotX': -17,
  'ArmR.rotZ': -20,
  'Head.rotX': 7,
  'Head.rotZ': 11,
}

/** A clip in which a figure throws up both arms. */
export const cheers = swings(0.9, turn => {
  const w = Math.sin(turn * 2 * Math.PI)
  return {
    'Body.y': 0.06 * Math.abs(w),
    'Body.rotZ': 3 * w,
    'ArmR.rotZ': -100 + 8 * w,
    'HandR.rotZ': 93,
    'ArmL.rotZ': 112 + 8 * w,
    'Head.rotX': -7,
    'Head.rotZ': 3 * w,
  }
})
