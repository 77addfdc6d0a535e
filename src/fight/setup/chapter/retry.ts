import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import { attempt } from '../views'

const LEAVE = 0
const DIALOG = 'Dialog'

/** The next level could not be loaded. False: the player leaves, or could not be asked. */
export async function askToRetry(): Promise<boolean> {
  const { scope } = fight
  const answer = { button: -1 }
  const args = {
    titleId: 'load_res_fail_title',
    descId: 'fight_error',
    buttons: [
      { textId: 'dlg_btn_exit', style: 0 },
      { textId: 'dlg_btn_confirm', style: 2 },
    ],
    onButton: (button: number) => void (answer.button = button),
    disableBgClose: true,
  }
  const isOpen = () => kv.ui.getShowingByAny().includes(DIALOG)
  while (answer.button < 0) {
    const dialog = await attempt(kv.ui.show(kv.ui.popup, `Home/Popup/${DIALOG}`, DIALOG, args))
    if (dialog === null) return false
    await scope.until(() => answer.button >= 0 || !isOpen()) // another dialog may have taken its place
  }
  return answer.button !== LEAVE
}
