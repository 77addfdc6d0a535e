import { sunWuKong } from '../@bd_sunwukong/SunWuKong'

/** His second skin: red fur, a night-blue vest. */
export default sunWuKong('SunWuKongRed', {
  fur: '#D9482B',
  vest: '#3A3480',
  trim: '#FFC53A',
  skirt: '#5E1425',
  plumes: '#FFC53A',
  cloud: '#FFB9A0',
})
