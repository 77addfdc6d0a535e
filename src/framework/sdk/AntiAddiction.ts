import { kv } from '#framework/kv'
import { Channel } from '../config/Types'
import { callAndroid, Pending } from './bridge'

const STORES: Record<string, string> = {
  [Channel.TapTap]: 'com/hxkavrel/kvtaptap/KvTapTapWrapper',
  [Channel.KuaiBao]: 'com/hxkavrel/kvkuaibao/KvKuaiBaoWrapper',
}
const FAILED = 1
const LEFT = 2

/** Asks the store whether the player may play now: 0 yes, 1 failed, 2 left. Stores without such a service say yes. */
export class AntiAddiction {
  private readonly callback = new Pending<number>()

  init(): void {
    if (kv.config.channel === Channel.TapTap) callAndroid(STORES[Channel.TapTap]!, 'init', '()V', undefined)
  }

  async antiAddiction(player: string): Promise<number> {
    const store = STORES[kv.config.channel]
    if (!store) return 0
    return this.callback.wait(() => callAndroid(store, 'antiAddiction', '(Ljava/lang/String;)V', undefined, player))
  }

  /** What these stores call a failure is the player's going back. */
  onAntiAddiction(code: number): void {
    kv.log('实名认证结果', code)
    this.callback.answer(code === FAILED && STORES[kv.config.channel] ? LEFT : code)
  }
}
