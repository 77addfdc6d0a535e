// The challenge modes: how each is entered from home and left again. Their screens go by name.
import { kv } from '#framework/kv'
import { ActivityID, EventId } from '#game/constants'
import { gb } from '#game/gb'
import { unwrapReply } from '#game/protocol/command'
import { openPopup } from '#game/ui/openPopup'
import { unfought } from '#game/unfought'
import { closePopups, comeBack, goToBattle, leaveFor, staysIn } from './fights'
import type { Home } from './Home'

function hasHeroes(): boolean {
  const has = gb.memory.getFightHeroes().length > 0
  if (!has) void gb.UIHelper.showToast(kv.localization.getText('home_no_heroes'))
  return has
}

const tellActivities = () => kv.event.emit(EventId.UPDATE_ACTIVITY)

// ── demon king ──

export async function mowangFightBegin(home: Home, loads: (does: boolean) => void): Promise<void> {
  // the service would take the attempt, and nobody could fight
  if (!hasHeroes()) return
  const begins = gb.Protocol.mowangChallenge(unfought.has(ActivityID.MWTZ))
  unfought.set(ActivityID.MWTZ, true)
  const reply = await begins
  const begun = unwrapReply(reply)
  if (!begun) {
    if (reply) unfought.set(ActivityID.MWTZ, false) // it was refused
    return
  }
  loads(true)
  const isIn = staysIn(home)
  const error = await leaveFor(home, done => gb.FightLoading.inst.startMoWangFight(done))
  if (!error) gb.Fight.inst.config.fightId = begun.fight_id
  if (!error || !isIn()) return // it stands, or the player has left the game
  await kv.util.delay(0.1) // by now the preparation has closed
  await openPopup('MowangPrepare')
}
export async function mowangFightEnd(home: Home): Promise<void> {
  if (!(await comeBack(home))) return
  tellActivities()
  void openPopup('MowangPrepare')
}

// ── bounty ──

export async function sjslBegin(home: Home): Promise<boolean> {
  const choice = await kv.ui.show(kv.ui.view, 'Fight/UI/Views/BountyCardSelectView', 'BountyCardSelectView')
  if (choice === null) return false
  goToBattle(home)
  return true
}
export async function sjslEnd(home: Home): Promise<void> {
  if (!(await comeBack(home))) return
  tellActivities()
}

// ── maze ──

export async function enterMaze(home: Home): Promise<void> {
  if (!home.hasInited()) return // from one maze to the next the player may have left the game
  const isIn = staysIn(home)
  home.atMaze = true
  closePopups()
  void home.hide()
  home.pageChallenge?.delFight()
  await gb.UIHelper.showLoading(false, false)
  const { loadingPanel } = kv.custom
  const progress = (share: number) => loadingPanel.setProgress(share)
  const done = () => {
    if (isIn()) void loadingPanel.finish() // else the player has left the game, and may come back from there
  }
  const maze = await kv.ui.show(kv.ui.view, 'Home/Popup/MazePanel', 'MazePanel', progress, done)
  if (maze !== null || !isIn()) return
  done()
  await backFromMaze(home)
}
/** The maze has put its own background away already. */
export async function backFromMaze(home: Home): Promise<void> {
  if (!home.hasInited()) return
  home.atMaze = false
  await home.show()
  tellActivities()
}

// ── warpath ──

export async function enterWarpath(home: Home): Promise<void> {
  if (!hasHeroes()) return
  const battle = await gb.Protocol.warpathEnterBattle()
  if (battle) await leaveFor(home, done => gb.FightLoading.inst.startWarpath(battle.level, done))
}
export async function backFromWarpath(home: Home): Promise<void> {
  kv.event.emit(EventId.BACK_HOME)
  await home.show()
  tellActivities()
}

// ── arena: its own service has started the fight ──

export async function enterArena(home: Home): Promise<void> {
  goToBattle(home)
}
export async function backFromArena(home: Home): Promise<void> {
  kv.event.emit(EventId.BACK_HOME)
  await home.show()
  void openPopup('ArenaMain')
}
