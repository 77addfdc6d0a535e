import { combo, Hero, hold, release } from '#prefabs/kit/Figure'

interface Colours {
  armour: string
  skirt: string
  sleeves: string
  plumes: string
  cape: string
}

/** Armour, long plumes, the double halberd, in the colours of a skin. */
export const lvBu = (name: string, { armour, skirt, sleeves, plumes, cape }: Colours) => (
  <Hero
    name={name}
    fire={[
      [-0.2, 0.75, 0.55],
      [-0.2, 0.95, 0.7],
    ]}
    look={{
      face: { eyes: 'angry', eyeSize: 0.85, brows: 'fierce', browWidth: 1.3, blush: false },
      clothes: { kind: 'armour', color: armour, skirt, belt: '#FFC53A' },
      sleeves,
      headgear: [
        { kind: 'helm', color: armour, plume: '#FFC53A' },
        { kind: 'plumes', color: plumes },
      ],
      back: [{ kind: 'cape', color: cape, trim: '#FFC53A', collar: '#E8D8C0' }],
      weapon: { kind: 'halberd' },
    }}
    anchors={{ WeaponAnchor: 1.2 }}
    clips={{
      Skill01: combo(2, [1.25, 'whirl'], [1.41, 'smash']),
      Skill02Start: combo(2.055, [0.7, 'whirl'], [1.3, 'whirl'], [2.05, 'thrust']),
      Skill02Shoot: hold('thrust'),
      Skill02End: release('thrust', 0.72),
    }}
  />
)

export default lvBu('LvBu', {
  armour: '#9A5BE0',
  skirt: '#43245F',
  sleeves: '#B22A30',
  plumes: '#E8452F',
  cape: '#B22A30',
})
