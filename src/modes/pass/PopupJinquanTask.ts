import { type Node, register, type Touch } from '#engine'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { EventId } from '#game/constants'
import { once } from '#game/ui/once'
import { onTap } from '#game/ui/onTap'
import type { TzjqTaskChange } from '#game/ui/passChanges'
import { JinquanNoticeTask } from './JinquanNoticeTask'

export interface TaskNoticeArgs {
  place: string
  taskInfos: TzjqTaskChange[]
  onClose?(byItself: boolean): void
}

const PER_PAGE = 3
const READ = 3 // seconds until it closes by itself
const ROUND = 60 // by which the band is higher than its rows
const EDGE = 72 // from a row's middle to the title's

/** Where it stands over each screen. */
const places: Record<string, number> = {
  ZhanyiJiesuan: 70,
  ShangjinJiesuan: 30,
  MowangJiesuan: 32,
  MigongJiemian: 30,
  ZhuyeQita: -30,
}

/** Tells for a few seconds which tasks of the challenge pass have moved. The next touch closes it. */
export class PopupJinquanTask extends UIBase {
  private args!: TaskNoticeArgs
  private closed = once<[boolean]>()
  private page = -1
  private canAutoClose = true

  override async init(): Promise<void> {
    onTap(this.part('Content/Header/Previous'), () => this.turnTo(this.page - 1))
    onTap(this.part('Content/Header/Next'), () => this.turnTo(this.page + 1))
  }
  override onEnable(): void {
    kv.event.on(EventId.ANY_TOUCH_END, this.touched, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  /** A newer notice takes the place of one that still shows. */
  override async show(args: TaskNoticeArgs): Promise<this> {
    this.closed(false)
    this.args = args
    this.closed = once(args.onClose)
    this.canAutoClose = true
    await this.checkInit()
    this.node.index = 0
    this.part('Content').y = places[args.place] ?? 0
    void this.showPage(0, true)
    this.scheduleOnce(() => this.drawHeader(), 1)
    return this
  }

  private get pages(): number {
    return Math.ceil(this.args.taskInfos.length / PER_PAGE)
  }

  private async showPage(page: number, animated: boolean): Promise<void> {
    const mine = latest(this)
    this.page = page
    this.part('Content/Header').active = this.part('Content/CloseHint').active = false
    const rows = this.getChildComponent('Content/Tasks', Layouter)
    const seen: unknown[] = []
    rows.init({
      onRender: (node, i) => {
        const row = node.get(JinquanNoticeTask)!
        const change = this.args.taskInfos[PER_PAGE * page + i]
        seen.push(animated ? row.animate(i, change) : row.draw(change))
      },
    })
    rows.refresh(Math.min(PER_PAGE, this.args.taskInfos.length))
    const { node } = rows
    const band = this.part('Content/Band')
    band.y = node.y
    band.h = node.h + 2 * ROUND
    band.find('Top')!.y = band.h / 2
    band.find('Bottom')!.y = -band.h / 2
    this.part('Content/CloseHint').y = node.y - node.h / 2 - 30
    await Promise.all(seen)
    if (!mine() || !this.isValid) return
    this.part('Content/CloseHint').active = true
    this.scheduleOnce(() => mine() && this.canAutoClose && this.close(true), READ)
  }
  private turnTo(page: number): void {
    this.canAutoClose = false
    void this.showPage(page, false)
    this.drawHeader()
  }

  private drawHeader(): void {
    const { page, pages } = this
    const { taskInfos } = this.args
    const header = this.part('Content/Header')
    const rows = this.getChildComponent('Content/Tasks', Layouter).node
    header.active = true
    header.y = rows.y + rows.h / 2 + EDGE
    const finished = taskInfos.filter(({ finish }) => finish).length
    for (const name of ['Page', 'Finished', 'Open']) this.part(`Content/Header/${name}`).active = pages > 1
    this.write('Content/Header/Page/Label', page + 1, pages)
    this.write('Content/Header/Finished/Label', finished)
    this.write('Content/Header/Open/Label', taskInfos.length - finished)
    this.part('Content/Header/Previous').active = page > 0
    this.part('Content/Header/Next').active = page < pages - 1
  }

  /** The title and its buttons turn pages; everything else closes. */
  private touched({ target }: Touch & { target?: Node | null }): void {
    const header = this.part('Content/Header')
    if (target === header || target?.parent === header) return
    this.close(false)
  }
  private close(byItself: boolean): void {
    void this.hide()
    this.closed(byItself)
  }
  override async hide(): Promise<void> {
    latest(this)
    this.kill()
  }
  override onDestroy(): void {
    this.closed(false) // who waits for it goes on, whatever ended it
  }
}
register({ PopupJinquanTask })
