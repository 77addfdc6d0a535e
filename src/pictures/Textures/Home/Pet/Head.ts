import { icon } from '../../../draw/icon'
import { place, stroke } from '../../../draw/svg'
import { egg } from '../../../draw/things'

const question = stroke('M-8 -8Q-7 -19 2 -18Q12 -16 9 -7Q6 -1 1 2V6M1 15V16', '#8E54DE', 7)

export default {
  // any pet
  random: icon(egg('#F4EEFF', '#C7B2F0', '#F4EEFF') + place(question, 31, 34, 1.05), 110, 3),
}
