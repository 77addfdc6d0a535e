import { type Node, register, Sprite, tween } from '#engine'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { RedPoint } from '#game/parts/RedPoint'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import type { Answer } from '#shared/commands'

declare module '#game/ui/openPopup' {
  interface Popups {
    Setting: [args?: { noAnimation?: boolean }]
    AddMiniProgram: []
    Subscribe: []
    Feedback: []
    MailPanel: [args: { mail: Answer<'mail_open_one'>['mail'] }]
  }
}

const CLOSED = -440 // x of the content: only the pull shows
const OPEN = -312
const SLIDE = 0.2 // seconds

type Game = { image: string; args: unknown }

/** The drawer at the left edge of the chapter tab. The service says which buttons it holds. */
export class MenuView extends UIBase {
  private isOpen = false
  private sliding = false
  private games: Game[] = []

  override async init(): Promise<void> {
    onTap(this.part('Content/Entry'), () => this.toggle())
    onTap(this.part('Cover'), () => void (!this.sliding && this.hide()), { zoom: 0, silent: true })
    buttons.forEach(({ name, tapped }) => onTap(this.button(name), tapped))
    this.getChildComponent(GAMES, Layouter).init({ onRender: (node, i) => this.drawGame(node, this.games[i]!) })
    this.showDrawer(false)
    this.part('Content').x = CLOSED
  }
  override onEnable(): void {
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.refresh, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  private button = (name: string): Node => this.part(`Content/List/Buttons/${name}`)

  setVisible(on: boolean): void {
    this.node.active = on
  }

  async refresh(): Promise<void> {
    await this.checkInit()
    const { states, reds } = gb.memory.misc!.menu
    buttons.forEach(({ name }, i) => {
      const button = this.button(name)
      button.active = !!states[i]
      button.find('RedPoint')?.get(RedPoint)?.setNumber(reds[i])
    })
    const sum = reds.reduce((all, red) => all + red, 0)
    this.getChildComponent('Content/Entry/RedPoint', RedPoint).setNumber(sum)
    await this.drawGames()
  }

  // ── the drawer ──

  private toggle(): unknown {
    if (!this.sliding) return this.isOpen ? this.hide() : this.show()
  }
  override async show(): Promise<void> {
    this.isOpen = gb.memory.menuShowing = true
    this.showDrawer(true)
    gb.MiscHelper.renewGameClub()
    await this.slide(CLOSED, OPEN)
  }
  override async hide(): Promise<void> {
    this.isOpen = gb.memory.menuShowing = false
    await this.slide(OPEN, CLOSED)
    this.showDrawer(false)
    gb.MiscHelper.renewGameClub()
  }
  private async slide(from: number, to: number): Promise<void> {
    this.sliding = true
    const content = this.part('Content')
    content.x = from
    await tween(content).to(SLIDE, { x: to }).start().done
    this.sliding = false
  }
  private showDrawer(on: boolean): void {
    for (const path of ['Cover', 'Content/Bg', 'Content/List']) this.part(path).active = on
  }

  // ── other games ──

  private async drawGames(): Promise<void> {
    const mine = latest(this)
    const answer = gb.memory.misc!.menu.game > 0 ? await gb.Protocol.getNavgateInfo() : null
    if (!mine() || !this.isValid) return
    this.games = (answer?.games ?? []) as Game[]
    this.part(GAMES).active = this.games.length > 0
    this.getChildComponent(GAMES, Layouter).refresh(this.games.length)
  }
  private drawGame(node: Node, { image, args }: Game): void {
    void gb.UIHelper.setSpriteFrame(node.find('Image')!.get(Sprite), image)
    onTap(node, () => {
      const hosts = kv.util.getWindow()
      ;(hosts.wx ?? hosts.swan ?? hosts.tt)?.navigateToMiniProgram?.(args)
    })
  }
}
register({ MenuView })

const GAMES = 'Content/List/Games'

/** In the order in which the service speaks of them. */
const buttons: { name: string; tapped(): unknown }[] = [
  { name: 'Setting', tapped: () => openPopup('Setting') },
  {
    name: 'Kefu',
    tapped: () => kv.util.getWindow().wx?.openCustomerServiceConversation?.({ showMessageCard: true }),
  },
  { name: 'Checkin', tapped: () => openPopup('Checkin', {}) },
  { name: 'MiniProgram', tapped: () => openPopup('AddMiniProgram') },
  { name: 'Subscribe', tapped: () => openPopup('Subscribe') },
  { name: 'Mail', tapped: openMail },
  { name: 'Feedback', tapped: () => openPopup('Feedback') },
]

async function openMail(): Promise<void> {
  const answer = await gb.Protocol.mailOpenOne()
  if (!answer) return
  gb.memory.refresh(answer.info)
  await openPopup('MailPanel', { mail: answer.mail })
}
