import { emoji, icon } from '../../draw/icon'
import * as things from '../../draw/things'

/** What things cost: small, so with a stronger line than `Home/Item`. */
const small = (thing: string) => icon(thing, 40, 3)

export default {
  gold: small(things.coin),
  gem: small(things.gem),
  tili: small(emoji('peach')),
  medal: small(things.medal),
  jingshi: small(things.stone),
  xinghun: small(things.soul),
  hammer: small(emoji('hammer')),
  energy: small(things.bolt),
  blood: small(emoji('drop-of-blood')),
  ticket: small(emoji('ticket')),
}
