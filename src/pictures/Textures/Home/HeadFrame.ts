import { emoji, icon } from '../../draw/icon'
import { box, place } from '../../draw/svg'
import { cloud } from '../../draw/things'

/** A frame around an avatar of 72, with an ornament that may stand out. */
const frame = (colour: string, ornament = '') =>
  icon(box(10, 10, 44, 44, 11, 'none', { line: colour, width: 4.5 }) + ornament, 100)

export default {
  plain: frame('#E7C78F'),
  jade: frame('#4FD3B4'),
  cloud: frame('#FFF4DE', place(cloud, 2, 41, 0.34) + place(cloud, 41, 41, 0.34)),
  crown: frame('#FFC53A', place(emoji('crown'), 19, -2, 0.4)),
  peach: frame('#FF9E86', place(emoji('cherry-blossom'), 42, 1, 0.32) + place(emoji('cherry-blossom'), 3, 43, 0.26)),
  dragon: frame('#E8452F', place(emoji('dragon-face'), 19, -2, 0.42)),
}
