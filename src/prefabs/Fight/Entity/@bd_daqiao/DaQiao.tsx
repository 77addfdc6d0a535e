import { Hero, hold, release, windUp } from '#prefabs/kit/Figure'

/** The elder sister: sky blue, loops of hair, a paper parasol. */
export default (
  <Hero
    name="DaQiao"
    blow="cast"
    fire={[[-0.25, 0.75, 0.5]]}
    height={1.85}
    look={{
      skin: '#FFE3CF',
      face: { eyeSize: 1.12, eyeColor: '#2B3F6E', mouth: 'smile', blush: '#FF9FB4' },
      clothes: { kind: 'robe', color: '#9BD8F5', trim: '#FFF8EA', belt: '#F7699B', width: 0.4 },
      wide: 1.3,
      headgear: [{ kind: 'hair', color: '#5A3A2E', fringe: true, loops: true, long: true }],
      back: [{ kind: 'ribbon', color: '#F7699B', tip: '#FFF1F5' }],
      weapon: { kind: 'parasol', color: '#F7699B', tip: '#FFF1E0' },
    }}
    clips={{
      Skill02Start: windUp('call', 0.388),
      Skill02Loop: hold('call', 'raised'),
      Skill02End: release('call', 0.323),
    }}
  />
)
