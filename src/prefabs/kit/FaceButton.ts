import { Button, register, Sprite } from '#engine'

/** A button that looks pressed while a finger holds it: its picture is flat, and what stands on it sinks by `lip`. */
export class FaceButton extends Button {
  lip = 0
  private up: string | null = null // the picture to return to while it is down

  protected override pressed(down: boolean): void {
    const face = this.node.get(Sprite)
    if (!face || down === (this.up !== null)) return
    for (const child of this.node.children) child.y -= down ? this.lip : -this.lip
    if (down) {
      this.up = face.frame
      face.frame += '_down'
    } else {
      if (face.frame === `${this.up}_down`) face.frame = this.up! // else it was given another one meanwhile
      this.up = null
    }
  }
}
register({ FaceButton })
