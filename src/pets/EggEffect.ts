import { Component, register } from '#engine'
import { gb } from '#game/gb'

/** An egg that hatches is heard. Its clip calls this. */
export class EggEffect extends Component {
  onCrack(): void {
    gb.AudioHelper.playEffect('egg_crack')
  }
  onLight(): void {
    gb.AudioHelper.playEffect('egg_light')
  }
}
register({ EggEffect })
