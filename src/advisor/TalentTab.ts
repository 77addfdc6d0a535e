import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { EventId, UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import { letSee } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import { redraw } from './redraw'
import { TalentCard } from './TalentCard'

const GUIDE = 'unlockTalent'
const ABOVE = 280 // of the guide's words, over the button
const typeOf = (id: string) => (id === '1' ? UnlockSystemType.TALENT_1 : UnlockSystemType.TALENT_2)

/** What the lord adds to his attacks. Each level costs a video. */
export class TalentTab extends UIBase {
  private list: Layouter | null = null

  /** They share the room that the page has. */
  override onEnable(): void {
    this.listen(this.part('List'), 'resize', () => this.list?.updateLayout())
  }

  draw(): void {
    this.list ??= this.fill()
    redraw(this.list, gb.memory.getJunshiTalents().length)
    this.checkTalentUnlockGuide()
  }
  private fill(): Layouter {
    const list = this.getChildComponent('List', Layouter)
    const taps = { unlock: (id: string) => this.unlock(id), upgrade: (id: string) => this.upgrade(id) }
    list.init({ onRender: (card, i) => card.get(TalentCard)!.draw(gb.memory.getJunshiTalents()[i]!, i, taps) })
    return list
  }

  /** The host counts who sees that a talent can rise. */
  expose(): void {
    const canRise = gb.memory
      .getJunshiTalents()
      .some(({ id, level }) => level > 0 && level < gb.Database.talent.getMaxLevel(id))
    if (canRise) kv.sdk.behavior.expose(Behavior.UPGRADE_TALENT)
  }

  /** Points at the first talent that waits to be learned, until that has been announced. */
  private checkTalentUnlockGuide(): void {
    const talents = gb.memory.getJunshiTalents()
    const index = talents.findIndex(({ usable, level }) => usable && level <= 0)
    const id = talents[index]?.id
    if (!id || gb.memory.isSysUnlockPoped(typeOf(id))) return
    if (gb.memory.showingNewbieGuide && gb.memory.showNewbieTag === GUIDE) return
    void gb.NewbieHelper.showNewbieWithArgs({
      node: this.list!.getItemNode(index)!.find('Unlock'),
      modelId: 'hero_01',
      text: kv.localization.getText('newbie_text_talent_unlock'),
      dialogPos: ABOVE,
      noCover: true,
      goesWithNode: true,
      tag: GUIDE,
      callback: () => {
        gb.AudioHelper.playTap()
        void this.unlock(id)
      },
    })
  }

  private async unlock(id: string): Promise<void> {
    void gb.NewbieHelper.hideNewbie()
    if (await gb.MiscHelper.markUnlockSysPoped(typeOf(id))) kv.event.emit(EventId.UNLOCK_TALENT)
    letSee() // another button stands there now
  }

  private async upgrade(id: string): Promise<void> {
    kv.sdk.behavior.click(Behavior.UPGRADE_TALENT)
    const claim = () => gb.Protocol.upgradeTalent(id)
    const answer = await claimByVideo(AdReason.UPGRADE_TALENT, Behavior.UPGRADE_TALENT, claim)
    if (!answer) return
    gb.memory.refresh(answer.info)
    if (!this.isValid || !this.node.activeInTree) return
    const index = gb.memory.getJunshiTalents().findIndex(talent => talent.id === id)
    gb.AudioHelper.playEffect('talent_unlock')
    this.list!.getItemNode(index)!.get(TalentCard)!.light(answer.to_level)
  }
}
register({ TalentTab })
