import { combo, Monster } from '#prefabs/kit/Figure'

/** A poisonous flower with three mouths. */
export default (
  <Monster
    name="DuTengHua"
    blow="spit"
    height={1.75}
    clips={{ Skill02: combo(0.833, [0.35, 'spit']) }}
    fire={[
      [0, 0.95, 0.5],
      [0.6, 0.85, 0.35],
      [-0.6, 0.85, 0.35],
      [0, 1.35, 0.2],
      [0.6, 1.05, 0.1],
      [-0.6, 1.05, 0.1],
    ]}
    look={{
      plan: 'thing',
      shape: 'vine',
      color: '#A43FA0',
      top: '#E07AD0',
      trim: '#4FA04A',
      face: { eyes: 'glowing', eyeColor: '#D8FF6A', mouth: 'teeth', blush: false, eyeLift: 10 },
    }}
  />
)
