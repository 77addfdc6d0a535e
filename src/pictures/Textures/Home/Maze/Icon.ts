import { emoji, icon } from '../../../draw/icon'
import { disc, place, stroke } from '../../../draw/svg'
import { bolt, key, soul, stall } from '../../../draw/things'

// What waits on a stone of the maze.
const spiral = 'M32 34a4 4 0 1 1 4-5a11 11 0 1 1-15 9a19 19 0 1 1 30 4a25 25 0 0 1-34 11'

export default {
  boss: icon(disc(32, 32, 31, '#8E1D27') + disc(32, 32, 25, '#5E1425') + place(emoji('ogre'), 11, 11, 0.66), 110),
  energy: icon(bolt, 96),
  key: icon(key, 96),
  shop: icon(stall, 104),
  relic: icon(emoji('amphora'), 104),
  soul: icon(soul, 96),
  spring: icon(emoji('fountain'), 104),
  eddy: icon(disc(32, 32, 30, '#0F6B5F') + stroke(spiral, '#6FE0C4', 6), 150, 3),
}
