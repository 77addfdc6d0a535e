import { edged, emoji, icon, sign } from '../../../draw/icon'
import { path, place } from '../../../draw/svg'
import { star } from '../../../draw/things'

// Beside the numbers of a fight.
const mark = (name: string, colour: string) => ({
  w: 44,
  h: 44,
  svg: edged(place(sign(name, colour), 4, 4, 0.56), 2.5),
})

// stands out beside the largest numbers
const burst = 'M28 4L34 19L49 10L42 25L56 30L42 35L49 50L34 43L28 56L22 43L7 50L14 35L0 30L14 25L7 10L22 19Z'

export default {
  life: mark('hearts', '#FF7A6A'),
  attack: mark('crossed-swords', '#FFE14A'),
  defend: mark('round-shield', '#7CC4FF'),
  critical: { w: 56, h: 58, svg: path(burst, '#FFE14A', { line: '#B4231F', width: 5 }) },
  atk_speed: mark('fast-arrow', '#BCEBFF'),
  speed: mark('running-shoe', '#BCEBFF'),
  star: icon(star, 44, 2.5),
  kill: icon(emoji('skull'), 84, 3),
  boom: icon(emoji('collision'), 110, 3),
}
