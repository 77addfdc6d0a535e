import { Monster } from '#prefabs/kit/Figure'

/** A poisonous spider. */
export default (
  <Monster
    name="DuZhiZhu"
    blow="spit"
    height={1.15}
    shadow={0.62}
    fire={[[0, 0.45, 0.6]]}
    look={{
      plan: 'thing',
      shape: 'spider',
      color: '#4B3A66',
      top: '#8257B8',
      trim: '#9CF05A',
      face: { eyes: 'glowing', eyeColor: '#B8FF5A', eyeSize: 1.1, mouth: 'fangs', blush: false, eyeLift: 8 },
      sizes: { Root: 0.85 },
    }}
  />
)
