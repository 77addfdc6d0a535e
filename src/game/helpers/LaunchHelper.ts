// How a mini-game host opened the game, and what players share with their friends through it.
import type { Behavior } from '#app/telemetry/Behavior'
import { host } from '#engine'
import { Channel } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { ShareCode } from '#framework/sdk/User'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { single } from '#game/singles'

export interface ShareArgs {
  title: string
  text?: string
  imageUrl: string
  query?: Record<string, unknown> // what the friend's game is launched with
  silent?: boolean // no message when it fails
  /** Hears once whether it was shared. */
  callback?(shared: boolean): void
}

const SHORTEST = 3 // seconds away that count as sharing, if the service says nothing else

/** Hosts by the engine's name for them; some speak the same language. */
const languages: Record<string, string> = { wechat: 'wx', qq: 'wx', '4399': 'wx', baidu: 'baidu', bytedance: 'tt' }
const language = (): string | undefined => (kv.util.isMiniGame() ? languages[host.browser] : undefined)
const weChat = () => (language() === 'wx' ? kv.util.getMiniEnv() : null)
const isGameBox = () => kv.config.channel === Channel.C4399

// ── the launch ──

export function init(): void {
  kv.event.emit(EventId.UPDATE_LAUNCH)
  if (!language()) return
  keepOptions()
  kv.util.getMiniEnv().onShow?.(() => {
    keepOptions()
    kv.debug(`${language()} on show`)
    kv.event.emit(EventId.UPDATE_LAUNCH)
    kv.audio.resumeMusic()
    if (!isGameBox()) single(Sharing).end(ShareCode.NoCallback) // the box tells by itself
  })
}

function keepOptions(): void {
  const env = kv.util.getMiniEnv()
  gb.memory.channelData = env.getEnterOptionsSync?.() ?? env.getLaunchOptionsSync?.() ?? {}
}

/** The host's own share menu, once. */
export function afterLogin(): void {
  single(ShareMenu)
}

class ShareMenu {
  constructor() {
    const env = weChat()
    if (!env) return
    const title = kv.localization.getText('share_custom')
    const imageUrl = gb.Database.share.getImageURL('custom')
    const query = kv.util.createQueryString({ inviter: gb.memory.playerId })
    const record = { title, imageUrl, query }
    void this.show(env)
    env.onShareAppMessage?.(() => record)
    env.onShareTimeline?.(() => record)
    env.setMessageToFriendQuery?.({ shareMessageToFriendScene: 1 })
    kv.debug('registered share menu', query)
  }
  private async show(env: any): Promise<void> {
    try {
      await env.showShareMenu?.({ menus: ['shareAppMessage', 'shareTimeline'] })
    } catch {
      // the host has none
    }
  }
}

// ── sharing ──

/** `branch` names the offer in the host's statistics. */
export function doShare(args: ShareArgs, branch: Behavior | '' = ''): void {
  single(Sharing).begin(args, branch)
}

/** One share at a time. Most hosts don't tell how it ended: then the time that the player was away decides. */
class Sharing {
  private args: ShareArgs | null = null
  private begun = 0 // server's seconds

  begin(args: ShareArgs, branch: Behavior | ''): void {
    const before = this.args
    this.args = args
    this.begun = kv.main.getServerTimeS()
    before?.callback?.(false)
    const env = weChat()
    if (kv.util.isPreview()) this.end(ShareCode.OK)
    else if (isGameBox() && env) this.shareInBox(env, args)
    else if (kv.util.isMobileApp()) void this.shareInApp(args)
    else if (env) this.shareWithFriend(env, args, branch)
    else this.end(ShareCode.Fail)
  }

  private shareInBox(env: any, args: ShareArgs): void {
    const answer = (line: string, code?: ShareCode) => () => {
      kv.debug(line)
      if (code !== undefined) this.end(code, args)
    }
    env.shareAppMessage({
      type: 0,
      success: answer('分享成功回调', ShareCode.OK),
      fail: answer('分享失败回调', ShareCode.Fail),
      complete: answer('成功失败都会走的回调'),
    })
  }

  private async shareInApp(args: ShareArgs): Promise<void> {
    const { callback: _, query, ...words } = args
    const request = {
      ...words,
      text: args.text ?? args.title,
      url: gb.Database.channel_config.getValue('landing_page'),
      miniProgramId: gb.Database.common.getShareMiniID(),
      query: query && kv.util.createQueryString(query),
    }
    kv.debug('分享参数', JSON.stringify(request))
    this.end(await kv.sdk.user.share(request), args)
  }

  private shareWithFriend(env: any, { callback: _, ...args }: ShareArgs, branch: Behavior | ''): void {
    const query: Record<string, unknown> = { ...args.query, inviter: gb.memory.playerId }
    if (branch) query['wxgamebranchid'] = branch
    env.shareAppMessage({ ...args, query: kv.util.createQueryString(query) })
    kv.debug('call share')
  }

  /** Of the share under way, unless another one is meant. */
  end(code: ShareCode, args = this.args): void {
    if (args !== this.args) return
    this.args = null
    if (!args?.callback) return
    const away = kv.main.getServerTimeS() - this.begun
    const isShared = code === ShareCode.OK || (code !== ShareCode.Fail && away >= (gb.memory.misc?.share_t ?? SHORTEST))
    if (!isShared && !args.silent) void gb.UIHelper.showToast(kv.localization.getText('share_not_success'))
    args.callback(isShared)
  }
}
