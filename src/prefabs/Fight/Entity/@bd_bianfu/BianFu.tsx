import { hover, Monster } from '#prefabs/kit/Figure'

/** A round bat. */
export default (
  <Monster
    name="BianFu"
    shadow={0.34}
    clips={{ Idle: hover, Walk: hover }}
    look={{
      plan: 'thing',
      shape: 'bat',
      color: '#5B4A86',
      top: '#8C74C4',
      trim: '#A86BD6',
      face: { eyes: 'glowing', eyeColor: '#FFD23A', mouth: 'fangs', blush: false },
    }}
  />
)
