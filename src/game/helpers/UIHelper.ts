// The shared views, opened by whoever needs them.
import { kv } from '#framework/kv'

/** Takes the place of one that still shows. */
export async function showToast(text: string, seconds = 1.5): Promise<void> {
  if (!text) return
  kv.ui.kill(kv.ui.alert, 'Toast')
  await kv.ui.show(kv.ui.alert, 'Home/Popup/Toast', 'Toast', text, seconds)
}

/** Takes the place of one that still shows. */
export async function showDialog(args: object): Promise<void> {
  kv.ui.kill(kv.ui.popup, 'Dialog')
  void kv.ui.show(kv.ui.popup, 'Home/Popup/Dialog', 'Dialog', args)
}

export const showLoading = (showCopyright: boolean, playMusic = true) =>
  kv.ui.show(kv.ui.loading, 'Loading/LoadingPanel', 'LoadingPanel', { showCopyright, playMusic })
