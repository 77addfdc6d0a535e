import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { Label, type Node, register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { MazeViewType } from '#game/constants'
import { gb } from '#game/gb'
import { AdReadyRender } from '#game/parts/AdReadyRender'
import { IncomeTag } from '#game/parts/IncomeTag'
import { canPay, hasEnough, showLacking } from '#game/parts/Price'
import { RewardCell } from '#game/parts/RewardCell'
import { Busy } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import { confirmBuy } from '#game/ui/confirmBuy'
import { onTap } from '#game/ui/onTap'
import type { MazeGoods } from '#shared/commands/maze'
import { currentPanel, leaveForShop } from './currentPanel'
import type { MazePanel } from './MazePanel'
import { MazeView, type MazeViewArgs } from './MazeView'

interface MazeViewShopArgs extends MazeViewArgs {
  items: MazeGoods[]
}
declare module '#game/ui/openPopup' {
  interface Popups {
    MazeViewShop: [args: MazeViewShopArgs]
  }
}

/** A trader on a cell. He waits until the heroes move on. */
export class MazeViewShop extends MazeView<MazeViewShopArgs> {
  protected override readonly useButtons = ['Drop', 'Think']
  private readonly buying = new Busy()

  private get list(): Layouter {
    return this.getChildComponent('Content/Items', Layouter)
  }

  override async init(): Promise<void> {
    await super.init()
    onTap(this.part('Content/Think'), () => this.hide())
    this.list.init({ onRender: (node, i) => this.drawItem(node, i) })
  }
  protected override use({ steps }: MazePanel, row: number, col: number): unknown {
    return steps.doDropShop(row, col)
  }

  protected override draw(): void {
    super.draw()
    this.list.refresh(this.args.items.length)
  }
  refreshItems(items: MazeGoods[]): void {
    this.args = { ...this.args, items }
    this.list.refresh(items.length)
  }

  private drawItem(node: Node, index: number): void {
    const { id, reward, buy } = this.args.items[index]!
    const { free, price, discount } = gb.Database.maze_shop.need(id)
    const isSold = Number(buy) > 0
    const show = (part: string, on: boolean) => {
      node.find(part)!.active = on
      return on
    }
    const label = (part: string) => node.find(part)!.first(Label)!
    node
      .find('Bg')!
      .get(MultiStateNode)!
      .setState(free ? 1 : 0)
    void node.first(RewardCell)!.show(reward, true, 'maze_shop')
    if (show('Free', !!free)) label('Free').text = isSold ? '' : kv.localization.getText('mg_shop_free')
    node.get(AdReadyRender)!.setRunnable(!!free && !isSold)
    if (show('Price', !free && !isSold)) {
      label('Price').text = `${price}`
      showLacking(label('Price'), !hasEnough('diamond', price))
    } else kv.sdk.behavior.expose(Behavior.MAZE_SHOP_FREE)
    for (const part of ['Cover', 'Sold']) show(part, isSold)
    show('Half', !!discount && !isSold)
    node.first(IncomeTag)!.show(reward)
    if (!isSold && this.args.type === MazeViewType.Use) onTap(node, () => this.buy(index), { busy: this.buying })
    else kv.ui.removeButtonHandlerByNode(node)
  }

  private async buy(index: number): Promise<void> {
    const { id, reward } = this.args.items[index]!
    const { free, price } = gb.Database.maze_shop.need(id)
    const take = async () => this.isValid && !this.dying && !!(await currentPanel()?.steps.doBuyShopItem(this, index))
    if (free) {
      kv.sdk.behavior.click(Behavior.MAZE_SHOP_FREE)
      await claimByVideo(AdReason.MAZE_SHOP_FREE, Behavior.MAZE_SHOP_FREE, take)
    } else if (await this.pay(reward, price)) await take()
  }
  private async pay(reward: MazeGoods['reward'], price: number): Promise<boolean> {
    return canPay('diamond', price, () => leaveForShop(this)) && confirmBuy(reward, price)
  }
}
register({ MazeViewShop })
