import { Hero, windUp } from '#prefabs/kit/Figure'

/** The dancer: pink silk, long ribbons, a lantern. */
export default (
  <Hero
    name="DiaoChan"
    blow="cast"
    look={{
      skin: '#FFE3CF',
      face: { eyeSize: 1.15, eyeColor: '#5A2350', mouth: 'smile', blush: '#FF8FA8' },
      clothes: { kind: 'robe', color: '#FF8DB4', trim: '#FFF8EA', belt: '#8B5BD6', width: 0.4 },
      wide: 1.35,
      headgear: [
        { kind: 'hair', color: '#3F2A55', long: true, fringe: true },
        { kind: 'bun', color: '#3F2A55', band: '#FFC53A', pin: true },
        { kind: 'flower', color: '#FF5F8D' },
      ],
      back: [{ kind: 'ribbon', color: '#8B5BD6', tip: '#FFD1E2' }],
      weapon: { kind: 'lantern', color: '#FF8FB0' },
    }}
    clips={{ Skill02: windUp('call', 1) }}
  />
)
