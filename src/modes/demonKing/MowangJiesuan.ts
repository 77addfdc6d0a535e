import { register } from '#engine'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { showPrizes } from '#game/ui/prizes'
import { receive } from '#game/ui/rewards'

declare module '#game/ui/openPopup' {
  interface Popups {
    MowangJiesuan: []
  }
}

const BLOOD = '3001'

/** The points that the player's place has brought when a demon king left. */
export class MowangJiesuan extends PopupBase {
  protected override coverCloses = false

  protected override draw(): void {
    const { id = '', score = 0, rank = 0, rank_id = '' } = gb.memory.activityData.mwjs ?? {}
    const { mowang, monster, item } = gb.Database
    for (const king of this.part('Content/Scene/Kings').children) king.active = king.name === id
    this.write('Content/Desc', monster.getName(mowang.getMonsterId(id)!), rank_id, rank + 1)
    showPrizes(this.part('Content/Rewards'), [{ type: 'item', id: BLOOD, cnt: score }], () => item.getName(BLOOD))
    onTap(this.part('Content/Get'), () => this.take())
  }

  private async take(): Promise<void> {
    const answer = await gb.Protocol.mwjsGetReward()
    if (!answer) return
    void receive(answer)
    void this.hide()
  }
}
register({ MowangJiesuan })
