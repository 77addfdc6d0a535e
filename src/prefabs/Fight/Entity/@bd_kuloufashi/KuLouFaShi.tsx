import { Monster } from '#prefabs/kit/Figure'

/** A skeleton that learned magic. */
export default (
  <Monster
    name="KuLouFaShi"
    blow="cast"
    height={1.75}
    fire={[[-0.25, 0.95, 0.45]]}
    look={{
      plan: 'person',
      skin: '#FFF6E2',
      muzzle: 'skull',
      face: { eyes: 'glowing', eyeColor: '#7CFFB0', eyeSize: 0.55, eyeTurn: 22, eyeLift: -4, blush: false },
      clothes: { kind: 'robe', color: '#4B3A8E', trim: '#7CE0B8' },
      hands: '#FFF6E2',
      headgear: [{ kind: 'wizard', color: '#4B3A8E', band: '#7CE0B8' }],
      weapon: { kind: 'wand', color: '#4FE0A0', tip: '#E0FFF0' },
      sizes: { Root: 0.95 },
    }}
  />
)
