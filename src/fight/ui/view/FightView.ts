import { register } from '#engine'
import { FightViewBase } from './FightViewBase'

/** Over the fights of a chapter. */
export class FightView extends FightViewBase {}
register({ FightView })
