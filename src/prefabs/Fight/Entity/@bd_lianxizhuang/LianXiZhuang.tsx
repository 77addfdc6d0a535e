import { Monster, spins } from '#prefabs/kit/Figure'

/** A training post that hits back at last. */
export default (
  <Monster
    name="LianXiZhuang"
    blow="whirl"
    height={1.6}
    falls={0.5}
    clips={{ Skill02: spins(1, 3) }}
    look={{
      plan: 'thing',
      shape: 'dummy',
      color: '#C98A5E',
      face: {
        eyes: 'angry',
        eyeSize: 0.8,
        eyeTurn: 24,
        brows: 'fierce',
        browColor: '#6B3F2A',
        browWidth: 1.4,
        mouth: 'teeth',
        blush: false,
      },
    }}
  />
)
