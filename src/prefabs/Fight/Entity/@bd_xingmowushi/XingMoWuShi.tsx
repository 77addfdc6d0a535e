import { combo, hold, Monster, release, windUp } from '#prefabs/kit/Figure'
import type { Weapon } from '#render/clay/row'

const weapon: Weapon = { kind: 'meteor', color: '#4A2F7A', pole: '#40304A', tip: '#E07AFF' }

/** He fell from a star, and is still angry about it. */
export default (
  <Monster
    name="XingMoWuShi"
    height={4}
    body={[0.76, 2.6]}
    shadow={1}
    stance={{ 'HandR.rotZ': 30, 'ArmR.rotZ': -10 }}
    falls={1.77}
    fire={[
      [0, 0.4, 1.6],
      [0, 1.1, 1.1],
      [0, 0.2, 1.2],
    ]}
    anchors={{ WeaponAnchor: 0.8 }}
    clips={{
      Attack: combo(0.8, [0.44, 'maul']),
      Skill01Start: windUp('guard', 0.167),
      Skill01Loop: hold('guard', 'raised'),
      Skill01End: release('guard', 0.367),
      Skill02: combo(3.333, [1.8, 'call'], [2.6, 'maul']),
    }}
    look={{
      plan: 'person',
      skin: '#FFC53A',
      face: {
        eyes: 'angry',
        eyeSize: 1,
        brows: 'fierce',
        browColor: '#3A2238',
        browWidth: 2,
        mouth: 'teeth',
        blush: '#FF8A5C',
      },
      clothes: { kind: 'armour', color: '#3F5FC8', skirt: '#26305F', belt: '#FF8FD8' },
      sleeves: '#26305F',
      cuffs: '#FF8FD8',
      hands: '#FFC53A',
      headgear: [{ kind: 'star', color: '#FFC53A', tip: '#FFE98A' }, { kind: 'plaster' }],
      back: [{ kind: 'blaze', color: '#5B2FA0', tip: '#E07AFF' }],
      weapon,
      sizes: { Root: 1.9, Head: 0.86, Body: 1.2, ArmL: 1.3, ArmR: 1.3 },
    }}
  >
    <mesh name="WeaponGlow" shape={{ make: 'aura', weapon, color: '#A02FD0' }} material="glow" part="HandR" />
  </Monster>
)
