import { Pet } from '#prefabs/kit/Figure'

/** It carries the moon on its head. */
export default (
  <Pet
    name="YeMo"
    lands={0.26}
    look={{
      upright: true,
      color: '#4B3A8E',
      belly: '#8E7AD6',
      paws: '#2F2560',
      face: { eyes: 'glowing', eyeColor: '#FFE14A', eyeSize: 1.25, mouth: 'fangs', blush: '#B46BE0' },
      headgear: [{ kind: 'crescent', color: '#FFE9A8', tip: '#FFFFFF' }],
      back: [{ kind: 'leather', color: '#6A4FC0', bone: '#2F2560', size: 0.6 }],
    }}
  />
)
