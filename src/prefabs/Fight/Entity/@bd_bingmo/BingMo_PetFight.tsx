import { Pet } from '#prefabs/kit/Figure'

/** A small terror of the glacier. */
export default (
  <Pet
    name="BingMo"
    glow={[
      [0, 1.1, 0.3],
      [0.4, 0.5, 0.1],
      [-0.4, 0.5, 0.1],
    ]}
    look={{
      upright: true,
      color: '#4F86D6',
      belly: '#D6F0FF',
      paws: '#2F5FA8',
      face: { eyes: 'angry', eyeSize: 0.95, brows: 'fierce', browColor: '#264A8A', mouth: 'fangs', blush: '#9FC8FF' },
      headgear: [{ kind: 'horns', color: '#E8F8FF', tip: '#FFFFFF', length: 1.05, width: 1.8 }],
      back: [{ kind: 'shards', color: '#8FD0FF', tip: '#FFFFFF' }],
    }}
  />
)
