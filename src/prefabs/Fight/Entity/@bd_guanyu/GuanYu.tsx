import { combo, Hero } from '#prefabs/kit/Figure'

/** Green robe, long beard, the crescent glaive. */
export default (
  <Hero
    name="GuanYu"
    stance={{ 'HandR.rotY': 62 }}
    look={{
      skin: '#E58A66',
      face: { eyes: 'closed', brows: 'fierce', browWidth: 1.2, blush: false },
      beard: { kind: 'long' },
      clothes: { kind: 'robe', color: '#2E9E6B', trim: '#FFC53A' },
      headgear: [{ kind: 'turban', color: '#2E9E6B', trim: '#FFC53A' }],
      back: [
        { kind: 'cape', color: '#1C7A55', trim: '#FFC53A' },
        { kind: 'scroll', color: '#F2CF86', trim: '#E8452F' },
      ],
      weapon: { kind: 'glaive' },
    }}
    clips={{
      Skill01: combo(2.1, [0.58, 'slash'], [0.848, 'backhand'], [1.11, 'slash']),
      Skill02: combo(1, [0.4, 'smash']),
    }}
  />
)
