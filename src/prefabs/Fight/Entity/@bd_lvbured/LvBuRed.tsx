import { lvBu } from '../@bd_lvbu/LvBu'

/** His second skin: red armour, a night-blue cape. */
export default lvBu('LvBuRed', {
  armour: '#E23E3A',
  skirt: '#5E1425',
  sleeves: '#33264F',
  plumes: '#FFC53A',
  cape: '#3A3480',
})
