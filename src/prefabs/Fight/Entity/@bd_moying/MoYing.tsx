import { Monster } from '#prefabs/kit/Figure'

/** A shadow with horns. */
export default (
  <Monster
    name="MoYing"
    blow="slash"
    look={{
      plan: 'thing',
      shape: 'ghost',
      color: '#3A2A5E',
      top: '#7552B8',
      face: { eyes: 'glowing', eyeColor: '#FF5A7A', eyeSize: 1.2, blush: false },
      headgear: [{ kind: 'horns', color: '#7552B8', tip: '#D9B8FF', length: 0.9, width: 1.1 }],
    }}
  />
)
