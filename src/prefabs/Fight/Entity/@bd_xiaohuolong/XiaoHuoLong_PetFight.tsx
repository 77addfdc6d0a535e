import { hold, Pet, release, windUp } from '#prefabs/kit/Figure'

/** A baby of the fire dragon. */
export default (
  <Pet
    name="XiaoHuoLong"
    blow="spit"
    glow={[[0, 0.7, 0.7]]}
    clips={{ AttackStart: windUp('spit', 0.33), AttackLoop: hold('spit'), AttackEnd: release('spit', 0.3) }}
    look={{
      color: '#FF7A45',
      belly: '#FFE3A8',
      muzzle: 'dragon',
      face: { eyeSize: 1.2, eyeTurn: 25, eyeLift: 6, blush: '#FFC23A' },
      headgear: [{ kind: 'horns', color: '#FFE3A8', length: 0.8 }],
      back: [{ kind: 'leather', color: '#FFC23A', bone: '#E8552E', size: 0.6 }],
      spikes: '#FFC23A',
      tail: { color: '#FF7A45', tip: { color: '#FF8A2A', top: '#FFF08A', glow: 1 } },
    }}
  />
)
