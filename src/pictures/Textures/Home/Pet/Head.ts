import { icon } from '../../../draw/icon'
import { figure } from '../../../draw/portrait'
import { place, stroke } from '../../../draw/svg'
import { egg } from '../../../draw/things'
import type { Portrait } from '../../../picture'

const question = stroke('M-8 -8Q-7 -19 2 -18Q12 -16 9 -7Q6 -1 1 2V6M1 15V16', '#8E54DE', 7)

/** By their ids in the table. What is tall needs a higher window. */
const pets: [id: string, figure: string, y?: number, half?: number][] = [
  ['1', 'XiaoHuoLong'],
  ['2', 'DiYuQuan'],
  ['3', 'YanMo'],
  ['4', 'HuoFa'],
  ['5', 'MengMa'],
  ['6', 'BingGuiHu'],
  ['7', 'BingJingLing'],
  ['8', 'BingMo'],
  ['9', 'YeMo'],
  ['10', 'MoXie'],
  ['11', 'ShanDianMao'],
  ['12', 'SiShen'],
  ['13', 'HuaXianZi'],
  ['14', 'SenJingLing'],
  ['15', 'XianRenZhang'],
  ['16', 'TianShi'],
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
  ...Object.fromEntries(pets.map(([id, ...pet]) => [id, head(...pet)])),
}
