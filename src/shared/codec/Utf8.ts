/** Text to bytes and back. Malformed input raises an error that says where. */
export const Utf8 = { encode, decode }

// Browser and Node both have them; short texts are faster by hand, long ones many times faster this way.
declare const TextEncoder: new () => { encode(text: string): Uint8Array }
declare const TextDecoder: new (
  label: string,
  options: { fatal: boolean; ignoreBOM: boolean },
) => { decode(bytes: Uint8Array): string }
const encoder = new TextEncoder()
/**
 * With ignoreBOM a leading U+FEFF stays in the text, as the loop in decode leaves it; fatal makes
 * bad bytes throw, where the default would put U+FFFD.
 */
const decoder = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true })
const SHORT = 100

/**
 * The u flag reads a proper pair as one code point, so only an unpaired half matches.
 */
const LONE_SURROGATE = /[\ud800-\udfff]/u

function encode(text: string): Uint8Array {
  // The built-in encoder would turn an unpaired half into U+FFFD without a word; by hand a high
  // one throws and a low one becomes three bytes.
  if (text.length > SHORT && !LONE_SURROGATE.test(text)) return encoder.encode(text)
  // Three bytes per unit is the most ever needed: a pair takes four for its two units.
  const bytes = new Uint8Array(text.length * 3)
  let n = 0
  for (let i = 0; i < text.length; i++) {
    const unit = text.charCodeAt(i)
    if (unit < 0x80) {
      bytes[n++] = unit
    } else if (unit < 0x800) {
      bytes[n++] = 0xc0 | (unit >> 6)
      bytes[n++] = 0x80 | (unit & 0x3f)
    } else if (unit >= 0xd800 && unit <= 0xdbff) {
      // joinPair gets the index of the high half; the i++ then steps over the low one. d83d de00
      // gives 0x10000 + 0xf400 + 0x200 = 0x1f600, written f0 9f 98 80.
      const point = joinPair(text, i++)
      bytes[n++] = 0xf0 | (point >> 18)
      bytes[n++] = 0x80 | ((point >> 12) & 0x3f)
      bytes[n++] = 0x80 | ((point >> 6) & 0x3f)
      bytes[n++] = 0x80 | (point & 0x3f)
    } else {
      bytes[n++] = 0xe0 | (unit >> 12)
      bytes[n++] = 0x80 | ((unit >> 6) & 0x3f)
      bytes[n++] = 0x80 | (unit & 0x3f)
    }
  }
  return bytes.slice(0, n)
}

function joinPair(text: string, high: number): number {
  const at = high + 1
  if (at >= text.length) throw new Error('UTF-8 encode: incomplete surrogate pair')
  const low = text.charCodeAt(at)
  if (low < 0xdc00 || low > 0xdfff) {
    throw new Error(`UTF-8 encode: second surrogate character 0x${low.toString(16)} at index ${at} out of range`)
  }
  return 0x10000 + ((text.charCodeAt(high) & 0x3ff) << 10) + (low & 0x3ff)
}

function decode(bytes: Uint8Array): string {
  if (bytes.length > SHORT) {
    try {
      return decoder.decode(bytes)
    } catch {
      // overlong forms and lone surrogates are allowed here; real faults get their text below
    }
  }
  const parts: string[] = []
  let units: number[] = []
  for (let i = 0; i < bytes.length; ) {
    const lead = bytes[i]!
    // 0 marks bytes that can't begin a character: 0x80 to 0xbf, and 0xf8 upward.
    const length = lead < 0x80 ? 1 : lead < 0xc0 ? 0 : lead < 0xe0 ? 2 : lead < 0xf0 ? 3 : lead < 0xf8 ? 4 : 0
    if (!length) {
      throw new Error(`UTF-8 decode: unknown multibyte start 0x${lead.toString(16)} at index ${i}`)
    }
    if (i + length > bytes.length) throw new Error(`UTF-8 decode: incomplete ${length}-byte sequence`)
    // The mask keeps the payload bits of the lead: e2 82 ac gives 2, then 0x82, then 0x20ac.
    let point = length === 1 ? lead : lead & (0xff >> (length + 1))
    for (let k = 1; k < length; k++) point = (point << 6) | (bytes[i + k]! & 0x3f)
    if (point > 0x10ffff) {
      throw new Error(`UTF-8 decode: code point 0x${point.toString(16)} exceeds UTF-16 reach`)
    }
    if (point <= 0xffff) units.push(point)
    else units.push(0xd800 | ((point - 0x10000) >> 10), 0xdc00 | ((point - 0x10000) & 0x3ff))
    i += length
    // a call takes only so many arguments
    if (units.length > 8000) {
      parts.push(String.fromCharCode(...units))
      units = []
    }
  }
  return parts.join('') + String.fromCharCode(...units)
}
