import { edged, sign } from '../../../draw/icon'
import { place } from '../../../draw/svg'

// The advisor's skills, bright on a jade card.
const draw = (name: string) => ({ w: 84, h: 84, svg: edged(place(sign(name, '#FFF3B0'), 4, 4, 1.19), 2) })

export default {
  heal: draw('healing'),
  ice: draw('ice-bolt'),
  lava: draw('fire-wave'),
  lightning: draw('lightning-storm'),
}
