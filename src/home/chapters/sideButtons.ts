// The columns of round buttons beside the stage: when each is there, what its badge counts, and what it opens.
import type { Node } from '#engine'
import { kv } from '#framework/kv'
import type { UIBase } from '#framework/ui/UIBase'
import { UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import { RedPoint } from '#game/parts/RedPoint'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { openPopup, type Popups } from '#game/ui/openPopup'
import { isBoxOpen } from '#game/ui/rewards'
import { openRanking } from './ranking'

interface SideButton {
  path: string
  isThere(): unknown
  red?(): number
  tapped(): unknown
  /** Until its unlocking has been announced it can't be seen: the announcement's icon flies here. */
  announced?: UnlockSystemType
}

export const UNSEEN = 1 // opacity; it still takes taps

const loading = new Busy()

/**
 * For taps at home: while one popup loads, no other opens. One that comes too late has no place there, nor on another
 * tab, nor over a box that is being unwrapped meanwhile: rewards that are claimed in it would wait below it.
 */
export async function openHere<N extends keyof Popups & string>(name: N, ...args: Popups[N]): Promise<UIBase | null> {
  const home = kv.custom.home!
  const tab = home.getCurTabIndex()
  if (!(await loading.run(() => kv.ui.load(`Home/Popup/${name}`)))) return null
  if (!home.isFree || isBoxOpen() || home.getCurTabIndex() !== tab) return null
  const popup = await openPopup(name, ...args)
  if (home.isFree) return popup
  popup?.kill()
  return null
}

const demonKing = () => gb.memory.activityData.mwjs?.id
const settlements = () => (demonKing() ? 1 : 0) + (gb.memory.getArenaBrief()?.reward_cnt ?? 0)
const gift = () => gb.memory.misc?.crlb

const buttons: SideButton[] = [
  {
    path: 'Left/Xrcj',
    isThere: () => gb.memory.xrcj.entry,
    red: () => gb.memory.xrcj.red,
    tapped: () => openHere('NewbieAchieve'),
    announced: UnlockSystemType.NEWBIE_ACHIEVE,
  },
  {
    path: 'Left/Mwjs',
    isThere: settlements,
    red: settlements,
    tapped: () => openHere(demonKing() ? 'MowangJiesuan' : 'ArenaJiesuan'),
  },
  {
    path: 'Right/Tujian',
    isThere: () => gb.memory.tujianData.entry,
    red: () => gb.memory.getTujianRedCnt(),
    tapped: () => openHere('Tujian'),
  },
  {
    path: 'Right/Achieve',
    isThere: () => gb.memory.achieve.entry,
    red: () => gb.memory.achieve.red,
    tapped: () => openHere('Achievement'),
  },
  {
    path: 'Right/Friend',
    isThere: () => gb.memory.friend?.entry,
    red: () => gb.memory.friend?.red ?? 0,
    // friends are invited through the host
    tapped: () => (kv.util.getMiniEnv() || kv.util.isPreview()) && openHere('InviteReward'),
  },
  { path: 'Right/Rank', isThere: () => gb.memory.canShowRank(), tapped: openRanking },
  { path: 'Right/Tehui', isThere: () => false, tapped() {} },
  {
    path: 'Right/Cirilibao',
    isThere: () => gift() && !gift()!.got && gift()!.et > 0,
    tapped: () => openHere('Cirilibao', {}),
  },
]

export function bindSideButtons(page: Node): void {
  for (const { path, tapped } of buttons) onTap(page.find(path), tapped)
}

export function drawSideButtons(page: Node): void {
  for (const { path, isThere, red, announced } of buttons) {
    const button = page.find(path)!
    button.active = !!isThere()
    if (!button.active) continue
    const count = red?.() ?? 0
    button.find('Red')?.get(RedPoint)?.setNumber(count)
    const rays = button.find('Rotate')
    if (rays) rays.active = count > 0
    if (announced) button.opacity = gb.memory.isSysUnlockPoped(announced) ? 255 : UNSEEN
  }
}
