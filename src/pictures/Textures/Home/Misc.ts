import { emoji, icon } from '../../draw/icon'
import { place } from '../../draw/svg'
import { film } from '../../draw/things'

export default {
  ad: icon(film, 48, 2),
  ignore_ad: icon(emoji('ticket') + place(film, 16, 16, 0.5), 48, 2), // a pass in place of the video
}
