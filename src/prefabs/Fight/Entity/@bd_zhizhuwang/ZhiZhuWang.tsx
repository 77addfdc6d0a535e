import { combo, Monster } from '#prefabs/kit/Figure'

/** The king of the spiders. */
export default (
  <Monster
    name="ZhiZhuWang"
    blow="spit"
    height={1.3}
    shadow={0.7}
    fire={[
      [0, 0.45, 0.6],
      [0, 0.9, -0.4],
    ]}
    clips={{ Skill01: combo(1, [0.35, 'spit']) }}
    look={{
      plan: 'thing',
      shape: 'spider',
      color: '#8E1D3A',
      top: '#E0455A',
      trim: '#FFC53A',
      face: { eyes: 'angry', eyeSize: 0.9, brows: 'fierce', mouth: 'fangs', blush: false, eyeLift: 8 },
      headgear: [{ kind: 'crown' }],
    }}
  />
)
