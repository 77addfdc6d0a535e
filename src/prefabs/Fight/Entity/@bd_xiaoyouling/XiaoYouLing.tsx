import { Monster } from '#prefabs/kit/Figure'

/** A small ghost with a paper charm on its forehead. */
export default (
  <Monster
    name="XiaoYouLing"
    look={{
      plan: 'thing',
      shape: 'ghost',
      color: '#7FC4E8',
      top: '#E6FAFF',
      face: { eyeSize: 1.25, blush: '#FFA3C0' },
      headgear: [{ kind: 'paper', lift: 0.12 }],
    }}
  />
)
