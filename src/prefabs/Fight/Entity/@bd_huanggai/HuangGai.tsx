import { combo, Hero } from '#prefabs/kit/Figure'

/** An old admiral with a war drum on his back and two iron rods. */
export default (
  <Hero
    name="HuangGai"
    blow="smash"
    look={{
      skin: '#E9A679',
      face: { eyes: 'big', eyeSize: 0.72, brows: 'fierce', browColor: '#F4EFE6', browWidth: 1.5, blush: false },
      beard: { kind: 'full', color: '#F4EFE6' },
      clothes: { kind: 'armour', color: '#F0A63C', skirt: '#7A4A2C', belt: '#C7372F' },
      sleeves: '#7A4A2C',
      cuffs: '#F0A63C',
      headgear: [
        { kind: 'hair', color: '#E9E2D6' },
        { kind: 'bun', color: '#E9E2D6', band: '#C7372F' },
        { kind: 'circlet', color: '#C7372F' },
      ],
      back: [{ kind: 'drum', color: '#C7372F', trim: '#FFC53A' }],
      weapon: { kind: 'rods', color: '#8797AB' },
    }}
    clips={{ Skill02: combo(1.167, [0.616, 'smash']) }}
  />
)
