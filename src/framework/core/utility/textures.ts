import { Base64 } from '#shared/codec/Base64'

const WIDTH = 32
const HEAD = 122 // bytes before the pixels

/** A picture 32 pixels wide out of red, green, blue and opacity of each, from the top: an address that any sprite takes. */
export function createTexture(data: Uint8Array, height: number): string {
  const file = new Uint8Array(HEAD + data.length)
  const head = new DataView(file.buffer)
  head.setUint16(0, 0x424d) // a bitmap
  for (const [at, value] of [
    [2, file.length],
    [10, HEAD],
    [14, HEAD - 14],
    [18, WIDTH],
    [22, -height], // from the top
    [26, 1 | (32 << 16)], // one layer of 32 bits
    [30, 3], // whose masks follow: red, green, blue, opacity
    [34, data.length],
    [54, 0xff],
    [58, 0xff00],
    [62, 0xff0000],
    [66, 0xff000000],
  ] as const)
    head.setUint32(at, value, true)
  file.set(data, HEAD)
  return `data:image/bmp;base64,${Base64.encode(file)}`
}

/** Pictures are known by their addresses, which nobody can change. */
export const copyTexture = (picture: string): string => picture
