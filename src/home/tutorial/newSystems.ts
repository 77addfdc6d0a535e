import type { Node } from '#engine'
import { kv } from '#framework/kv'
import { ActivityID, EGG_GOODS, UnlockSystemType as System, TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { guide, openTab, tabNode } from './guide'

// What has just opened: where it is, and what to do there first.

const LORD = 'hero_01'
const FREE = 5 // way to buy an egg

const isNew = (type: System) => !gb.memory.isSysUnlockPoped(type)
const page = <Page>(tab: TabIndex) => kv.custom.home?.getPageByIndex(tab) as unknown as Page | null | undefined

/** The advisor's tab, which opens its talents. */
export const talents = guide<[talent: 1 | 2]>({
  isDue: talent => isNew(talent === 1 ? System.TALENT_1 : System.TALENT_2),
  at: () => tabNode(TabIndex.JUNSHI),
  text: 'newbie_text_talent',
  model: LORD,
  above: 280,
  async tapped() {
    await openTab(TabIndex.JUNSHI)
    const advisor = page<{ curTab: number; onTabTalent(): void }>(TabIndex.JUNSHI)
    if (advisor?.curTab) advisor.onTabTalent()
  },
})

const activities: Record<string, [type: System, text: string]> = {
  [ActivityID.MGTX]: [System.MAZE, 'newbie_text_maze'],
  [ActivityID.MWTZ]: [System.MOWANG, 'newbie_text_mowang'],
  [ActivityID.SJSL]: [System.SHANGJIN, 'newbie_text_sjsl'],
  [ActivityID.ARENA]: [System.ARENA, 'newbie_text_arena'],
  [ActivityID.WARPATH]: [System.WARPATH, 'newbie_text_warpath'],
}
const activityGuides = Object.fromEntries(
  Object.entries(activities).map(([id, [type, text]]) => {
    const show = guide({
      isDue: () => !gb.memory.findActivityById(id)?.lock && isNew(type),
      at: () => tabNode(TabIndex.ACTIVITY),
      text,
      above: 280,
      tapped: () => openTab(TabIndex.ACTIVITY),
    })
    return [id, show]
  }),
)
export const activity = (id: string): void => activityGuides[id]?.()

// ── pets ──

export const petShop = guide<[isEggLeft: boolean]>({
  isDue: isEggLeft => isEggLeft || isNew(System.PET_SHOP_TAB),
  at: () => tabNode(TabIndex.SHOP),
  text: 'js_pet_1',
  above: 280,
  begins: () => gb.memory.addLocalUnlockPoped(System.PET_SHOP_TAB),
  async tapped() {
    void gb.NewbieHelper.hideNewbie(true)
    void gb.Protocol.setSystemUnlocked(System.PET_SHOP_TAB)
    await openTab(TabIndex.SHOP)
    void page<{ focusPet?(): void }>(TabIndex.SHOP)?.focusPet?.()
  },
})

/** The shop's page, as far as its first egg needs it. */
export interface EggShop {
  doBuyEgg(goods: (typeof EGG_GOODS)[number], way: number): unknown
}
export const freeEgg = guide<[shop: EggShop, egg: Node]>({
  isDue: () => isNew(System.SHOP_EGG) && (gb.memory.shopData?.free_egg ?? 0) > 0,
  at: (_, egg) => egg.find('Free'),
  text: 'js_pet_2',
  above: 350,
  begins: () => gb.memory.addLocalUnlockPoped(System.SHOP_EGG),
  tapped: shop => shop.doBuyEgg(EGG_GOODS[0], FREE),
})

export const petTab = guide({
  isDue: () => !gb.MiscHelper.isPopupShowing() && isNew(System.PET_TAB),
  at: () => tabNode(TabIndex.PET),
  text: 'js_pet_3',
  above: 280,
  begins: () => gb.memory.addLocalUnlockPoped(System.PET_TAB),
  async tapped() {
    void gb.Protocol.setSystemUnlocked(System.PET_TAB)
    await openTab(TabIndex.PET)
  },
})
