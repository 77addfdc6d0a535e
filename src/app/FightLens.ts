import { Camera, Component, register, screen } from '#engine'

const HALF = 13 // metres from the middle to the upper edge at the design shape

/** On every screen the fight camera shows a metre as large as the design does. */
export class FightLens extends Component {
  static override needs = [Camera]

  override onLoad(): void {
    this.fit()
    screen.onResize(() => this.isValid && this.fit())
  }

  private fit(): void {
    this.node.get(Camera)!.height = (HALF * screen.h) / screen.design.h
  }
}
register({ FightLens })
