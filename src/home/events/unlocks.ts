// How each new system is announced: its icon flies to where it lives from now on, and a guide may lead there.
import type { Node } from '#engine'
import { kv } from '#framework/kv'
import { EventId, UnlockSystemType as System, TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { gone } from '#game/ui/gone'
import { openPopup } from '#game/ui/openPopup'
import type { Home } from '../shell/Home'
import { HomeNewbie } from '../tutorial/HomeNewbie'
import type { UnlockSystem } from './UnlockSystem'

const BUTTON = 0.3 // size of the icon when it lands, as the next
const TAB = 0.2
const LOOK = 0.5 // seconds between two looks at what the player does

const buttons: Partial<Record<System, string>> = {
  [System.NEWBIE_ACHIEVE]: 'Left/Xrcj',
  [System.TZJQ]: 'Left/Jinquan',
}
const tabs: Partial<Record<System, TabIndex>> = {
  [System.NEWBIE_ACHIEVE]: TabIndex.CHALLENGE,
  [System.TZJQ]: TabIndex.CHALLENGE,
  [System.TALENT_1]: TabIndex.JUNSHI,
  [System.TALENT_2]: TabIndex.JUNSHI,
  [System.PET]: TabIndex.PET,
  [System.SHOP_EGG]: TabIndex.SHOP,
  [System.PET_TAB]: TabIndex.PET,
}
/** Where the system is found. */
const tabOf = (type: System): TabIndex => tabs[type] ?? TabIndex.ACTIVITY

/** Settles when the next event may come. */
export async function announce(type: System): Promise<void> {
  const home = kv.custom.home!
  const guides = HomeNewbie.instance
  const button = buttons[type]
  if (button) {
    const node = kv.custom.pageChallenge!.part(button)
    await show(type, node, BUTTON)
    if (node.isValid) node.opacity = 255 // until now it could not be seen
    await gb.MiscHelper.markUnlockSysPoped(type)
  } else if (type === System.PET_TAB && gb.memory.pet!.pets.length) guides.tryPetTab()
  // also when the line has kept the first pet away
  else if (type === System.PET_TAB || type === System.SHOP_EGG) guides.tryShopTab('pet', !!gb.memory.shopData?.free_egg)
  else {
    await show(type, home.bottomTab.fgLayouter!.getItemNode(tabOf(type))!, TAB)
    await lead(home, type, guides)
  }
}

async function show(type: System, to: Node, scale: number): Promise<void> {
  const popup = (await openPopup('UnlockSystem', { type, flyTo: { node: to, scale } })) as UnlockSystem | null
  await gone(popup)
  await popup?.flight
}

async function lead(home: Home, type: System, guides: HomeNewbie): Promise<void> {
  // he has followed the icon, and the tab's own guide leads him on
  const isThere = home.getCurTabIndex() === tabOf(type) && gb.memory.showingNewbieGuide
  if (type === System.PET) {
    guides.tryShopTab('pet')
    void gb.MiscHelper.markUnlockSysPoped(type)
  } else if (type === System.TALENT_1 || type === System.TALENT_2) {
    if (!isThere) guides.tryJunshiTalentTab(type === System.TALENT_1 ? 1 : 2)
    await followed(home, EventId.UNLOCK_TALENT, TabIndex.JUNSHI)
  } else {
    if (!isThere) guides.tryActivityTab(gb.MiscHelper.UnlockTypeToActivity(type))
    if (await followed(home, EventId.UNLOCK_ACTIVITY, TabIndex.ACTIVITY)) gb.memory.addLocalUnlockPoped(type)
  }
}

/** Whether the player has followed the guide. It ends as soon as neither a guide shows nor the tab to which it leads. */
async function followed(home: Home, event: EventId, tab: TabIndex): Promise<boolean> {
  let isDone = false
  const done = () => void (isDone = true)
  kv.event.once(event, done)
  const isOnTheWay = () => home.atHome && (home.getCurTabIndex() === tab || gb.MiscHelper.isPopupShowing())
  while (!isDone && isOnTheWay()) await kv.util.delay(LOOK)
  kv.event.off(event, done)
  return isDone
}
