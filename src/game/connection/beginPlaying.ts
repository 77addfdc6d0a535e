import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { assets } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import type { FightBegun } from '#shared/commands/chapters'

const TOLD = 6 // seconds
const HOME = 'Home/View/Home'

/**
 * The player is logged in and has all tables: home, or the first fight. False when neither could be opened. `isWanted`:
 * meanwhile another start may have begun, or another device may have taken the account.
 */
export async function beginPlaying(isWanted: () => boolean): Promise<boolean> {
  await gb.Results.deliverKept()
  if (!isWanted()) return true
  kv.ui.barred = null
  gb.LaunchHelper.afterLogin()
  kv.debug('on game start')
  void statFunnel(FunnelStep.GAME_START, FunnelStep.BEGIN_LOADING)
  if (!(await (gb.NewbieHelper.newbieFight() ? openFight() : openHome()))) return false
  if (!isWanted()) return true

  void gb.StartGame.instance.stopLoading()
  kv.main.setLoadingDone()
  kv.event.emit(EventId.GAME_STARTED)
  gb.EventHub.instance.onLogined()
  gb.HomeNewbie.instance.onInit()
  gb.MiscHelper.checkPostOpenData()
  if (!kv.storage.isKept) void gb.UIHelper.showToast(kv.localization.getText('storage_refused'), TOLD)
  return true
}

/** Home has its own fight in the background; the loading screen stays until that one moves. */
async function openHome(): Promise<boolean> {
  const completed = new Promise<void>(resolve => kv.event.once(EventId.HOME_FIGHT_COMPLETED, resolve))
  kv.custom.home?.setInited(false) // a way home from a fight may have ended after the player had left the game
  const home = await kv.ui.show(kv.ui.view, HOME, 'Home')
  // one that is there and didn't load may do so the next time
  if (!home) return !assets.list('prefab', 'Home/View').includes(HOME)
  await completed
  while (!kv.custom.uiBg.bgShowed) await kv.util.delay(0.01)
  return true
}

async function openFight(): Promise<boolean> {
  const begun = await gb.Protocol.stageBegin(gb.memory.getChallengeChapter())
  if (!begun?.data) return false
  const error = await loadFight(begun.data)
  if (error) {
    kv.error('新手阶段加载出错', error)
    return false
  }
  kv.event.emit(EventId.GOTO_BATTLE)
  void statFunnel(FunnelStep.FIGHT_BEGIN, FunnelStep.GAME_START)
  return true
}

const loadFight = (begun: FightBegun): Promise<unknown> =>
  new Promise(resolve => gb.FightLoading.inst.startChapter(begun, null, resolve, false))
