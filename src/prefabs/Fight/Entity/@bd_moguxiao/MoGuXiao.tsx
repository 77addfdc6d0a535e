import { Monster, summon, summonEnd } from '#prefabs/kit/Figure'

/** One of the small ones: it jumps out of the big one and lands on its feet. */
export default (
  <Monster
    name="MoGuXiao"
    height={0.95}
    body={[0.3, 0.7]}
    shadow={0.3}
    clips={{ Summon: summon, SummonEnd: summonEnd }}
    look={{
      plan: 'thing',
      shape: 'mushroom',
      color: '#FF9A3D',
      top: '#FFF0D8',
      face: { eyeSize: 0.9, brows: 'fierce', browLift: 18, mouth: 'round' },
      sizes: { Root: 0.68 },
    }}
  />
)
