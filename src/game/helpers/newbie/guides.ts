// What beginners are shown. Each call shows the one guide anew; null when it can't be shown.
import { Camera, type Node, scene, type Vec3 } from '#engine'
import { kv } from '#framework/kv'
import { once } from '#game/ui/once'
import { Newbie } from '#game/views/Newbie'
import { GuideType, type NewbieArgs } from '#game/views/NewbieArgs'

type Tapped = (() => void) | null

let hides = 0

export function showNewbieWithArgs(args: Partial<NewbieArgs>): Promise<Newbie | null> {
  const before = hides
  return kv.ui.show(kv.ui.popup, 'Home/Popup/Newbie', Newbie, args, () => before === hides)
}

/** Immediately also destroys it. */
export async function hideNewbie(immediate = false): Promise<void> {
  hides++ // one that is still loading will not come
  await kv.ui.hide(kv.ui.popup, Newbie, immediate)
}

/** Once, when the next guide leaves the screen, whoever took it away: its taps may never come. */
export function afterNewbie(act: () => void): void {
  kv.event.on(kv.event.AFTER_UI_HIDE, function hidden({ name }) {
    if (name !== 'Newbie') return
    kv.event.off(kv.event.AFTER_UI_HIDE, hidden)
    act()
  })
}

/** Without a callback the node itself takes the tap. */
export const showNewbieAtNode = (
  node: Node,
  text: string,
  modelId = '',
  callback: Tapped = null,
  circle = false,
  tag = '',
) => showNewbieWithArgs({ node, text, modelId, callback, circle, tag })

/** At a place of the battlefield. A tap anywhere goes on; the caller hides the guide. */
export const showNewbieAt3DPos = (
  pos: Vec3,
  size: NewbieArgs['size'],
  text: string,
  modelId = '',
  side = 0,
  callback: Tapped = null,
  circleMask = true,
  fixDialogPos = 0,
) => {
  const worldPos = kv.util.pos3DTo2DByCamera(pos, scene.find('Camera/MainCamera')!.get(Camera)!)
  const place = { type: GuideType.Point, worldPos, size, circleMask, fixDialogPos }
  return showNewbieWithArgs({ ...place, ...speech(text, modelId, side, callback), autoHide: false })
}

/** Keeps all touches away until it is hidden. */
export const showNewbieMask = () => showNewbieWithArgs({ type: GuideType.Block })

/** Settles when the player may tap it away. */
export const showNewbieText = (
  text: string,
  callback: Tapped = null,
  modelId = '',
  side = 0,
  autoHide = true,
  fixDialogPos = 0,
) => showNewbieWithArgs({ type: GuideType.Text, ...speech(text, modelId, side, callback), autoHide, fixDialogPos })

/** Somebody goes on talking in the guide that shows. */
export const updateNewbieContent = (
  text: string,
  modelId = '',
  side = 0,
  callback: Tapped = null,
  mute = true,
  autoHide = false,
) =>
  showNewbieWithArgs({
    type: GuideType.Update,
    ...speech(text, modelId, side, callback),
    muteAtUpdateContent: mute,
    autoHide,
  })

/** Wherever the player taps, he goes on once. */
function speech(text: string, modelId: string, side: number, callback: Tapped) {
  const tapped = callback && once(callback)
  return { text, modelId, side, callback: tapped, maskNonCenterCb: tapped }
}
