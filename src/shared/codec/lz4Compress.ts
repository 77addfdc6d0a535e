// 4 magic bytes; version 1 with linked blocks and without checksums; blocks of up to 4 MB; the checksum of these two
const HEADER = [0x04, 0x22, 0x4d, 0x18, 0x40, 0x70, 0xdf]
const BLOCK = 4 << 20
const STORED = 0x80000000
const WINDOW = 0xffff // how far back a copy may reach

// the format's own rules for the end of a block
const LAST_COPY = 12 // no copy begins nearer to the end
const LAST_PLAIN = 5 // so many bytes always stand as they are

/** Where four bytes were last seen. Places go on counting from frame to frame, so that nothing has to be cleared. */
const BITS = 14
const seen = new Int32Array(1 << BITS)
let base = 1

/** One whole frame. */
export function compress(bytes: Uint8Array): Uint8Array {
  if (base + bytes.length > 2 ** 31 - 1) {
    seen.fill(0)
    base = 1
  }
  const out = new Uint8Array(HEADER.length + bytes.length + 4 * Math.ceil(bytes.length / BLOCK) + 4)
  out.set(HEADER)
  let at = HEADER.length
  for (let from = 0; from < bytes.length; from += BLOCK) {
    const to = Math.min(from + BLOCK, bytes.length)
    const size = compressBlock(bytes, from, to, out, at + 4)
    if (!size) out.set(bytes.subarray(from, to), at + 4)
    writeWord(out, at, size || STORED | (to - from))
    at += 4 + (size || to - from)
  }
  base += bytes.length
  writeWord(out, at, 0) // the end
  return out.slice(0, at + 4)
}

/** The length of what was written; 0 when the block is no shorter for it. */
function compressBlock(src: Uint8Array, from: number, to: number, out: Uint8Array, begin: number): number {
  const limit = begin + to - from
  let at = begin
  let plain = from // not written yet, from here on
  let misses = 64 // the longer nothing repeats, the fewer places are tried
  for (let i = from; i <= to - LAST_COPY; ) {
    const four = readWord(src, i)
    const slot = Math.imul(four, 0x9e3779b1) >>> (32 - BITS)
    const before = seen[slot]! - base
    seen[slot] = base + i
    if (before < 0 || i - before > WINDOW || readWord(src, before) !== four) {
      i += misses++ >> 6
      continue
    }
    let end = i + 4
    while (end < to - LAST_PLAIN && src[end] === src[before + end - i]) end++
    if (at + 3 + i - plain > limit) return 0
    at = writeSequence(src, plain, i, out, at, end - i - 4)
    out[at++] = i - before
    out[at++] = (i - before) >> 8
    if (end - i - 4 >= 15) at = writeLength(out, at, end - i - 4 - 15)
    i = plain = end
    misses = 64
  }
  if (plain === from || at + 1 + to - plain > limit) return 0
  at = writeSequence(src, plain, to, out, at, 0)
  return at > limit ? 0 : at - begin
}

/** Bytes as they are, behind a token that also tells how long the copy after them is. */
function writeSequence(src: Uint8Array, from: number, to: number, out: Uint8Array, at: number, copied: number): number {
  const length = to - from
  out[at++] = (Math.min(15, length) << 4) | Math.min(15, copied)
  if (length >= 15) at = writeLength(out, at, length - 15)
  for (let i = from; i < to; i++) out[at++] = src[i]!
  return at
}

function writeLength(out: Uint8Array, at: number, rest: number): number {
  for (; rest >= 255; rest -= 255) out[at++] = 255
  out[at++] = rest
  return at
}

const readWord = (bytes: Uint8Array, at: number) =>
  bytes[at]! | (bytes[at + 1]! << 8) | (bytes[at + 2]! << 16) | (bytes[at + 3]! << 24)

function writeWord(bytes: Uint8Array, at: number, word: number): void {
  for (let i = 0; i < 4; i++) bytes[at + i] = word >>> (8 * i)
}
