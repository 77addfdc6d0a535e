import { clock } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Dialog } from '#game/views/Dialog'

const REFUSALS = 3 // then the service won't take it
const PAUSE = { lost: 0.5, refused: 1.5 } // seconds until the next try
const TELL = 6 // seconds until the player hears what he waits for
const LEAVE = 0 // place of the button

/**
 * Sends what a fight has won until the service has taken it: it answers a second time as it did the first. Null when it
 * refuses again and again, when the player leaves, or when the account plays elsewhere.
 */
export async function deliver<T>(send: () => Promise<T | null>): Promise<T | null> {
  const begun = clock.time
  let refusals = 0
  let asked: Promise<Dialog | null> | null = null
  let leaves = false
  for (;;) {
    const wasConnected = kv.network.isWsConnected()
    const reply = await send()
    const isRefused = !reply && wasConnected && kv.network.isWsConnected()
    if (isRefused) refusals++
    if (reply || refusals === REFUSALS || gb.memory.beenDinghao || leaves) {
      void asked?.then(dialog => dialog?.hide())
      return reply
    }
    await kv.util.delay(isRefused ? PAUSE.refused : PAUSE.lost)
    if (clock.time - begun > TELL) asked ??= tell(() => void (leaves = true))
  }
}

const tell = (leave: () => void): Promise<Dialog | null> =>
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
