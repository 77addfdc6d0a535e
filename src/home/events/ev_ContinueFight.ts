import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { kv } from '#framework/kv'
import { EventId, EventManagerType } from '#game/constants'
import { gb } from '#game/gb'
import { gone } from '#game/ui/gone'
import type { Dialog } from '#game/views/Dialog'
import type { ChapterSettled } from '#shared/commands/chapters'
import type { SavedFight } from '#shared/fight'
import type { InfoChange } from '#shared/player'
import { EventBase } from './EventBase'

declare module '#framework/kv' {
  interface Custom {
    firstBackFight?: boolean // the first fight of all is gone on with
  }
}

const CONTINUE = 1 // place of the button
const REFUSALS = 3 // then there is nothing to go on with

/** The last fight was interrupted: the player goes on with it, or takes what it has yielded so far. */
export class ev_ContinueFight extends EventBase {
  private refusals = 0
  consumed = false // offered already, or another fight was begun since the log-in

  override getType(): EventManagerType {
    return EventManagerType.CONTINUE_FIGHT
  }
  override onEvent(id: string, payload: unknown): void {
    if (id === EventId.GOTO_BATTLE) this.consumed = true
    // only a log-in tells of one: another device may have taken the account in the middle of a fight
    if (id === EventId.AFTER_PLAYER_DATA_CHANGE && (payload as InfoChange).back_info) this.consumed = false
  }
  override canExecute(): boolean {
    if (this.consumed || !gb.memory.backInfo || !kv.network.isWsConnected()) return false
    return this.isHomeInSight() && !kv.custom.home!.atBattle
  }

  override async execute(): Promise<boolean | void> {
    this.consumed = true
    this.refusals = 0
    if (gb.NewbieHelper.newbieFight()) return
    note(FunnelStep.BACK_FIGHT_DIALOG)
    const dialog = await gb.UIHelper.showDialog({
      titleId: 'dlg_title_back_fight',
      descId: 'dlg_desc_back_fight',
      buttons: [
        { textId: 'dlg_btn_cancel', style: 0 },
        { textId: 'dlg_btn_confirm', style: 2 },
      ],
      disableBgClose: true,
      dontClose: true,
      onButton: (index, dialog) => void kv.custom.home!.begin(() => this.choose(index === CONTINUE, dialog)),
    })
    if (!dialog) this.consumed = false
    await gone(dialog)
    return !!dialog
  }

  /** After a refusal the dialog stays for another press. Without a line home is free, and he is asked again later. */
  private async choose(goesOn: boolean, dialog: Dialog): Promise<void> {
    dialog.enableButtons(false)
    const { backInfo } = gb.memory
    const answer = await gb.Protocol.stageBack(goesOn)
    if (!answer) {
      gb.memory.backInfo = backInfo // it still waits
      const isAway = !kv.network.isWsConnected()
      if (isAway) this.consumed = false
      if (isAway || ++this.refusals >= REFUSALS) void dialog.hide()
      else if (dialog.isValid) dialog.enableButtons(true)
      return
    }
    gb.memory.backInfo = null
    const result = goesOn ? this.goOn(answer.fight_data!, backInfo) : giveUp(answer.settle!)
    void dialog.hide()
    gb.memory.refresh(answer.info, true)
    await result // a fight that began while its view loads would end with it
  }

  private goOn(saved: SavedFight, backInfo: typeof gb.memory.backInfo): void {
    note(FunnelStep.BACK_FIGHT_DIALOG_YES)
    if (isFirstFight()) kv.custom.firstBackFight = true
    const home = kv.custom.home!
    home.goToBattle()
    const loaded = (error?: string) => {
      if (!error || !home.hasInited()) return // the next log-in tells of it anew
      // it still waits, and is offered again
      gb.memory.backInfo = backInfo
      this.consumed = false
      void gb.FightLoading.inst.backToHome(() => home.backToHome())
    }
    void gb.FightLoading.inst.continueChapter(saved, null, loaded)
  }
}

function giveUp(settled: ChapterSettled): Promise<unknown> {
  note(FunnelStep.CANCEL_FIGHT)
  note(FunnelStep.BACK_FIGHT_DIALOG_NO)
  return gb.MiscHelper.showSettled(settled)
}

const isFirstFight = () => gb.memory.getChallengedCnt() === 0
/** Only a player's very first steps are counted. */
const note = (step: FunnelStep) => isFirstFight() && void statFunnel(step)
