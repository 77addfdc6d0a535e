import { Monster } from '#prefabs/kit/Figure'

/** A sprite of time: an hourglass that throws its sand. */
export default (
  <Monster
    name="ShiGuangJingLing"
    blow="spit"
    falls={0.633}
    height={1.5}
    fire={[[0, 0.85, 0.5]]}
    look={{
      plan: 'thing',
      shape: 'hourglass',
      color: '#2E8F86',
      face: { eyeSize: 0.95, eyeLift: 2, brows: 'fierce', mouth: 'round', blush: '#FFB0B8' },
    }}
  />
)
