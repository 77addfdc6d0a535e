// From what pictures are drawn.
import { download } from './download'
import type { Portrait } from './stage'

/** An image, the text of a small SVG file, or figures. */
export type Original = CanvasImageSource | string | Portrait
export const isPortrait = (original: Original): original is Portrait =>
  typeof original === 'object' && 'portrait' in original

export async function fetchImage(url: string, most?: number): Promise<HTMLImageElement> {
  // an image by itself might stand still for ever
  const file = await download(url, false, most)
  const image = new Image()
  image.src = URL.createObjectURL(await file.blob())
  await image.decode().finally(() => URL.revokeObjectURL(image.src))
  return image
}

const FOREIGN = { bytes: 2e6, side: 1024 }

/** A picture that another player has chosen. It may be anything, so it may not be large. */
export async function fetchForeign(url: string): Promise<HTMLImageElement> {
  const image = await fetchImage(url, FOREIGN.bytes)
  if (Math.max(image.naturalWidth, image.naturalHeight) > FOREIGN.side) throw new Error(`${url} is too large`)
  return image
}

/** In its own pixels. */
export function sizeOf(original: Original): { w: number; h: number } {
  if (isPortrait(original)) return { w: original.w * original.scale, h: original.h * original.scale }
  if (typeof original === 'string') {
    const [, w, h] = original.match(/<svg[^>]* width="([\d.]+)" height="([\d.]+)"/)!
    return { w: Number(w), h: Number(h) }
  }
  if (original instanceof HTMLImageElement) return { w: original.naturalWidth, h: original.naturalHeight }
  const { width, height } = original as HTMLCanvasElement
  return { w: width, h: height }
}
