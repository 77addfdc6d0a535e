// The ranking of friends. Mini-game hosts have to allow it first.
import { kv } from '#framework/kv'
import { gb } from '#game/gb'

const SCOPE = 'scope.WxFriendInteraction'

const openList = () => void kv.ui.show(kv.ui.popup, 'Home/Popup/StageRank', 'StageRank')

export function openRanking(): void {
  if (gb.MiscHelper.isWxMiniEnv()) openIfAllowed(authorize)
  else openList()
}

function openIfAllowed(otherwise: () => void): void {
  gb.MiscHelper.getMiniSetting(setting => (setting.isFriendInteractionAuthed() ? openList() : otherwise()))
}

function authorize(): void {
  const fail = () => {
    kv.debug('rank authorize failed')
    gb.MiscHelper.doMiniOpenSetting({
      title: kv.localization.getText('dlg_set_phb_title'),
      desc: kv.localization.getText('dlg_set_phb_desc'),
      callback: code => code === 0 && openIfAllowed(() => {}),
    })
  }
  const env = kv.util.getMiniEnv()
  if (env?.authorize) env.authorize({ scope: SCOPE, success: openList, fail })
  else fail()
}
