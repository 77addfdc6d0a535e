// What the service tells without being asked.
import { host } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { gone } from '#game/ui/gone'
import type { DialogArgs } from '#game/views/Dialog'

const NOTICE: DialogArgs = {
  titleId: 'dinghao_title',
  descId: 'dinghao_desc',
  buttons: [{ textId: 'dlg_btn_confirm', style: 2 }],
  disableBgClose: true,
}

export function dispatch(name: string, _data?: unknown): void {
  if (name === 'dinghao') void loseAccount()
}

/** Another device has logged in: this one stays away until the player wants it back. */
async function loseAccount(): Promise<void> {
  gb.memory.beenDinghao = true
  kv.network.wsClear()
  // the notice may be missing, or hidden behind the loading screen; the way on must not be
  const canTell = gb.memory.canUseDialog && !kv.custom.showingLoading
  const notice = canTell ? await gb.UIHelper.showDialog(NOTICE) : null
  if (notice) {
    notice.node.parent = kv.ui.alert // above guides and popups that come after it
    await gone(notice)
  }
  await waitForPlayer()
  if (!notice) kv.custom.loadingPanel.showAlert(kv.localization.getText('dinghao_desc'))
}

async function waitForPlayer(): Promise<void> {
  if (kv.util.isMiniGame()) return host.quit()
  await leaveGame()
  kv.custom.loadingPanel.showStartButton()
}

/** The service doesn't know this player any more: he logs in anew. */
export async function startAnew(): Promise<void> {
  await leaveGame()
  gb.StartGame.instance.reBegin()
}

/** Covers the game with the loading screen, then ends and closes what is behind it. Home stays, to be set up anew. */
async function leaveGame(): Promise<void> {
  await gb.UIHelper.showLoading(true, false)
  kv.ui.barred = kv.ui.popup // the next box or result waits only for the one that is closed here
  kv.ui.callOff()
  const { home } = kv.custom as { home?: UIBase & { hideAllPages(): void } }
  home?.setInited(false)
  home?.hideAllPages()
  gb.Fight.inst.endForDingHao()
  kv.custom.loadingPanel.playMusic() // not before: a fight that ends stops what plays
  gb.FightLoading.inst.callOff()
  kv.custom.uiBg.onLeaveMaze() // fights and the maze have put home's background away
  for (const { children } of [kv.ui.view, kv.ui.popup]) {
    const views = children.flatMap(node => (node.active && node.get(UIBase)) || [])
    for (const view of views) if (view !== home) view.kill()
  }
}
