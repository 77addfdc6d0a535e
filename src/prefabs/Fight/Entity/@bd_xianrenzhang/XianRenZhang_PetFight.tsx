import { Pet } from '#prefabs/kit/Figure'

/** A cactus that walks about in its pot. */
export default (
  <Pet
    name="XianRenZhang"
    lands={0.5}
    look={{
      plan: 'thing',
      shape: 'cactus',
      color: '#3FA65A',
      top: '#8FDB6E',
      shoes: '#E8B95A',
      face: { eyeSize: 1.2, mouth: 'smile' },
      headgear: [{ kind: 'flower', color: '#FF6FA0' }],
    }}
  />
)
