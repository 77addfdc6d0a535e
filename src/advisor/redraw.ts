import type { Layouter } from '#framework/lists/Layouter'

/** Makes items anew only when their number has changed. */
export function redraw(list: Layouter, count: number): void {
  if (list.getItemAmount() === count) list.renderAll()
  else list.refresh(count)
}
