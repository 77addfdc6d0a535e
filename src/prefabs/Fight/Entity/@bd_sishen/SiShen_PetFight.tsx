import { Pet } from '#prefabs/kit/Figure'

/** The smallest of the reapers. */
export default (
  <Pet
    name="SiShen"
    blow="slash"
    lands={0.4}
    look={{
      upright: true,
      color: '#FFF6E2',
      belly: '#5B4A73',
      paws: '#FFF6E2',
      face: { eyeSize: 1.5, eyeTurn: 20, blush: '#FFB0C0', mouth: 'smile' },
      headgear: [{ kind: 'hood', color: '#4A3B62', trim: '#8E54DE' }],
      back: [
        { kind: 'cape', color: '#4A3B62', trim: '#8E54DE', collar: '#4A3B62' },
        { kind: 'scythe', color: '#C9D6E2', pole: '#8A5A3A' },
      ],
    }}
  />
)
