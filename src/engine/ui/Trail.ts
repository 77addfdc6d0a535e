import { Component, register } from '../component.ts'

/** A fading line behind the node. */
export class Trail extends Component {
  seconds = 1
  width = 10
  color = '#ffffff'
  alpha = 255
}
register({ Trail })
