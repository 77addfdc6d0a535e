import { Pet } from '#prefabs/kit/Figure'

/** A small angel. */
export default (
  <Pet
    name="TianShi"
    lands={0.66}
    look={{
      upright: true,
      color: '#FFE9D6',
      belly: '#FFFFFF',
      paws: '#FFE9D6',
      face: { eyeColor: '#5A3A2E', eyeSize: 1.15, mouth: 'smile', blush: '#FF9FB4' },
      headgear: [
        { kind: 'curls', color: '#FFC95A', tip: '#FFE9A0' },
        { kind: 'halo', color: '#FFD23A' },
      ],
      back: [{ kind: 'wings', color: '#FFFFFF', tip: '#DDEEFF' }],
    }}
  />
)
