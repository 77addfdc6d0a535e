import { Pet } from '#prefabs/kit/Figure'

/** An imp of embers. */
export default (
  <Pet
    name="YanMo"
    look={{
      upright: true,
      color: '#B2362A',
      belly: '#FFB52E',
      paws: '#7A2430',
      face: {
        eyes: 'big',
        eyeColor: '#7A2430',
        eyeSize: 0.8,
        brows: 'fierce',
        browColor: '#5A1F28',
        mouth: 'fangs',
        blush: '#FF8A2A',
      },
      headgear: [
        { kind: 'fires', color: '#FF7A2A', tip: '#FFE98A' },
        { kind: 'horns', color: '#5A1F28', length: 0.62 },
      ],
      tail: { color: '#B2362A', radius: 0.05, tip: { color: '#FF8A2A', top: '#FFF08A', glow: 1 } },
    }}
  />
)
