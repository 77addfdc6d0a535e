import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register, tween } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { claimByVideo } from '#game/ui/claimByVideo'
import { ModelSlot } from '#game/ui/ModelSlot'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { receive } from '#game/ui/rewards'

interface MonsterArgs {
  monsterId: string
  canGetDiamond: boolean
}
declare module '#game/ui/openPopup' {
  interface Popups {
    TujianMonsterInfo: [args: MonsterArgs]
  }
}

const FADE = 0.23 // seconds
const MODEL = { scale: 236, eulerAngles: { x: 8, y: -16, z: 0 } }

/** A monster that the player has met; its diamonds cost a video. */
export class TujianMonsterInfo extends PopupBase<MonsterArgs> {
  protected override popsIn = false
  protected override popsOut = false

  override onDestroy(): void {
    kv.event.emit(EventId.CLOSE_TUJIAN_MONSTER)
  }

  protected override draw(): void {
    const { monsterId, canGetDiamond } = this.args
    const { monster, common } = gb.Database
    const model = this.getChildComponent('Content/Model', ModelSlot)
    void model.show({ modelId: monster.getModel(monsterId), ...MODEL })
    this.write('Content/Name', monster.getName(monsterId))
    this.write('Content/Desc/Label', monster.getDesc(monsterId))
    this.write('Content/Diamond/Label', common.getTujianDiamond())
    for (const name of ['Diamond', 'Button']) this.part(`Content/${name}`).active = canGetDiamond
    if (canGetDiamond) {
      onTap(this.part('Content/Button'), () => this.claim())
      kv.sdk.behavior.expose(Behavior.TUJIAN_DIAMOND)
    }
    this.node.opacity = 0
    tween(this.node).to(FADE, { opacity: 255 }).start()
  }

  private async claim(): Promise<void> {
    const { monsterId } = this.args
    kv.sdk.behavior.click(Behavior.TUJIAN_DIAMOND)
    const send = () => gb.Protocol.getTujianRewards(monsterId)
    const answer = await claimByVideo(AdReason.TUJIAN_DIAMOND, Behavior.TUJIAN_DIAMOND, send)
    if (!answer) return
    void receive(answer, { origin: 'tujian' })
    void this.hide()
    kv.event.emit(EventId.TUJIAN_GET_REWARD, monsterId)
  }
}
register({ TujianMonsterInfo })
