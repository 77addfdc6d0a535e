import { combo, hold, Monster, release, sinks, windUp } from '#prefabs/kit/Figure'

/** The queen of the snakes, and her choir. */
export default (
  <Monster
    name="NaJia"
    blow="cast"
    height={4.1}
    body={[0.76, 2.6]}
    shadow={1.3}
    stance={{ 'HandR.rotZ': 12 }}
    fire={[
      [-0.9, 2.4, 0.6],
      [0, 1.6, 1],
      [-0.84, 6.2, -1.8],
    ]}
    anchors={{ WeaponPoint: 1.7 }}
    clips={{
      Die: sinks(),
      Skill01: combo(2.333, [0.66, 'call'], [1.5, 'cast']),
      Skill02Start: windUp('call', 1.87),
      Skill02Loop: hold('call', 'raised'),
      Skill02End: release('call', 0.4),
    }}
    look={{
      plan: 'person',
      skin: '#F6E2FF',
      face: { eyes: 'angry', eyeSize: 1, eyeColor: '#8E2F6A', brows: 'fierce', mouth: 'fangs', blush: '#FF8FB0' },
      clothes: { kind: 'scales', color: '#A56BE0', belly: '#FFE9C8', width: 0.3 },
      sleeves: '#F6E2FF',
      cuffs: '#FFC53A',
      wide: 0.2,
      stand: { kind: 'coil', color: '#A56BE0', belly: '#FFE9C8', tip: '#4FD3B4' },
      headgear: [{ kind: 'hair', color: '#4B2A78' }, { kind: 'crown' }],
      back: [{ kind: 'cobras', color: '#7A3FB0', belly: '#FFE9C8', trim: '#FF8FC0' }],
      weapon: { kind: 'trident', orb: '#6FD8FF' },
      sizes: { Root: 1.9, Head: 0.85, Body: 1.1 },
    }}
  />
)
