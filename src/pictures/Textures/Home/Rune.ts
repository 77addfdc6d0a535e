import { bare, sign } from '../../draw/icon'

// Signs on rune plates, whose colour is the rune's grade.
const signs = {
  dragon: 'dragon-head',
  tiger: 'tiger-head',
  turtle: 'turtle',
  eagle: 'eagle-head',
  yinyang: 'yin-yang',
  flame: 'flame',
  wave: 'wave-crest',
  mountain: 'mountains',
  whirlwind: 'whirlwind',
  leaf: 'maple-leaf',
  moon: 'moon',
  sun: 'sun',
  drum: 'drum',
  lotus: 'lotus',
  bell: 'ringing-bell',
}

export default Object.fromEntries(Object.entries(signs).map(([name, icon]) => [name, bare(sign(icon, '#FFF7DE'))]))
