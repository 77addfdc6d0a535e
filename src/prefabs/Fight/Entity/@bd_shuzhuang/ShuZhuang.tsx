import { Monster } from '#prefabs/kit/Figure'

/** An old stump that spits seeds. */
export default (
  <Monster
    name="ShuZhuang"
    blow="spit"
    falls={1.28}
    height={1.5}
    fire={[[0, 0.75, 0.55]]}
    look={{
      plan: 'thing',
      shape: 'stump',
      color: '#9C6240',
      face: {
        eyes: 'glowing',
        eyeColor: '#C8FF6A',
        brows: 'fierce',
        browColor: '#5F3826',
        browWidth: 1.5,
        mouth: 'round',
        blush: false,
      },
    }}
  />
)
