import { emoji, icon } from '../../draw/icon'
import { chest, coin, gem, paw, star } from '../../draw/things'

// Tasks of the challenge pass, by their type.
export default {
  1: icon(emoji('crossed-swords')),
  2: icon(gem),
  3: icon(emoji('performing-arts')),
  4: icon(emoji('ogre')),
  5: icon(emoji('collision')),
  6: icon(emoji('high-voltage')),
  7: icon(star),
  9: icon(emoji('water-wave')),
  10: icon(chest()),
  11: icon(emoji('flexed-biceps')),
  12: icon(emoji('hourglass-done')),
  13: icon(emoji('compass')),
  14: icon(coin),
  15: icon(emoji('shield')),
  16: icon(paw),
}
