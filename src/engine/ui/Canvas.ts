import { Component, register } from '../component.ts'

/** A layer of the interface: it fills the screen, its origin is the middle. */
export class Canvas extends Component {
  order = 0 // below 0: under the 3D picture
}
register({ Canvas })
