import { Layout, type Node, Widget } from '#engine'
import { kv } from '#framework/kv'
import type { EventManagerType, TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import type { NewbieArgs } from '#game/views/NewbieArgs'

/**
 * One thing that beginners are shown at home: a dark screen with a hole above a control, and somebody who explains it.
 * The screen on which it may be due calls it.
 *
 *   export const shopTab = guide({
 *     isDue: () => !gb.memory.isSysUnlockPoped(PET_SHOP_TAB),
 *     at: () => tabNode(TabIndex.SHOP),
 *     text: 'js_pet_1',
 *     above: 280,
 *     tapped: () => openTab(TabIndex.SHOP),
 *   })
 */
export interface Guide<On extends unknown[]> {
  isDue(...on: On): boolean
  /** Without it, or when something lies over it, the guide waits for another time. */
  at(...on: On): Node | null | undefined
  after?: EventManagerType[] // that happen by themselves: it would lead away from them, and waits as well
  text?: string
  model?: string // who speaks; else the usual picture
  above?: number | ((...on: On) => number) // units from the control to the speech box
  /** Without it the touch reaches the control itself, and whoever hears it takes the guide away. */
  tapped?(...on: On): unknown
  /** Right before it shows. */
  begins?(...on: On): unknown
  more?: Partial<NewbieArgs>
}

const LOOK = 0.1 // seconds between two looks at what it waits for

export function guide<On extends unknown[]>(row: Guide<On>): (...on: On) => void {
  const { isDue, at, after = [], text, model = '', above = 0, tapped, begins, more } = row
  let waiting: unknown = null // the page on which it waits
  return function show(...on: On): void {
    if (waiting === kv.main || !isDue(...on)) return
    const node = at(...on)
    if (!node?.activeInTree) return
    if (isCovered(node) || isRunning(after)) {
      waiting = kv.main
      kv.main.scheduleOnce(() => {
        waiting = null
        show(...on)
      }, LOOK)
      return
    }
    node.parent!.get(Layout)?.apply()
    node.parent!.get(Widget)?.align()
    begins?.(...on)
    void gb.NewbieHelper.showNewbieWithArgs({
      node,
      text: text ? kv.localization.getText(text) : '',
      modelId: model,
      dialogPos: typeof above === 'number' ? above : above(...on),
      callback: tapped ? () => void tapped(...on) : null,
      goesWithNode: true,
      ...more,
    })
  }
}

/** They cover nothing: another guide makes room, and through the fight of the maze its map shows. */
const clear = ['Newbie', 'FightMazeView']

/** By a popup, or by a result that came late, which itself lies below all popups. */
function isCovered(node: Node): boolean {
  const top = kv.ui.popup.children.findLast(({ active, name }) => active && !clear.includes(name))
  if (!top) return gb.MiscHelper.isSettleViewShowing()
  for (let at: Node | null = node; at; at = at.parent) if (at === top) return false
  return true
}

// ── home ──

const home = () => kv.custom.home

export const isAt = (tab: TabIndex): boolean => home()?.getCurTabIndex() === tab
export const tabNode = (tab: TabIndex) => home()?.bottomTab.fgLayouter?.getItemNode(tab)?.find('NewbieArea')

/** What a tap on a guided tab does. */
export async function openTab(tab: TabIndex): Promise<void> {
  gb.AudioHelper.playTap()
  void gb.NewbieHelper.hideNewbie()
  await home()?.selectTab(tab)
}

const isRunning = (events: EventManagerType[]): boolean => {
  const { running } = gb.EventHub.instance
  return !!running && events.includes(running.getType())
}
