import { hold, Monster, release, sinks, windUp } from '#prefabs/kit/Figure'

type Place = [x: number, y: number, z: number]
const mouths: Place[] = [
  [0, 1.1, 0.45],
  [0.54, 0.85, 0.55],
  [-0.54, 0.85, 0.55],
]

/** Three heads that agree on nothing but fire. */
export default (
  <Monster
    name="SanTouShe"
    blow="spit"
    height={1.75}
    shadow={0.8}
    fire={[...mouths, ...mouths, ...mouths.map(([x, , z]): Place => [x, 0, z + 0.1])]}
    clips={{
      Die: sinks(),
      Skill01Start: windUp('spit', 0.37),
      Skill01Loop: hold('spit'),
      Skill01End: release('spit', 0.5),
    }}
    look={{
      plan: 'thing',
      shape: 'hydra',
      color: '#3EA65A',
      top: '#8FDB6E',
      face: { eyes: 'none', blush: false },
    }}
  />
)
