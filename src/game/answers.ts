// What the framework can't do without the game.
import { hooks } from '#framework/hooks'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { showDialog, showToast, TOAST } from './helpers/ui/popups'

export function answerFramework(): void {
  hooks.showToast = text => void showToast(text)

  hooks.isCovered = () => !!kv.custom.showingLoading || kv.ui.getShowingByNode(kv.ui.loading).length > 0
  hooks.viewLate = path => {
    if (path !== TOAST) void showToast(kv.localization.getText('load_res_slow'))
  }
  // one place for all buttons whose view can't be opened; a missing toast could only be told by itself
  hooks.viewMissing = path => {
    if (path !== TOAST) void showToast(kv.localization.getText('load_res_fail_again'))
  }

  hooks.askToLeave = leave => {
    if (!gb.memory.canUseDialog) return
    void gb.AudioHelper.playTap()
    void showDialog({
      descId: 'android_exit_text',
      buttons: [
        { textId: 'android_exit_confirm', style: 0 },
        { textId: 'android_exit_cancel', style: 2 },
      ],
      disableBgClose: true,
      onButton: index => index === 0 && leave(),
    })
  }
}
