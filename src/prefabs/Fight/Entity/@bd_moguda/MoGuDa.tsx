import { dying, Monster } from '#prefabs/kit/Figure'

/** A mushroom that falls apart into small ones. */
export default (
  <Monster
    name="MoGuDa"
    clips={{ Dying: dying }}
    look={{
      plan: 'thing',
      shape: 'mushroom',
      color: '#E8503A',
      top: '#FFF0D8',
      face: { eyes: 'angry', eyeSize: 0.75, brows: 'fierce', browLift: 16, mouth: 'fangs' },
    }}
  />
)
