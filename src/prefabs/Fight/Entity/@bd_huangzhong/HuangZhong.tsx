import { combo, Hero, moves, release, windUp } from '#prefabs/kit/Figure'

/** The old archer: white hair, red bronze, the sun on his back. */
export default (
  <Hero
    name="HuangZhong"
    blow="shoot"
    fire={[[-0.1, 0.75, 0.6]]}
    stance={{ 'HandR.rotY': 70 }}
    look={{
      skin: '#EFB58C',
      face: { eyes: 'closed', brows: 'fierce', browColor: '#FFFDF6', browWidth: 1.6, blush: false },
      beard: { kind: 'full', color: '#FFFDF6' },
      clothes: { kind: 'armour', color: '#D9663A', skirt: '#7E2F24', belt: '#FFC53A' },
      sleeves: '#7E2F24',
      cuffs: '#FFC53A',
      headgear: [
        { kind: 'hair', color: '#FFFDF6', tail: true },
        { kind: 'crest', color: '#E8452F', tip: '#FFC53A' },
        { kind: 'circlet' },
      ],
      back: [{ kind: 'quivers', color: '#7E2F24', trim: '#FFC53A', feathers: '#E8452F' }],
      weapon: { kind: 'bow', color: '#FFC53A' },
    }}
    clips={{
      Skill01: combo(1.133, [0.766, 'shoot']),
      Skill02Start: windUp('shoot', 0.6),
      Skill02Shoot: release('shoot', 0.4),
      Skill02Back: windUp('shoot', 0.26),
      Skill02End: moves([
        [0, { 'Body.scaleY': 0.86, 'ArmL.rotZ': 50, 'ArmR.rotZ': -50 }],
        [0.233, null],
      ]),
    }}
  />
)
