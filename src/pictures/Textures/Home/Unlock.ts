import { emoji, icon } from '../../draw/icon'
import { coin, medal, paw } from '../../draw/things'

/** What has just opened, large. */
export default Object.fromEntries(
  [
    medal,
    emoji('glowing-star'),
    emoji('scroll'),
    coin,
    emoji('compass'),
    emoji('ogre'),
    emoji('crossed-swords'),
    emoji('triangular-flag'),
    paw,
  ].map((drawing, i) => [i, icon(drawing, 240, 5)]),
)
