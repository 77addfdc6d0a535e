import { icon } from '../../../draw/icon'
import { figure } from '../../../draw/portrait'
import { place, stroke } from '../../../draw/svg'
import { egg } from '../../../draw/things'
import type { Portrait } from '../../../picture'

const question = stroke('M-8 -8Q-7 -19 2 -18Q12 -16 9 -7Q6 -1 1 2V6M1 15V16', '#8E54DE', 7)

/** By the names of their figures, in the order of their ids. What is tall needs a higher window. */
const pets: [name: string, y?: number, half?: number][] = [
  ['XiaoHuoLong'],
  ['DiYuQuan'],
  ['YanMo'],
  ['HuoFa'],
  ['MengMa'],
  ['BingGuiHu'],
  ['BingJingLing'],
  ['BingMo'],
  ['YeMo'],
  ['MoXie'],
  ['ShanDianMao'],
  ['SiShen'],
  ['HuaXianZi'],
  ['SenJingLing'],
  ['XianRenZhang'],
  ['TianShi'],
]

/** Fills the light part of a pet's card. */
const head = (name: string, y = 0.78, half = 0.56): Portrait => ({
  w: 108,
  h: 88,
  portrait: `${figure(name)}_PetFight`,
  clip: 'Idle',
  time: 0.2,
  yaw: -24,
  pitch: 8,
  x: 0.02,
  y,
  half,
})

export default {
  // any pet
  random: icon(egg('#F4EEFF', '#C7B2F0', '#F4EEFF') + place(question, 31, 34, 1.05), 110, 3),
  ...Object.fromEntries(pets.map((pet, i) => [i + 1, head(...pet)])),
}
