import { icon } from '../../../draw/icon'
import { key } from '../../../draw/things'

export default {
  box_key: icon(key, 48),
  box_key_gray: icon(`<g opacity=".3">${key}</g>`, 48, 0),
}
