import { edged, emoji, icon, sign } from '../../../draw/icon'
import { place } from '../../../draw/svg'
import { star } from '../../../draw/things'

// Beside the numbers of a fight.
const mark = (name: string, colour: string) => ({
  w: 44,
  h: 44,
  svg: edged(place(sign(name, colour), 4, 4, 0.56), 2.5),
})

export default {
  life: mark('hearts', '#FF7A6A'),
  attack: mark('crossed-swords', '#FFE14A'),
  defend: mark('round-shield', '#7CC4FF'),
  critical: mark('bullseye', '#FFE14A'),
  atk_speed: mark('fast-arrow', '#BCEBFF'),
  speed: mark('running-shoe', '#BCEBFF'),
  star: icon(star, 44, 2.5),
  kill: icon(emoji('skull'), 84, 3),
  boom: icon(emoji('collision'), 110, 3),
}
