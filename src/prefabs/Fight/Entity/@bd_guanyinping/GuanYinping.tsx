import { Hero, hold, release, windUp } from '#prefabs/kit/Figure'

/** The daughter of a great general: jade green, with a big bow and a ball of lightning. */
export default (
  <Hero
    name="GuanYinping"
    blow="cast"
    fire={[
      [-0.25, 0.75, 0.5],
      [0, 1.9, 0.2],
    ]}
    look={{
      skin: '#FFE3CF',
      face: { eyeSize: 1.12, eyeColor: '#1F4A44', brows: 'calm', mouth: 'smile', blush: '#FF8FA8' },
      clothes: { kind: 'vest', color: '#4FD3B4', trim: '#FFF8EA', skirt: '#127766' },
      sleeves: '#FFF8EA',
      cuffs: '#F7699B',
      wide: 0.7,
      headgear: [
        { kind: 'hair', color: '#3A2B3F', fringe: true, tail: true },
        { kind: 'flower', color: '#F7699B' },
      ],
      back: [{ kind: 'bow', color: '#F7699B', trim: '#FFC53A' }],
      weapon: { kind: 'wand', color: '#8E54DE', tip: '#E9D2FF' },
    }}
    clips={{
      Skill02Start: windUp('call', 0.3),
      Skill02Loop: hold('call', 'raised'),
      Skill02End: release('call', 1.73),
    }}
  />
)
