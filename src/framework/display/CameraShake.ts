import { Component, register, type Vec3 } from '#engine'
import { notYet } from '../notYet'

/** Shakes its node for a while. */
export class CameraShake extends Component {
  shaking = false
  origin: Vec3 = { x: 0, y: 0, z: 0 }

  shake(_seconds = 0.6, _amplitude = 0.02): void {
    notYet()
  }
}
register({ CameraShake })
