import { icon } from '../../../draw/icon'
import { path, place, stroke } from '../../../draw/svg'
import { egg } from '../../../draw/things'

/** An egg in its nest: 0 the ordinary one, 1 to 4 those of the four kinds in turn. */
const nest = (shell: string) =>
  icon(
    place(shell, 9, 2, 0.72) +
      path('M4 36Q32 52 60 36Q58 62 32 62Q6 62 4 36z', '#D9A75E') +
      stroke('M8 44Q32 57 56 42M11 52Q32 61 53 50M3 38L14 46M61 37L50 46', '#A8743A', 2.5),
    190,
    4,
  )

export default {
  0: nest(egg()),
  1: nest(egg('#FF8A5A', '#E8503A', '#FFE27A')),
  2: nest(egg('#7CC4FF', '#3F86E0', '#E6F4FF')),
  3: nest(egg('#9BE07F', '#4FAE4A', '#FFF4DE')),
  4: nest(egg('#C79BFF', '#8E54DE', '#FFE27A')),
}
