import { combo, Hero } from '#prefabs/kit/Figure'

/** The thunder god in his ring of drums. */
export default (
  <Hero
    name="LeiShen"
    blow="smash"
    fire={[[-0.25, 0.75, 0.5]]}
    height={1.9}
    look={{
      skin: '#6FA8E8',
      muzzle: 'beak',
      mask: '#FFC53A',
      face: {
        eyes: 'angry',
        brows: 'fierce',
        browColor: '#FFF1C9',
        browWidth: 1.5,
        blush: false,
        eyeLift: 2,
      },
      clothes: { kind: 'vest', color: '#F5A13B', trim: '#FFF1C9', skirt: '#2558A8' },
      sleeves: '#6FA8E8',
      cuffs: '#FFC53A',
      wide: 0.5,
      headgear: [{ kind: 'circlet' }, { kind: 'flame', color: '#FFE14A', tip: '#FFFBE0' }],
      back: [{ kind: 'drums', color: '#2558A8', trim: '#FFC53A' }],
      weapon: { kind: 'hammer' },
    }}
    clips={{ Skill02: combo(1.287, [0.582, 'call']) }}
  />
)
