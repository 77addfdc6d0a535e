// How each kind of fight is entered from home, and how the player comes back. Returns run inside the loader's cut scene.
import { host } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { closeLate } from '#game/ui/closeLate'
import type { Home } from './Home'

const NOTHING_NEW = 100 // the same tap, sent twice
const PATIENCE = 2 // chapters in a row that may fail to load

// ── chapters ──

export async function beginChallenge(home: Home, chapter: number): Promise<void> {
  // the service would take the stamina, and nobody could fight
  if (!gb.memory.getFightHeroes().length) {
    void gb.UIHelper.showToast(kv.localization.getText('home_no_heroes'))
    return
  }
  const begun = await gb.Protocol.stageBegin(chapter)
  home.isPaid = !begun && !gb.StartGame.instance.isOnline
  if (!begun?.data || begun.code === NOTHING_NEW) return
  const { data } = begun
  const isIn = staysIn(home)
  home.pageChallenge?.delFight()
  home.atBattle = true
  kv.event.emit(EventId.SNAP_JQ_TASK)
  kv.event.emit(EventId.SET_JQ_TASK_LOCK, true)
  const error = await leaveFor(home, done => gb.FightLoading.inst.startChapter(data, null, done))
  if (error && !isIn()) return // the player has left the game
  home.missedFights = error ? home.missedFights + 1 : 0
  if (!error) return
  if (home.missedFights >= PATIENCE) offerRestart()
  home.atBattle = false
  kv.event.emit(EventId.SET_JQ_TASK_LOCK, false)
  // the stamina comes back, as soon as there is a line: the fight may not have loaded because it broke
  void gb.Protocol.stageCancel().then(answer => gb.memory.refresh(answer?.info))
}

/** A page that is older than its files never finds them. A slow line looks the same, so the player decides. */
function offerRestart(): void {
  void gb.UIHelper.showDialog({
    titleId: 'load_res_fail_title',
    descId: 'load_res_fail_restart',
    buttons: [
      { textId: 'dlg_setting_btn_cancel', style: 0 },
      { textId: 'load_res_restart', style: 2 },
    ],
    disableBgClose: true,
    onButton: index => index === 1 && host.restart(),
  })
}

/** Home shows until the fight is loaded. The answer says what went wrong, if anything. */
export async function leaveFor(home: Home, load: (done: (error?: string) => void) => unknown) {
  const error = await new Promise<string | undefined>(done => void load(done))
  if (!error) goToBattle(home)
  return error
}

/** Taken before a wait, it tells afterwards whether the player has stayed in the game. He may be back from a new log-in. */
export function staysIn(home: Home): () => boolean {
  const { starting } = home
  return () => home.hasInited() && home.starting === starting
}

/** The screen belongs to a fight from now on. */
export function goToBattle(home: Home): void {
  void gb.NewbieHelper.hideNewbie()
  home.pageChallenge?.delFight()
  closePopups()
  kv.event.emit(EventId.GOTO_BATTLE)
  void home.hide()
  kv.event.emit(EventId.SNAP_MEDAL)
  kv.event.emit(EventId.SET_MEDAL_LOCK, true)
  kv.event.emit(EventId.SNAP_JQ_TASK)
  kv.event.emit(EventId.SET_JQ_TASK_LOCK, true)
}

/** What was open or still opening when the fight was started. */
export function closePopups(): void {
  const { popup } = kv.ui
  // the maze's own view lies there, too: its first try may have failed while that was loading
  const opening = kv.ui.getShowingByNode(popup).filter(name => !popup.first(name) && name !== 'FightMazeView')
  for (const name of opening) void closeLate(name)
  for (const open of [...popup.children]) if (open.active) void open.get(UIBase)?.hide()
}

export async function backToHome(home: Home, settle: unknown, adSettle: unknown): Promise<void> {
  home.atBattle = false
  Object.assign(gb.memory, { lastSettle: settle, lastAdSettle: adSettle })
  if (!(await comeBack(home))) return
  void home.pageChallenge?.checkShowFight()
  home.releaseLocks()
}

/** Home as it is after the fight. False when the player was already in the maze, or in another fight, as the answer came. */
export async function comeBack(home: Home): Promise<boolean> {
  home.node.active = true
  kv.custom.uiBg.onLeaveMaze() // its picture, too: on a line that stands still the answer takes long
  const info = await gb.Protocol.getMyInfo()
  if (!home.node.active && !kv.custom.tiaozhanjinquan) {
    gb.memory.refresh(info)
    return false
  }
  kv.event.emit(EventId.BACK_HOME)
  gb.memory.refresh(info)
  await home.show()
  return true
}
