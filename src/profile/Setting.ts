import { register, Toggle } from '#engine'
import { kv } from '#framework/kv'
import { FlagKey } from '#game/constants'
import { gb } from '#game/gb'
import { AvatarCell } from '#game/parts/AvatarCell'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { PopupBase } from '#game/ui/PopupBase'
import { HostProfile } from './HostProfile'

declare module '#game/ui/openPopup' {
  interface Popups {
    SetAvatar: []
    ModifyName: []
    SelectLanguage: []
    CDKExchange: []
  }
}

const FILLERS = 3 // they keep one or two buttons on the left

/** The player's profile, the sound, and whatever else this build offers. */
export class Setting extends PopupBase<{ noAnimation?: boolean } | undefined> {
  private readonly profile = new HostProfile(this.node, () => this.isValid && this.draw())

  override async init(): Promise<void> {
    for (const { name, tapped } of this.choices) onTap(this.part(`Content/Buttons/${name}/Button`), tapped)
    onTap(this.part('Content/Scene/AvatarCell').get(AvatarCell)!.getEventNode(), () => this.leaveTo('SetAvatar'))
    onTap(this.part('Content/Scene/Name'), () => this.leaveTo('ModifyName'))
    for (const [name, , copied] of contacts) onTap(this.part(`Content/${name}/Copy`), () => copy(copied))
    this.sound('Effect').node.on('change', () => this.flipEffects())
    this.sound('Music').node.on('change', () => this.flipMusic())
  }
  override async show(args?: { noAnimation?: boolean }): Promise<this> {
    this.popsIn = !args?.noAnimation
    return super.show(args)
  }
  override async hide(animated?: boolean): Promise<void> {
    this.profile.end()
    await super.hide(animated)
  }
  override onDisable(): void {
    this.profile.end()
  }

  protected override draw(): void {
    const { memory } = gb
    const cell = this.part('Content/Scene/AvatarCell').get(AvatarCell)!
    void cell.setAvatar(memory.getHeadOrAvatar())
    void cell.setFrame(memory.getHeadFrame())
    cell.setRedPoint(memory.misc!.menu.reds[0] ?? 0)
    this.write('Content/Scene/Name/Label', memory.name)
    this.write('Content/Scene/Id/Label', memory.playerId)
    this.sound('Effect').setQuietly(kv.audio.isEffectOn())
    this.sound('Music').setQuietly(kv.audio.isMusicOn())
    this.drawChoices()
    const hasContact = contacts.filter(([name, flag]) => {
      this.part(`Content/${name}`).active = memory.getFlag(flag)
      return memory.getFlag(flag)
    }).length
    this.part('Content/Version').active = !hasContact
    this.write('Content/Version', kv.config.version)
  }

  private drawChoices(): void {
    const shown = this.choices.filter(({ name, flag }) => {
      this.part(`Content/Buttons/${name}`).active = gb.memory.getFlag(flag)
      return gb.memory.getFlag(flag)
    }).length
    for (let i = 1; i <= FILLERS; i++)
      this.part(`Content/Buttons/Empty${i}`).active = shown < 2 || (shown === 2 && i < FILLERS)
    this.profile.offer(this.part('Content/Buttons/Auth/Button'))
  }
  private readonly choices = [
    { name: 'Language', flag: FlagKey.LANGUAGE, tapped: () => this.follow('SelectLanguage') },
    {
      name: 'Account',
      flag: FlagKey.BIND_ACCOUNT,
      tapped: () => void gb.UIHelper.showToast(kv.localization.getText('common_jqqd')),
    },
    { name: 'ClearCache', flag: FlagKey.CLEAR_CACHE, tapped: clearCache },
    { name: 'CDK', flag: FlagKey.CDK, tapped: () => this.follow('CDKExchange') },
    { name: 'Auth', flag: FlagKey.AUTH, tapped: () => this.profile.authorise() },
  ]

  /** In place of this one, which stands until then: else a fight could begin in between. */
  private async leaveTo(name: 'SetAvatar' | 'ModifyName'): Promise<void> {
    const isThere = await kv.ui.load(`Home/Popup/${name}`)
    if (!isThere || !this.isValid || this.dying) return
    void openPopup(name)
    void this.hide(false)
  }
  private async follow(name: 'SelectLanguage' | 'CDKExchange'): Promise<void> {
    if (await openPopup(name)) await this.hide(false)
  }

  // ── sound ──

  private sound(name: 'Effect' | 'Music'): Toggle {
    return this.getChildComponent(`Content/${name}/Switcher`, Toggle)
  }
  private flipEffects(): void {
    gb.AudioHelper.playTap()
    kv.audio.setEffectOn(!kv.audio.isEffectOn())
    void gb.Protocol.updateAudioSetting()
  }
  private flipMusic(): void {
    gb.AudioHelper.playTap()
    const on = !kv.audio.isMusicOn()
    kv.audio.setMusicOn(on)
    if (on) void gb.AudioHelper.playMusic('main_bgm')
    void gb.Protocol.updateAudioSetting()
  }
}
register({ Setting })

const contacts = [
  ['QQ', FlagKey.SETTING_QQ, 'qq_group_clipboard'],
  ['GZH', FlagKey.SETTING_GZH, 'gzh_clipboard'],
] as const

function copy(key: 'qq_group_clipboard' | 'gzh_clipboard'): void {
  const tell = (id: string) => () => void gb.UIHelper.showToast(kv.localization.getText(id))
  const data = gb.Database.common.getValue(key)
  kv.util
    .getMiniEnv()
    ?.setClipboardData?.({ data, success: tell('setting_copy_success'), fail: tell('setting_copy_fail') })
}

/** Browsers look after their own cache: there is nothing of the game's to clear. */
const clearCache = () => void gb.UIHelper.showToast(kv.localization.getText('setting_cleared'))
