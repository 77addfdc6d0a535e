import { hover, Monster } from '#prefabs/kit/Figure'

/** A wasp with a poisoned sting. */
export default (
  <Monster
    name="DuFeng"
    shadow={0.34}
    clips={{ Idle: hover, Walk: hover }}
    look={{
      plan: 'thing',
      shape: 'wasp',
      color: '#FFC02E',
      top: '#FFE27A',
      face: { eyes: 'angry', eyeSize: 0.95, brows: 'fierce', mouth: 'fangs', blush: false },
    }}
  />
)
