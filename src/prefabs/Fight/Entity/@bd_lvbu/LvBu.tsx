import { combo, Hero, hold, release } from '#prefabs/kit/Figure'

/** Violet armour, long plumes, the double halberd. */
export default (
  <Hero
    name="LvBu"
    fire={[
      [-0.2, 0.75, 0.55],
      [-0.2, 0.95, 0.7],
    ]}
    look={{
      face: { eyes: 'angry', eyeSize: 0.85, brows: 'fierce', browWidth: 1.3, blush: false },
      clothes: { kind: 'armour', color: '#9A5BE0', skirt: '#43245F', belt: '#FFC53A' },
      sleeves: '#B22A30',
      headgear: [
        { kind: 'helm', color: '#9A5BE0', plume: '#FFC53A' },
        { kind: 'plumes', color: '#E8452F' },
      ],
      back: [{ kind: 'cape', color: '#B22A30', trim: '#FFC53A', collar: '#E8D8C0' }],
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
