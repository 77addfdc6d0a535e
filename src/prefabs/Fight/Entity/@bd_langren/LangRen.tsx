import { combo, Monster } from '#prefabs/kit/Figure'

/** The wolfman; his roar drives the others on. */
export default (
  <Monster
    name="LangRen"
    blow="slash"
    clips={{ Skill02: combo(1, [0.37, 'call']) }}
    height={1.6}
    look={{
      plan: 'person',
      skin: '#7A86A8',
      muzzle: 'wolf',
      mask: '#E6EAF4',
      hands: '#7A86A8',
      shoes: '#5B6588',
      face: { eyes: 'glowing', eyeColor: '#FFD23A', brows: 'fierce', browColor: '#4A5478', blush: false, eyeLift: 4 },
      clothes: { kind: 'fur', color: '#7A86A8', belly: '#E6EAF4' },
      sleeves: '#7A86A8',
      cuffs: '#B5413A',
      wide: 0.4,
      headgear: [{ kind: 'ears', shape: 'cat', color: '#7A86A8', inner: '#FF9DAE' }],
      tail: { color: '#7A86A8', radius: 0.11, taper: 0.5 },
      weapon: { kind: 'claws' },
      sizes: { Root: 1.08 },
    }}
  />
)
