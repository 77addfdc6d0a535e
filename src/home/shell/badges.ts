import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import type { InfoChange } from '#shared/player'

// What the tabs of home tell of their pages.

interface Tab {
  isUnlocked?(): boolean // else always
  isBright?(): boolean // something new appeared behind it
  clearBright?(): Promise<{ info: InfoChange } | null>
  red?(): number // to look at or to collect
  green?(): number // to upgrade
  /** The records that all of this is read from. They are replaced whole. */
  reads(): unknown[]
}

const sum = (numbers: number[]) => numbers.reduce((a, b) => a + b, 0)

export const tabs: Record<TabIndex, Tab> = {
  [TabIndex.ACTIVITY]: {
    isUnlocked: () => gb.memory.activityData.entry,
    isBright: () => gb.memory.activityData.bright,
    clearBright: () => gb.Protocol.activityRemoveBright(),
    red: () => gb.memory.activityData.red,
    reads: () => [gb.memory.activityData],
  },
  [TabIndex.HERO]: {
    red: () => gb.memory.heroData.red_ids.length,
    green: () => gb.memory.heroData.list.filter(hero => gb.MiscHelper.canUpgradeHero(hero)).length,
    reads: () => [gb.memory.heroData, gb.memory.gold],
  },
  [TabIndex.CHALLENGE]: { reads: () => [] },
  [TabIndex.JUNSHI]: {
    isBright: () => gb.memory.junshiData.bright,
    clearBright: () => gb.Protocol.junshiRemoveBright(),
    red() {
      const { jnhd, fwhd, fwsjhd, soul, tab_reds } = gb.memory.junshiData
      return jnhd.length + fwhd.length + fwsjhd + soul.red + tab_reds.filter(red => red === 1).length
    },
    reads: () => [gb.memory.junshiData],
  },
  [TabIndex.PET]: {
    isUnlocked: () => gb.petLogic.isUnlocked(),
    isBright: () => gb.petLogic.isTabBright(),
    clearBright: () => gb.Protocol.petRemoveBright(),
    red: () => gb.petLogic.getTabRedCnt(),
    green: () => gb.petLogic.getTabGreenCnt(),
    reads: () => [gb.memory.pet, gb.memory.gold],
  },
  [TabIndex.SHOP]: {
    isUnlocked: () => !!gb.memory.shopData?.entry,
    isBright: () => !!gb.memory.shopData?.bright,
    clearBright: () => gb.Protocol.shopRemoveBright(),
    red: () => sum(Object.values(gb.memory.shopData?.red_map ?? {})),
    reads: () => [gb.memory.shopData],
  },
}
