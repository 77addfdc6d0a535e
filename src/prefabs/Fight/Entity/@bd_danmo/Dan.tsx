import { Monster, shake, spawn } from '#prefabs/kit/Figure'

/** What is left of a DanMo: it shakes, and hatches again. */
export default (
  <Monster
    name="Dan"
    height={1.2}
    body={[0.3, 0.7]}
    shadow={0.38}
    clips={{ Spawn: spawn, Shake: shake }}
    look={{
      plan: 'thing',
      shape: 'egg',
      color: '#FFF1D6',
      top: '#FFFDF4',
      accent: '#D95A6E',
      face: { eyes: 'none', blush: false },
    }}
  />
)
