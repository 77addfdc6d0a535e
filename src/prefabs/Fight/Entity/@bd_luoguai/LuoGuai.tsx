import { appears, hidden, hides, Monster } from '#prefabs/kit/Figure'

/** A snail that hides in its shell. */
export default (
  <Monster
    name="LuoGuai"
    clips={{ IdleToHide: hides, Hide: hidden, HideToIdle: appears }}
    look={{
      plan: 'thing',
      shape: 'snail',
      color: '#7B55C7',
      top: '#C9A4F5',
      trim: '#9FD86B',
      accent: '#FFD25A',
      face: { eyes: 'none', mouth: 'smile', eyeLift: -2 },
    }}
  />
)
