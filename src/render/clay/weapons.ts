import { blades } from './blades'
import { poles } from './poles'

export const weapons = { ...poles, ...blades }
