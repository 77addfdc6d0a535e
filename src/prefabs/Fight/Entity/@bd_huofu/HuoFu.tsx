import { Monster } from '#prefabs/kit/Figure'

/** A burning paper charm that throws flames. */
export default (
  <Monster
    name="HuoFu"
    blow="cast"
    height={1.6}
    fire={[[0, 0.8, 0.4]]}
    look={{
      plan: 'thing',
      shape: 'charm',
      color: '#FFD65A',
      face: {
        eyes: 'angry',
        eyeSize: 0.95,
        eyeTurn: 19,
        brows: 'fierce',
        browColor: '#8E1D27',
        browWidth: 1.3,
        mouth: 'fangs',
        blush: false,
      },
      shoes: '#B22A30',
    }}
  />
)
