// What fights have brought. Each result stays on the device until the service has taken it, whatever becomes of the line
// and the page.
import { modeOf } from '#fight/modes/FightMode'
import { attempt } from '#fight/setup/views'
import { kv } from '#framework/kv'
import { SaveKey } from '#game/constants'
import { gb } from '#game/gb'
import { gone } from '#game/ui/gone'
import type { Info } from '#shared/commands/Command'
import { FightType } from '../enums'

interface Result {
  id: string
  player: string // another one may log in next
  type: FightType
  record: object
}

const KEPT = 10 // of all players
const REFUSALS = 3 // until the player goes on
const PAUSE = 1.5 // seconds after one
const TELL = 6 // seconds until the player hears what he waits for
const LEAVE = 0 // place of the button

/** Whatever lies there: nobody may be kept from playing by what another version of the game has left. */
const kept = () => [kv.storage.get<Result[]>(SaveKey.RESULTS) ?? []].flat().filter(result => result?.player)
const forget = (result: Result) => {
  const others = kept().filter(({ id }) => id !== result.id)
  kv.storage.set(SaveKey.RESULTS, others)
}

/** What the service says of a fight that has just ended. Null when it refuses again and again, or when the player leaves. */
export async function deliver<Reply extends Info>(type: FightType, record: object): Promise<Reply | null> {
  const result: Result = { id: kv.util.makeLocalUUID(), player: gb.memory.playerId, type, record }
  // a chapter that was lost below the notice of a take-over can be gone on with, and perhaps it was
  const isLost = type === FightType.barrier && !('is_win' in record && record.is_win)
  const goesOn = isLost && gb.memory.beenDinghao && !gb.NewbieHelper.newbieFight() // the very first fight never does
  if (!goesOn) kv.storage.set(SaveKey.RESULTS, [...kept(), result].slice(-KEPT))
  const arrived = send<Reply>(result, REFUSALS)
  const { main } = kv // its timers end with the page
  for (;;) {
    const isLate = await new Promise<boolean>(resolve => {
      const late = () => resolve(true)
      main.scheduleOnce(late, TELL)
      void arrived.then(() => {
        main.unschedule(late)
        resolve(false)
      })
    })
    if (!isLate) return (await arrived) ?? null
    if (!(await wantsToLeave(arrived))) continue
    void arrived.then(reply => reply && showLater(result, reply))
    return null
  }
}

/** Null when the service refuses so often. Undefined when this log-in ends first: the next one sends it. */
async function send<Reply extends Info>(result: Result, refusals: number): Promise<Reply | null | undefined> {
  const { send, failure } = modeOf(result.type).settlement!
  const { token } = gb.memory
  const isOver = () => gb.memory.beenDinghao || !gb.StartGame.instance.logined || gb.memory.token !== token
  for (let refused = 0; !isOver(); await kv.util.delay(PAUSE)) {
    const reply = await send(result.record)
    if (reply) {
      forget(result)
      gb.memory.refresh(reply.info)
      return reply
    }
    if (isOver()) break
    if (kv.network.isWsConnected() && ++refused === refusals) {
      kv.error(failure)
      return null
    }
  }
  return undefined
}

/** The question closes by itself when the answer is there. */
async function wantsToLeave(arrived: Promise<unknown>): Promise<boolean> {
  let leaves = false
  const dialog = await gb.UIHelper.showDialog({
    titleId: 'fight_result_waits_title',
    descId: 'fight_result_waits_desc',
    buttons: [
      { textId: 'fight_result_leave', style: 0 },
      { textId: 'fight_result_wait', style: 2 },
    ],
    disableBgClose: true,
    onButton: index => void (leaves = index === LEAVE),
  })
  void arrived.then(() => dialog?.hide())
  await gone(dialog)
  return leaves
}

// ── results of fights that the player has left behind ──

const late: (() => Promise<unknown>)[] = []

/** First thing after a log-in: what the page before this one didn't get rid of. */
export async function deliverKept(): Promise<void> {
  late.length = 0
  if (!gb.StartGame.instance.session) return // another service may not tell an old fight from a new one
  for (const result of kept().filter(({ player }) => player === gb.memory.playerId)) {
    const { backInfo } = gb.memory
    const isFirst = gb.NewbieHelper.newbieFight()
    const reply = await attempt(send(result, 1)) // an older game may have kept it in another form
    if (reply) {
      if (!isFirst) showLater(result, reply) // the guides of home would lie over it
    } else if (reply === null) {
      forget(result) // it was settled otherwise
      gb.memory.backInfo = backInfo
    }
  }
}

function showLater({ type, record }: Result, reply: Info): void {
  late.push(() => modeOf(type).settlement!.show(reply, record))
  gb.EventHub.instance.tryRun()
}
export const isAnyLate = (): boolean => late.length > 0
export const showLate = () => attempt(late.shift()!())
