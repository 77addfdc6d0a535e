import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { Label, register } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { showPlace } from '#game/parts/showPlace'
import { Busy } from '#game/ui/Busy'
import { Countdown } from '#game/ui/Countdown'
import { claimByVideo } from '#game/ui/claimByVideo'
import { explain } from '#game/ui/explain'
import { KeptView } from '#game/ui/KeptView'
import { ModelSlot } from '#game/ui/ModelSlot'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { unfought } from '#game/unfought'
import type { InfoChange } from '#shared/player'
import { KingSkills } from './KingSkills'

declare module '#game/ui/openPopup' {
  interface Popups {
    MowangPrepare: []
  }
}

const DAYS = ['mw_zb_day', 'mw_zb_hour', 'mw_zb_minute', 'mw_zb_second']
const LEFT = '#56E600'
const NONE = '#E72540'

/** How long a king stays, or until he comes. */
export const untilThen = (left: number): string => gb.TimeHelper.formatCountDown(left, DAYS)

/** Before a fight with the demon king: who he is, and what the player has done to him so far. */
export class MowangPrepare extends KeptView {
  private offer: Offer | null = null
  private _uid = '' // of this showing

  private get brief() {
    return gb.memory.findActivityById('mwtz')!
  }

  override async init(): Promise<void> {
    const busy = new Busy()
    onTap(this.part('Top/Info'), () => explain('mwtz'))
    onTap(this.part('Top/Next'), () => openPopup('NextMowang'))
    onTap(this.part('Low/Buttons/Back'), () => this.kill())
    onTap(this.part('Low/Buttons/Rank'), () => openPopup('MowangRank'))
    onTap(this.part('Low/Buttons/Challenge'), () => this.challenge(), { busy })
    onTap(this.part('Low/Buttons/GetPoint'), () => this.getPoint(), { busy })
  }

  override onEnable(): void {
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.catchUp, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }
  /** The next king has come, or a new day with its challenges. */
  private catchUp({ activity }: InfoChange): void {
    if (activity && this.hasInited()) this.drawAll()
  }

  protected override draw(): void {
    this._uid = kv.util.makeLocalUUID()
    this.drawAll()
  }
  private drawAll(): void {
    const { mw, t } = this.brief
    // the way back from a fight leads here in any case
    if (!mw) {
      this.kill()
      return
    }
    const { mowang } = gb.Database
    this.write('Top/Title/Label', mowang.getName(mw))
    this.write('Low/Words/Label', mowang.getWords(mw))
    this.getChildComponent('Top/Time/Label', Countdown).begin(t, { format: untilThen })
    void this.getChildComponent('Top/Skills', KingSkills).show(mw)
    void this.getChildComponent('Low/Model', ModelSlot).show({ modelId: mowang.getModel(mw), scale: 120, z: -500 })
    this.drawDamage()
    this.drawButtons()
  }

  private drawDamage(): void {
    const { rank = -1, dmg = '0', ndmg = '0' } = this.brief
    const shown = { NotChallenged: rank < 0, Best: rank >= 0, First: rank === 0 }
    const climbing = { Current: rank > 0, Reach: rank > 0, Promotion: rank > 0, Lines: rank > 0 }
    for (const [name, on] of Object.entries({ ...shown, ...climbing })) this.part(`Low/Damage/${name}`).active = on
    this.write('Low/Damage/Best/Value', kv.util.numberWithCommas(dmg))
    this.write('Low/Damage/First/Points/Label', this.pointsFor(1))
    this.write('Low/Damage/Reach', kv.util.numberWithCommas(ndmg))
    this.drawPlace('Current', rank)
    this.drawPlace('Promotion', rank - 1)
  }
  private drawPlace(name: string, place: number): void {
    const path = `Low/Damage/${name}`
    showPlace(this.part(`${path}/Place`), place)
    this.write(`${path}/Points/Label`, kv.util.numberWithCommas(this.pointsFor(place + 1)))
  }
  private pointsFor(rank: number): number {
    return gb.Database.mowang_reward.getRewardScore(this.brief.rid!, rank)
  }

  private drawButtons(): void {
    const { id, remain, max } = this.brief
    const canFight = remain > 0 || unfought.has(id)
    this.write('Low/Buttons/Count/Label', remain, max)
    this.getChildComponent('Low/Buttons/Count/Label', Label).color = canFight ? LEFT : NONE
    this.part('Low/Buttons/Challenge').active = canFight
    this.part('Low/Buttons/GetPoint').active = !canFight
    this.offer = canFight ? null : new Offer(Behavior.MOWANG_TICKET)
  }

  /** It comes back after the fight, or when that doesn't load. */
  private async challenge(): Promise<void> {
    if (await kv.custom.home?.mowangFightBegin()) void this.hide()
  }

  private async getPoint(): Promise<void> {
    this.offer?.take(Behavior.MOWANG_TICKET)
    const claim = () => gb.Protocol.mowangGetPoint(this._uid)
    const answer = await claimByVideo(AdReason.MOWANG_TICKET, Behavior.MOWANG_TICKET, claim)
    gb.memory.refresh(answer?.info)
  }
}
register({ MowangPrepare })
