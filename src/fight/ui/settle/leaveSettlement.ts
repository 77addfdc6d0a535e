import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Answer } from '#shared/commands'
import type { SettleArgs } from './SettleView'

type Multiplied = Answer<'fight_stage_ad_get_multi'> | null

/** Back home from a chapter that has just ended, or from one that was given up at home. `hide` closes the result. */
export async function leaveSettlement(raw: SettleArgs['raw'], multiplied: Multiplied, hide: () => void): Promise<void> {
  const fight = gb.Fight.inst
  fight.camera?.reset()
  if (!('info' in raw)) {
    hide()
    gb.memory.refresh(multiplied?.info) // after a fight, home asks for everything anew
    await kv.custom.home?.show()
    return
  }
  fight.clear()
  void gb.AudioHelper.playMusic('main_bgm')
  fight.view?.hide()
  hide()
  await gb.FightLoading.inst.backToHome(async () => {
    // the very first fight begins before there is a home
    if (!kv.custom.home) await kv.ui.show(kv.ui.view, 'Home/View/Home', 'Home', true)
    await kv.custom.home?.backToHome(raw, multiplied)
  })
}
