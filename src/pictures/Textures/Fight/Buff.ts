import { edged, sign } from '../../draw/icon'
import { disc, path, place } from '../../draw/svg'

const ink = '#3A2238'

/** A small badge: what has befallen a fighter. */
const badge = (name: string, ground: string) => ({
  w: 48,
  h: 48,
  svg: disc(24, 24, 21.5, ground, { line: ink, width: 3.5 }) + place(sign(name, '#FFF8EA'), 8, 8, 0.5),
})
const arrow = (d: string, colour: string) => ({ w: 32, h: 32, svg: edged(path(d, colour), 3) })

export default {
  attack: badge('crossed-swords', '#E8452F'),
  haste: badge('running-shoe', '#3E8BE0'),
  fury: badge('enrage', '#F5872B'),
  shield: badge('cracked-shield', '#7A6D93'),
  curse: badge('death-skull', '#5B2FA0'),
  up: arrow('M16 4L28 17H21V28H11V17H4Z', '#7BE05C'),
  down: arrow('M16 28L4 15H11V4H21V15H28Z', '#FF6A50'),
}
