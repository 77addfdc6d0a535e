import { emoji, icon } from '../../draw/icon'
import { film } from '../../draw/things'

export default {
  ad: icon(film, 48, 2),
  ignore_ad: icon(emoji('ticket'), 48, 2), // a pass in place of the video
}
