import { readAccount } from '#app/account/cache'
import type { Node } from '#engine'
import { latest } from '#framework/core/Latest'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { FlagKey } from '#game/constants'
import { gb } from '#game/gb'
import type { Ask } from '#shared/commands'

interface HostUser {
  nickName: string
  avatarUrl: string
}
interface HostButton {
  onTap(tapped: (answer: { userInfo?: HostUser }) => void): void
  destroy(): void
}

/** Takes name and picture over from the host's own profile. Hosts that want it draw a button of their own over ours. */
export class HostProfile {
  private cover: HostButton | null = null
  private button: Node | null = null

  constructor(
    private readonly view: Node,
    private readonly changed: () => void,
  ) {}

  /** Whenever the settings are drawn. */
  offer(button: Node): void {
    this.end()
    this.button = button
    if (!gb.memory.getFlag(FlagKey.AUTH) || !kv.util.isMiniGame()) return
    const isGameBox = !!kv.util.getWindow().gamebox
    button
      .find('Label')
      ?.get(LocalizeLabel)
      ?.setFormatString(isGameBox ? '' : gb.MiscHelper.getMiniPlatformName())
    if (isGameBox) return
    const mine = latest(this)
    gb.MiscHelper.getMiniSetting(setting => {
      if (mine() && this.view.isValid && !setting.isUserInfoAuthed()) this.coverButton()
    })
  }

  /** A tap on our own button. */
  authorise(): unknown {
    if (kv.util.isMobileApp()) return this.send({ nick: '', head: '', cache: readAccount() })
    if (!kv.util.isMiniGame()) return
    const env = kv.util.getMiniEnv()
    if (!env) return kv.error('click auth when no mini env')
    env.getUserInfo({
      success: (answer: HostUser & { userInfo?: HostUser }) => this.take(answer.userInfo ?? answer),
      fail: (error: unknown) => {
        kv.error('getUserInfo failed', error)
        if (this.view.isValid) this.coverButton()
      },
    })
  }
  private take({ nickName: nick, avatarUrl: head }: HostUser): Promise<void> {
    return this.send({ nick, head, cache: null })
  }
  private async send(info: Ask<'update_user_info'>): Promise<void> {
    const answer = await gb.Protocol.updateUserInfo(info)
    if (!answer) return
    gb.memory.refresh(answer.info)
    if (answer.msg) void gb.UIHelper.showToast(answer.msg)
    this.changed()
  }

  private coverButton(): void {
    this.end()
    const { left, top, width, height } = kv.util.getMiniProgramArea(this.button!)
    const style = { left, top, width, height }
    this.cover = kv.util.getMiniEnv()?.createUserInfoButton?.({ type: 'image', image: 'cover.png', style }) ?? null
    this.cover?.onTap(({ userInfo }) => {
      if (userInfo) void this.take(userInfo)
      else kv.error('authBtn.onTap.getUserInfo failed')
    })
  }

  end(): void {
    latest(this)
    this.cover?.destroy()
    this.cover = null
  }
}
