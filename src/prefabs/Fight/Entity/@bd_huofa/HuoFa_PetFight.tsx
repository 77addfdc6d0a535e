import { Pet } from '#prefabs/kit/Figure'

/** A candle that learned its own trick. */
export default (
  <Pet
    name="HuoFa"
    glow={[
      [0, 1.5, 0],
      [0.36, 0.5, 0.1],
      [-0.36, 0.5, 0.1],
    ]}
    look={{
      upright: true,
      color: '#FFF1D6',
      belly: '#FFFDF4',
      paws: '#FFD9A0',
      face: { eyeSize: 1.15, mouth: 'smile', blush: '#FF9C6E' },
      headgear: [{ kind: 'wizard', color: '#D9402F', band: '#FFC53A', lit: '#FF8A2A' }],
      back: [
        { kind: 'wisps', color: '#FF7A2A', tip: '#FFF08A' },
        { kind: 'cape', color: '#D9402F', trim: '#FFC53A', collar: '#FFC53A' },
      ],
    }}
  />
)
