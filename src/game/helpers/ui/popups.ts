// The shared views, opened by whoever needs them.
import { kv } from '#framework/kv'
import { EventId, LackType } from '#game/constants'
import { gb } from '#game/gb'
import { gone } from '#game/ui/gone'
import { once } from '#game/ui/once'
import { Dialog, type DialogArgs } from '#game/views/Dialog'
import { RewardResult, type RewardResultArgs } from '#game/views/RewardResult'
import { Toast } from '#game/views/Toast'
import type { PassState } from '#shared/player'
import type { RewardBox, RewardEntry } from '#shared/reward'

export const TOAST = 'Home/Popup/Toast'

/** Takes the place of one that still shows. Settles when it begins to fade. */
export async function showToast(text: string, seconds = 1.5): Promise<void> {
  if (!text) return
  kv.ui.kill(kv.ui.alert, Toast)
  await kv.ui.show(kv.ui.alert, TOAST, Toast, text, seconds)
}

/** Takes the place of one that still shows, which calls nobody back then. Null when it can't be shown. */
export async function showDialog(args: DialogArgs): Promise<Dialog | null> {
  kv.ui.kill(kv.ui.popup, Dialog)
  return kv.ui.show(kv.ui.popup, 'Home/Popup/Dialog', Dialog, args)
}

export const showLoading = (showCopyright: boolean, playMusic = true) =>
  kv.ui.show(kv.ui.loading, 'Loading/LoadingPanel', 'LoadingPanel', { showCopyright, playMusic })

/**
 * On top of one that shows already. `closeCallback` comes once in any case: at once when there is nothing to show. Who
 * waits for its end takes `showRewards` of game/ui.
 */
export async function showRewardResult(args: RewardResultArgs): Promise<RewardResult | null> {
  const closeCallback = once(args.closeCallback)
  const view = await kv.ui.show(kv.ui.popup, 'Home/Popup/RewardResult', RewardResult, { ...args, closeCallback })
  void gone(view).then(closeCallback)
  return view
}

export interface OpenRewardBoxArgs {
  info: RewardBox
  onClose?: (() => void) | null
  canDouble?: boolean
  onlyOneHero?: boolean
  hasNext?: boolean
  forbidSkip?: boolean
}

/** A second call takes over the view. `onClose` comes once in any case, at the latest when the view is gone. Who has several boxes takes `openBoxes` of game/ui. */
export async function openRewardBox(
  info: RewardBox,
  onClose?: (() => void) | null,
  canDouble = false,
  onlyOneHero = false,
  hasNext = false,
  forbidSkip = false,
): Promise<void> {
  const closed = once(onClose)
  const args: OpenRewardBoxArgs = { info, onClose: closed, canDouble, onlyOneHero, hasNext, forbidSkip }
  const view = kv.ui.show(kv.ui.popup, 'Home/Popup/OpenRewardBox', 'OpenRewardBox', args)
  void view.then(gone).then(closed)
}

// ── something runs short ──

const toastFor: Partial<Record<LackType, string>> = {
  [LackType.Xinghun]: 'common_lack_xinghun',
  [LackType.Medal]: 'common_lack_medal',
  [LackType.Jingshi]: 'common_lack_jinshi', // spelt so
  [LackType.Gold]: 'common_lack_gold',
  [LackType.Diamond]: 'common_lack_diamond',
}

/** The plus kinds come from a tap on the counter itself. */
export function popupLack(type: LackType): void {
  const open = (name: string, arg: unknown) => void kv.ui.show(kv.ui.popup, `Home/Popup/${name}`, name, arg)
  const { Gold, Diamond, TiliLack, TiliPlus, TicketLack, TicketPlus } = LackType
  if ((type === Gold || type === Diamond) && gb.memory.shopData?.entry) open('LackGoToShop', type)
  else if (type === TiliLack || type === TiliPlus) open('TiliDialog', type === TiliPlus)
  else if (type === TicketLack || type === TicketPlus) open('TicketDialog', type === TicketPlus)
  else void showToast(kv.localization.getText(toastFor[type]!))
}

// ── choices: they always answer, with an empty text when nothing was chosen ──

export async function selectHeroCard(
  item: Pick<RewardEntry, 'cnt'> | null | undefined,
  coverClickable = false,
): Promise<string> {
  if (!item) return ''
  const chosen = await choose<{ id: string }>('CardSelection', { cnt: item.cnt, coverClickable })
  return chosen?.id ?? ''
}

/** A species; null when the player closed the choice. */
export async function selectPet(
  item: Pick<RewardEntry, 'id'> | null | undefined,
  coverClickable = false,
): Promise<string | null> {
  if (!item) return ''
  const chosen = await choose<string>('PetSelection', { itemId: item.id, coverClickable })
  return chosen === undefined ? '' : chosen
}

/** Nothing when the view closed by itself or never came. */
function choose<T>(name: string, args: object): Promise<T | null | undefined> {
  return new Promise(resolve => {
    const onSelect = once(resolve)
    const view = kv.ui.show(kv.ui.popup, `Home/Popup/${name}`, name, { ...args, onSelect })
    void view.then(gone).then(() => onSelect(undefined))
  })
}

/** Home shows the tasks of the challenge pass that have moved, if any. */
export function tryPopupTzjqTasks(place: string, onClose: () => void, tzjq?: PassState | null): void {
  kv.event.emit(EventId.TRY_JQ_TASK_ANIM, { place, onClose, tzjq })
}
