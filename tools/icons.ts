// Icons of the two icon sets stand in picture data as `<icon set="…" name="…"/>`. Here their drawings take that place.
import { createRequire } from 'node:module'

interface Icons {
  width: number
  height?: number
  icons: Record<string, { body: string; width?: number; height?: number }>
}
const read = createRequire(import.meta.url)

/** Each drawing fills its set's square: 32 for fluent-emoji-flat, 512 for game-icons. */
export function inlineIcons(svg: string): string {
  let count = 0
  return svg.replace(/<icon set="(.+?)" name="(.+?)"\/>/g, (_, set, name) => {
    const icon = (read(`@iconify-json/${set}/icons.json`) as Icons).icons[name]
    if (!icon) throw new Error(`${set} has no icon ${name}`)
    const own = ++count
    return icon.body.replace(/id="(.+?)"/g, `id="$1-${own}"`).replace(/url\(#(.+?)\)/g, `url(#$1-${own})`)
  })
}
