import { combo, Hero } from '#prefabs/kit/Figure'

/** The river monk: wild red hair, a basket of scrolls, the crescent spade. */
export default (
  <Hero
    name="ShaWuJing"
    look={{
      skin: '#7FA6C9',
      face: { eyes: 'angry', eyeSize: 0.9, brows: 'fierce', browColor: '#A8321E', browWidth: 1.4, blush: false },
      beard: { kind: 'bristle', color: '#C7472A' },
      clothes: { kind: 'robe', color: '#3F5F96', trim: '#E8B95A', belt: '#FFF1D6' },
      headgear: [{ kind: 'ring', color: '#FFC53A', hair: '#C7472A' }],
      back: [{ kind: 'basket', color: '#C98F4E', trim: '#7A4A2C' }],
      weapon: { kind: 'spade' },
    }}
    anchors={{ WeaponAnchor: 1.2 }}
    clips={{
      Skill01: combo(2.333, [0.68, 'slash'], [1.156, 'backhand'], [1.467, 'slash']),
      Skill02: combo(2.333, [0.4, 'whirl'], [0.832, 'slash'], [1.5, 'smash']),
    }}
  />
)
