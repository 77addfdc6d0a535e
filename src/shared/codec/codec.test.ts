/*
 * Checks the codecs against fixed bytes and by round trips, and the errors of Utf8 and Lz4 on bad
 * input. Texts run both short and long, since Utf8 changes its method above 100 units. Small LZ4
 * frames are compared byte by byte, while frames read from disk test the reading side alone. The
 * last LZ4 tests damage or shorten one shared frame.
 */
import { readFileSync } from 'node:fs'
import { describe, expect, test } from 'vitest'
import { Base64 } from './Base64'
import { Lz4 } from './Lz4'
import { Rc4 } from './Rc4'
import { Utf8 } from './Utf8'

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex')
const bytes = (digits: string) => new Uint8Array(Buffer.from(digits.replaceAll(' ', ''), 'hex'))
const LONG = 'x'.repeat(1000) // long texts take another way

describe('UTF-8', () => {
  test.each([
    ['a', '61'],
    ['é', 'c3a9'],
    ['€', 'e282ac'],
    ['😀', 'f09f9880'],
    ['\udc00', 'edb080'],
    ['\ufeffa', 'efbbbf61'],
  ])('%j is %s', (text, digits) => {
    expect(hex(Utf8.encode(text))).toBe(digits)
    expect(Utf8.decode(bytes(digits))).toBe(text)
    expect(Utf8.decode(Utf8.encode(text + LONG))).toBe(text + LONG)
  })

  test.each([
    ['ab\ud83d', 'UTF-8 encode: incomplete surrogate pair'],
    ['abcd\ud83dA', 'UTF-8 encode: second surrogate character 0x41 at index 5 out of range'],
  ])('%j has no bytes', (text, error) => expect(() => Utf8.encode(text)).toThrow(error))

  test.each([
    ['c3', 'UTF-8 decode: incomplete 2-byte sequence'],
    ['61 e282', 'UTF-8 decode: incomplete 3-byte sequence'],
    ['f09f98', 'UTF-8 decode: incomplete 4-byte sequence'],
    ['80', 'UTF-8 decode: unknown multibyte start 0x80 at index 0'],
    ['6161 f8', 'UTF-8 decode: unknown multibyte start 0xf8 at index 2'],
    ['f7bfbfbf', 'UTF-8 decode: code point 0x1fffff exceeds UTF-16 reach'],
  ])('%s is no text', (digits, error) => {
    expect(() => Utf8.decode(bytes(digits))).toThrow(error)
    // The 1000 good bytes in front shift the index, so only the first 30 characters are compared,
    // which end before it.
    expect(() => Utf8.decode(new Uint8Array([...Utf8.encode(LONG), ...bytes(digits)]))).toThrow(error.slice(0, 30))
  })
})

test.each([
  ['', ''],
  ['a', 'YQ=='],
  ['ab', 'YWI='],
  ['abc', 'YWJj'],
  ['\xfb\xff\xbf', '+/+/'],
])('Base64 of %j is %s', (text, letters) => {
  // One byte per character; UTF-8 would make two of \xfb.
  const raw = Uint8Array.from(text, c => c.charCodeAt(0))
  expect(Base64.encode(raw)).toBe(letters)
  expect(Base64.decode(letters)).toEqual(raw)
})

// published with the cipher
test.each([
  ['Key', 'Plaintext', 'bbf316e8d940af0ad3'],
  ['Wiki', 'pedia', '1021bf0420'],
  ['Secret', 'Attack at dawn', '45a01f645fc35b383552544b9bf5'],
])('RC4 with %s', (key, text, sealed) => {
  const secret = Utf8.encode(key)
  expect(hex(Rc4.endec(secret, Utf8.encode(text)))).toBe(sealed)
  expect(Utf8.decode(Rc4.endec(secret, bytes(sealed)))).toBe(text)
})

describe('LZ4', () => {
  const verse = Array.from({ length: 500 }, (_, i) => String.fromCharCode(0x4e00 + (i ** 3 % 1009))).join('')
  // 150,000 bytes in UTF-8 at three per character, so three blocks of 64 KB.
  const text = verse.repeat(100)

  // both written by the reference tool, in blocks of 64 KB
  test.each(['linked', 'independent'])('opens a frame of %s blocks', name => {
    const frame = readFileSync(new URL(`frames/${name}.lz4`, import.meta.url))
    expect(Utf8.decode(Lz4.decompress(frame))).toBe(text)
  })

  test('writes linked blocks of up to 4 MB without checksums', () => {
    const short = Lz4.compress(Utf8.encode('{"n":"heartbeat"}'))
    // The size word is 0x80000011, low byte first: the top bit says stored as is, 0x11 is the 17
    // bytes.
    expect(hex(short)).toBe(`04224d184070df${'11000080'}${hex(Utf8.encode('{"n":"heartbeat"}'))}00000000`)
    // the last bytes are never copied, or other readers refuse a full block
    const even = Lz4.compress(Utf8.encode('ab'.repeat(20)))
    // 2f is two plain bytes and a copy of 15 + 14 (0e) + 4 = 33 from 2 back; 50 opens the five
    // plain bytes at the end: 2 + 33 + 5 = 40.
    expect(hex(even)).toBe(`04224d184070df${'0c000000'}${'2f6162'}${'0200'}${'0e'}${'506261626162'}00000000`)
    // Six million bytes, so the frame needs a second block.
    const long = Utf8.encode(text.repeat(40))
    const frame = Lz4.compress(long)
    expect(frame.length).toBeLessThan(long.length / 20)
    expect(Buffer.compare(Lz4.decompress(frame), long)).toBe(0)
  })

  const frame = Lz4.compress(Utf8.encode('ababababababababababababab and so on'))
  // with() gives a changed copy, so the cases don't disturb each other. Byte 4 holds the version,
  // 11 the first token, 14 the low byte of the first copy's distance.
  const changed = (at: number, value: number) => frame.with(at, value)
  test.each([
    ['of another format', changed(0, 0), 'invalid magic number'],
    ['of a later version', changed(4, 0x80), 'version'],
    ['with a copy from before its start', changed(14, 200), 'invalid match offset'],
    ['with a text longer than itself', changed(11, 0xf0), 'cut-off frame'],
  ])('refuses a frame %s', (_, bad, error) => expect(() => Lz4.decompress(bad)).toThrow(error))

  test('refuses a frame that is cut off anywhere, or too large', () => {
    for (let length = 0; length < frame.length; length++) {
      expect(() => Lz4.decompress(frame.subarray(0, length))).toThrow()
    }
    // The text has 36 bytes, above the limit of 20.
    expect(() => Lz4.decompress(frame, 20)).toThrow('more than 20 bytes')
  })
})
