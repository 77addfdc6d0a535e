import { arsenal } from './arsenal'
import { blades } from './blades'
import { poles } from './poles'

export const weapons = { ...poles, ...blades, ...arsenal }
