import { hover, Monster } from '#prefabs/kit/Figure'

/** A little devil that flies in its broken egg. */
export default (
  <Monster
    name="DanMo"
    shadow={0.34}
    clips={{ Idle: hover, Walk: hover }}
    look={{
      plan: 'thing',
      shape: 'egg',
      color: '#FFF1D6',
      top: '#FFFDF4',
      trim: '#D95A6E',
      wings: '#8E2F52',
      face: { eyes: 'angry', eyeSize: 0.85, brows: 'fierce', mouth: 'fangs', blush: false },
      headgear: [{ kind: 'horns', color: '#FFE3A8', length: 0.62 }],
    }}
  />
)
