import { host } from '#engine'
import { kv } from '#framework/kv'

/** A mini-game host loads new versions by itself; the player says when it may start them. */
export function offerUpdates(): void {
  const env = kv.util.isWxMini() ? kv.util.getMiniEnv() : null
  const updates = env?.getUpdateManager?.()
  updates?.onCheckForUpdate((found: unknown) => host.log('info', found))
  updates?.onUpdateReady(() =>
    env.showModal({
      title: '更新提示',
      content: '新版本已经准备好，是否重启应用？',
      success: ({ confirm }: { confirm: boolean }) => (confirm ? updates.applyUpdate() : host.quit()),
    }),
  )
}
