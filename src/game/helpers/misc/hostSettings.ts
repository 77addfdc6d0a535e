// What the player allows a mini-game host: reminders, his name, playing with friends. A browser asks nothing of the kind.

import { Channel } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { Dialog } from '#game/views/Dialog'

interface Settings {
  authSetting?: Record<string, boolean>
  subscriptionsSetting?: { mainSwitch?: boolean; itemSettings?: Record<string, string> }
}

/** The host's switch for one reminder. */
enum Switch {
  Accepted = 0,
  Unanswered = 1, // by the host
  NeverAsked = 2,
  Off = 3,
}

const ACCEPTED = ['accept', 'acceptWithForcePush']

export class MiniSettingWrapper {
  code = 1 // until the host has answered; 0 it did, 2 it refused
  res: Settings | null = null

  isDataValid(): boolean {
    return this.code === 0
  }
  isUserInfoAuthed(): boolean {
    return this.isAuthed('scope.userInfo')
  }
  isFriendInteractionAuthed(): boolean {
    return this.isAuthed('scope.WxFriendInteraction')
  }
  private isAuthed(scope: string): boolean {
    return this.isDataValid() && !!this.res?.authSetting?.[scope]
  }
  isMainSwitchOpen(): boolean {
    return this.isDataValid() && !!this.res?.subscriptionsSetting?.mainSwitch
  }

  getMsgSwitchState(id: string): number {
    if (!this.isDataValid()) return Switch.Unanswered
    if (!this.isMainSwitchOpen()) return Switch.Off
    const items = this.res?.subscriptionsSetting?.itemSettings
    if (!items) return Switch.Accepted
    if (!items[id]) return Switch.NeverAsked
    return ACCEPTED.includes(items[id]) ? Switch.Accepted : Switch.Off
  }
  isRankSubed(): boolean {
    return this.getMsgSwitchState('SYS_MSG_TYPE_RANK') === Switch.Accepted
  }
  isOneTimeMsgSubed(template: string): boolean {
    const state = this.getMsgSwitchState(template)
    if (state === Switch.Unanswered || state === Switch.Off) return false
    return gb.memory.getSubscribedIndexes().includes(getSubscribeTempIds().indexOf(template))
  }
  /** Asking again would change nothing: only the host's settings page can. */
  shouldSubOpenSetting(id: string): boolean {
    return this.isDataValid() && this.getMsgSwitchState(id) === Switch.Off
  }
}

export const isWxMiniEnv = (): boolean => [Channel.WechatMini, Channel.QQMini].includes(kv.config.channel as Channel)

export function getMiniPlatformName(): string {
  if (kv.util.isWxMini()) return '微信'
  return kv.config.channel === Channel.QQMini ? 'QQ' : ''
}

export function getMiniSetting(done: (setting: MiniSettingWrapper) => void): void {
  const setting = new MiniSettingWrapper()
  const env = kv.util.getMiniEnv()
  if (!env?.getSetting) {
    done(setting)
    return
  }
  const answer = (code: number, outcome: string) => (res: Settings) => {
    kv.debug(`subscribe getSetting ${outcome}:`, res)
    setting.code = code
    if (code === 0) setting.res = res
    done(setting)
  }
  env.getSetting({ withSubscriptions: true, success: answer(0, 'success'), fail: answer(2, 'fail') })
}

/** The reminders' templates, by `SubIDIndex`. */
export const getSubscribeTempIds = (): string[] => gb.Database.common.getWxSubTempIds()

export const isSubscribed = (answer: Record<string, string> | null, template: string): boolean =>
  ACCEPTED.includes(answer?.[template] ?? '')

interface SubscribeRequest {
  isSystem?: boolean
  ids: string[]
  callback(code: number, answer: any): void
}

export function doMiniSubscribe({ isSystem, ids, callback }: SubscribeRequest): void {
  const answer = (code: number, line: string) => (res: unknown) => {
    kv.debug(line, res)
    callback(code, res)
  }
  const env = kv.util.getMiniEnv()
  const ask = isSystem ? env?.requestSubscribeSystemMessage : env?.requestSubscribeMessage
  const fail = answer(1, 'sub rank fail')
  if (ask) ask.call(env, { [isSystem ? 'msgTypeList' : 'tmplIds']: ids, success: answer(0, 'sub rank res:'), fail })
  else fail(null)
}

interface SettingRequest {
  title: string
  desc: string
  callback(code: number): void
}

/**
 * Leads to the host's settings page, which opens only when one of the host's own buttons is tapped: it lies over ours.
 * Calls back with 0 when the player went there, with 1 when he did not want to.
 */
export function doMiniOpenSetting({ title, desc, callback }: SettingRequest): void {
  let cover: { onTap(fn: () => void): void; destroy(): void } | null = null
  const uncover = () => {
    cover?.destroy()
    cover = null
  }
  const end = (dialog: Dialog, code: number) => {
    uncover()
    void dialog.hide()
    callback(code)
  }
  void gb.UIHelper.showDialog({
    title,
    desc,
    dontClose: true,
    buttons: [
      { textId: 'dlg_setting_btn_cancel', style: 0 },
      { textId: 'dlg_setting_btn_open', style: 2 },
    ],
    onShowed(dialog) {
      const button = dialog.isValid && dialog.btnLayouter.getItemNode(1)
      const env = kv.util.getMiniEnv()
      if (!button || !env?.createOpenSettingButton) return
      uncover()
      const style = kv.util.getMiniProgramArea(button)
      cover = env.createOpenSettingButton({ type: 'image', image: 'cover.png', style })
      cover!.onTap(() => end(dialog, 0))
      dialog.node.on('destroyed', uncover) // another dialog took its place
    },
    onButton(index, dialog) {
      if (index === 0) return end(dialog, 1)
      uncover()
      void dialog.hide()
    },
    onClose: dialog => end(dialog, 1),
  })
}
