import { Camera, Component, register, screen } from '#engine'

/** Shows more height on taller screens, so that the design's width stays in view. */
export class FitCamera extends Component {
  static override needs = [Camera]

  defaultOrthoHeight = 50 // the camera's own from the start on

  override onLoad(): void {
    this.defaultOrthoHeight = this.node.get(Camera)!.height
    this.fit()
    screen.onResize(() => this.isValid && this.fit())
  }

  /** A screen on its side counts as if it stood upright. */
  fit(): void {
    const { design, hostW, hostH } = screen
    const shape = Math.max(hostW, hostH) / Math.min(hostW, hostH)
    this.node.get(Camera)!.height = (this.defaultOrthoHeight * shape * design.w) / design.h
  }
}
register({ FitCamera })
