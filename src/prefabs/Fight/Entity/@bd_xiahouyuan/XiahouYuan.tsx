import { Hero, release, windUp } from '#prefabs/kit/Figure'

/** A fast archer in green and sand, a full quiver on his back. */
export default (
  <Hero
    name="XiahouYuan"
    blow="shoot"
    fire={[
      [-0.1, 0.75, 0.6],
      [0, 0.9, 0.6],
    ]}
    stance={{ 'HandR.rotY': 70 }}
    look={{
      skin: '#F2BC93',
      face: { eyes: 'angry', eyeSize: 0.85, brows: 'fierce', blush: false },
      clothes: { kind: 'vest', color: '#8BA84A', trim: '#FFE0A0', skirt: '#5F4630' },
      sleeves: '#5F4630',
      cuffs: '#FFC53A',
      wide: 0.6,
      headgear: [{ kind: 'tiger', color: '#FFA62E', stripes: '#5A3A2E' }],
      back: [{ kind: 'quiver', color: '#8A4B2C', trim: '#FFC53A', feathers: '#FFF8EA' }],
      weapon: { kind: 'bow', color: '#C7372F' },
    }}
    clips={{
      Skill02Start: windUp('shoot', 0.6),
      Skill02Shoot: release('shoot', 0.3),
      Skill02Back: windUp('shoot', 0.16),
    }}
  />
)
