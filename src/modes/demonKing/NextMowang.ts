import { register } from '#engine'
import { gb } from '#game/gb'
import { Countdown } from '#game/ui/Countdown'
import { ModelSlot } from '#game/ui/ModelSlot'
import { PopupBase } from '#game/ui/PopupBase'
import { KingSkills } from './KingSkills'
import { untilThen } from './MowangPrepare'

declare module '#game/ui/openPopup' {
  interface Popups {
    NextMowang: []
  }
}

/** The demon king who comes when this one leaves. */
export class NextMowang extends PopupBase {
  protected override coverSounds = false

  protected override draw(): void {
    const { next_id = '', t } = gb.memory.findActivityById('mwtz')!
    const { mowang, monster } = gb.Database
    this.write('Content/Title/Label', mowang.getName(next_id))
    this.write('Content/Words/Label', mowang.getWords(next_id))
    this.getChildComponent('Content/Stage/Time/Label', Countdown).begin(t, { format: untilThen })
    void this.getChildComponent('Content/Skills', KingSkills).show(next_id)
    const modelId = monster.getModel(mowang.getMonsterId(next_id)!)!
    void this.getChildComponent('Content/Stage/Model', ModelSlot).show({ modelId, scale: 80, withShadow: true })
  }
}
register({ NextMowang })
