import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { untilAnswered } from '#game/protocol/untilAnswered'

const REFUSALS = 3 // then the service won't take it
const PAUSE = 1.5 // seconds after one
const TELL = 6 // seconds until the player hears what he waits for
const LEAVE = 0 // place of the button

/**
 * Sends what a fight has won until the service has taken it: it answers a second time as it did the first. Null when it
 * refuses again and again, when the player leaves, or when the account plays elsewhere.
 */
export async function deliver<T>(send: () => Promise<T | null>): Promise<T | null> {
  let waits = true
  const tell = async () => {
    const dialog = await ask(() => void (waits = false))
    await arrived
    void dialog?.hide()
  }
  const arrived = (async () => {
    for (let refusals = 1; ; refusals++) {
      const reply = await untilAnswered(send, () => waits && !gb.memory.beenDinghao)
      if (reply || refusals === REFUSALS || !waits || gb.memory.beenDinghao) return reply
      await kv.util.delay(PAUSE)
    }
  })()
  kv.main.scheduleOnce(tell, TELL)
  const reply = await arrived
  kv.main.unschedule(tell)
  return reply
}

const ask = (leave: () => void) =>
  gb.UIHelper.showDialog({
    titleId: 'fight_result_waits_title',
    descId: 'fight_result_waits_desc',
    buttons: [
      { textId: 'fight_result_leave', style: 0 },
      { textId: 'fight_result_wait', style: 2 },
    ],
    disableBgClose: true,
    onButton: index => index === LEAVE && leave(),
  })
