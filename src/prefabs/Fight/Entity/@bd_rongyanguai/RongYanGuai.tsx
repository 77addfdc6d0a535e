import { combo, Monster } from '#prefabs/kit/Figure'

/** A small volcano with a large temper. */
export default (
  <Monster
    name="RongYanGuai"
    blow="smash"
    height={1.6}
    shadow={0.56}
    falls={1.333}
    fire={[[0, 0.3, 0.9]]}
    clips={{ Skill01: combo(1.333, [0.644, 'spit']) }}
    look={{
      plan: 'thing',
      shape: 'volcano',
      color: '#6B4458',
      top: '#9A6070',
      shoes: '#4A2F40',
      face: {
        eyes: 'glowing',
        eyeColor: '#FFE14A',
        brows: 'fierce',
        browColor: '#3A2238',
        browWidth: 1.6,
        mouth: 'teeth',
        blush: false,
      },
    }}
  />
)
