import { Monster } from '#prefabs/kit/Figure'

/** The king of the ghosts. */
export default (
  <Monster
    name="YouLingWang"
    blow="cast"
    falls={0.633}
    height={1.75}
    fire={[[0, 0.85, 0.55]]}
    look={{
      plan: 'thing',
      shape: 'ghost',
      color: '#5F86D6',
      top: '#D8ECFF',
      face: { eyes: 'angry', eyeSize: 1.2, brows: 'fierce', blush: '#9FB8FF' },
      headgear: [{ kind: 'crown' }],
      sizes: { Root: 1.15 },
    }}
  />
)
