/** Bytes as text, in the standard alphabet with padding. */
export const Base64 = { encode, decode }

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/'
const bitsOf = new Uint8Array(128)
for (let i = 0; i < 64; i++) bitsOf[LETTERS.charCodeAt(i)] = i

function encode(bytes: Uint8Array): string {
  let text = ''
  for (let i = 0; i < bytes.length; i += 3) {
    const left = bytes.length - i
    // Three bytes make four letters of six bits; missing bytes count as zero. The single byte 77
    // gives 19 and 16, hence "TQ==".
    const bits = (bytes[i]! << 16) | ((bytes[i + 1] ?? 0) << 8) | (bytes[i + 2] ?? 0)
    text += LETTERS[bits >> 18]! + LETTERS[(bits >> 12) & 63]!
    text += left > 1 ? LETTERS[(bits >> 6) & 63]! : '='
    text += left > 2 ? LETTERS[bits & 63]! : '='
  }
  return text
}

/** Foreign characters count as zero bits. */
function decode(text: string): Uint8Array {
  const padding = text.endsWith('==') ? 2 : text.endsWith('=') ? 1 : 0
  // "TQ==" yields 4 * 3 / 4 - 2 = 1 byte. The lower bound keeps a lone "=" from asking for a
  // negative length.
  const bytes = new Uint8Array(Math.max(0, Math.floor((text.length * 3) / 4) - padding))
  // Past the end the code is NaN, which also finds nothing, so text without padding decodes too.
  const bits = (i: number) => bitsOf[text.charCodeAt(i)] ?? 0
  for (let i = 0, n = 0; n < bytes.length; i += 4) {
    const word = (bits(i) << 18) | (bits(i + 1) << 12) | (bits(i + 2) << 6) | bits(i + 3)
    bytes[n++] = word >> 16
    bytes[n++] = word >> 8 // beyond the end nothing is written
    bytes[n++] = word
  }
  return bytes
}
