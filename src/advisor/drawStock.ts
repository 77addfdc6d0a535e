import { Label, type Node } from '#engine'
import { gb } from '#game/gb'
import { showLacking } from '#game/parts/Price'

/** What the player owns of a currency, and what the next step takes. */
export function drawStock(stock: Node, owned: number, price: number): void {
  const { formatNumberSize } = gb.MiscHelper
  const count = stock.find('Cnt')!.get(Label)!
  count.text = formatNumberSize(owned)
  showLacking(count, owned < price)
  stock.find('Need')!.get(Label)!.text = `/${formatNumberSize(price)}`
}
