import { host, type Node, screen } from '#engine'
import { kv } from '#framework/kv'
import { Platform } from '../../config/Types'
import { getQueryParameter } from './texts'

/** Resolves once the main component's timer has counted that many seconds. */
export function delay(seconds: number): Promise<void> {
  return new Promise(resolve => kv.main.scheduleOnce(resolve, seconds))
}

export function getWindow(): any {
  return globalThis
}

/** The object through which a mini-game host is spoken to; null everywhere else. */
export function getMiniEnv(): any {
  return host.mini
}

export function getSystemInfoSync(): Record<string, any> {
  return host.mini?.getSystemInfoSync?.() ?? {}
}

export const isEditor = () => false
export const isPreview = () => host.preview
export const isBuild = () => !host.preview
export const isMiniGame = () => host.kind === 'mini'
/** Also under the QQ host, which runs the same build; the configured channel tells them apart. */
export const isWxMini = () => host.kind === 'mini' && /^(wechat|qq)$/.test(host.browser)
export const isNative = () => host.kind === 'native'
export const isMobileApp = () => isNative() && /^(android|ios)$/i.test(host.os)

/** Old phones of one make run out of memory with everything loaded. */
export function isLowMemory(): boolean {
  if (kv.config.platform !== Platform.IOS || !isMiniGame()) return false
  const model = String(getSystemInfoSync()['model'] ?? '').toLowerCase()
  const version = model.match(/\d+/)
  return model.includes('iphone x') || (!!version && Number(version[0]) < 11)
}

/** A parameter of the page's address. */
export function getURLParam(name: string): string | undefined {
  return getQueryParameter(getWindow().location?.search, name)
}

/** In the page's own pixels. */
export function getFrameSize(): { width: number; height: number } {
  return { width: screen.hostW, height: screen.hostH }
}

export function getSafeBorder(): { left: number; right: number; top: number; bottom: number } {
  return { ...screen.safe }
}

/** The node's place in page pixels, counted from the top, for buttons that the host draws itself. */
export function getMiniProgramArea(node: Node): { left: number; top: number; width: number; height: number } {
  const perX = screen.w / screen.hostW
  const perY = screen.h / screen.hostH
  const box = node.worldRect()
  return {
    left: box.x / perX,
    top: (screen.h - box.y - box.h) / perY,
    width: box.w / perX,
    height: box.h / perY,
  }
}

interface HostTouch {
  clientX: number
  clientY: number
}

export function isMiniTouched(
  node: Node | null,
  event: { changedTouches?: HostTouch[]; touches?: HostTouch[] } | null,
): boolean {
  const touch = event?.changedTouches?.[0] ?? event?.touches?.[0]
  if (!node || !touch) return false
  const { left, top, width, height } = getMiniProgramArea(node)
  const { clientX: x, clientY: y } = touch
  return x >= left && x <= left + width && y >= top && y <= top + height
}
