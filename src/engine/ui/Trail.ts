import { Component, register } from '../component.ts'
import { Changed, mark } from '../seam.ts'
import { settings } from './settings.ts'

/** A fading line behind the node. */
export class Trail extends Component {
  declare seconds: number // until a point has faded
  declare width: number
  declare color: string
  declare alpha: number
}
settings(Trail, { seconds: 1, width: 10, color: '#ffffff', alpha: 255 }, trail => mark(trail.node, Changed.Look))
register({ Trail })
