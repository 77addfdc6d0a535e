import { Pet } from '#prefabs/kit/Figure'

/** A flower fairy. */
export default (
  <Pet
    name="HuaXianZi"
    lands={0.5}
    glow={[[0, 1.2, 0]]}
    look={{
      upright: true,
      color: '#FFE3CF',
      belly: '#8FD86B',
      paws: '#8FD86B',
      face: { eyeColor: '#5A2350', eyeSize: 1.2, mouth: 'smile', blush: '#FF8FA8' },
      headgear: [{ kind: 'petals', color: '#FF7FB0', middle: '#FFD23A' }],
      back: [{ kind: 'butterfly', color: '#FF8FC8', tip: '#FFE27A' }],
    }}
  />
)
