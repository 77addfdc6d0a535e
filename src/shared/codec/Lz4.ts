import { compress } from './lz4Compress'

/** Bytes in an LZ4 frame, as every message and the table file travel. Frames of any writer can be read. */
export const Lz4 = { compress, decompress }

const MAGIC = 0x184d2204
const MAX_SIZE = 64 << 20
const STORED = 0x80000000
const BLOCK_SIZES = [0, 0, 0, 0, 64 << 10, 256 << 10, 1 << 20, 4 << 20]

/** What was opened so far. Later blocks may copy from it. */
interface Opened {
  bytes: Uint8Array
  length: number
  limit: number
}

/** Opens one frame; refuses a damaged one, one that is cut off, and one that holds more than `limit` bytes. */
function decompress(frame: Uint8Array, limit = MAX_SIZE): Uint8Array {
  const view = new DataView(frame.buffer, frame.byteOffset, frame.byteLength)
  if (frame.length < 7 || view.getUint32(0, true) !== MAGIC) throw new Error('invalid magic number')
  const flags = frame[4]!
  if (flags >> 6 !== 1) throw new Error('incompatible descriptor version')
  const maxBlock = BLOCK_SIZES[(frame[5]! >> 4) & 7]!
  if (!maxBlock) throw new Error('invalid block size')

  const word = (at: number) => {
    if (at + 4 > frame.length) throw cutOff()
    return view.getUint32(at, true)
  }
  const size = flags & 8 ? word(6) + word(10) * 2 ** 32 : -1
  const opened: Opened = { bytes: new Uint8Array(0), length: 0, limit }
  makeRoom(opened, size < 0 ? Math.min(frame.length * 4, limit) : size)

  let at = 7 + (flags & 8 ? 8 : 0) + (flags & 1 ? 4 : 0)
  for (let head = word(at); head; head = word(at)) {
    const end = at + 4 + (head & ~STORED)
    const before = opened.length
    if (end > frame.length) throw cutOff()
    if (head & STORED) copyIn(opened, frame, at + 4, end)
    else openBlock(opened, frame, at + 4, end)
    if (opened.length - before > maxBlock) throw new Error('invalid block size')
    at = end + (flags & 16 ? 4 : 0)
  }
  if (size >= 0 && size !== opened.length) throw new Error('wrong content size')
  return opened.length === opened.bytes.length ? opened.bytes : opened.bytes.slice(0, opened.length)
}

/** A block is a row of sequences: bytes as they are, then a piece copied from what was opened before. */
function openBlock(opened: Opened, src: Uint8Array, at: number, end: number): void {
  // a length of 15 goes on in the following bytes, up to the first one below 255
  const longer = (length: number) => {
    let more = 255
    while (more === 255) {
      if (at >= end) throw cutOff()
      more = src[at++]!
      length += more
    }
    return length
  }
  while (at < end) {
    const token = src[at++]!
    const plain = token >> 4 === 15 ? longer(15) : token >> 4
    if (at + plain > end) throw cutOff()
    copyIn(opened, src, at, at + plain)
    at += plain
    if (at === end) return // the last sequence copies nothing

    if (at + 2 > end) throw cutOff()
    const back = src[at]! | (src[at + 1]! << 8)
    at += 2
    const length = 4 + ((token & 15) === 15 ? longer(15) : token & 15)
    if (!back || back > opened.length) throw new Error('invalid match offset')
    makeRoom(opened, length)
    const { bytes } = opened
    // byte by byte, since the piece may overlap its copy
    for (let to = opened.length, last = to + length; to < last; to++) bytes[to] = bytes[to - back]!
    opened.length += length
  }
  throw cutOff()
}

function copyIn(opened: Opened, src: Uint8Array, from: number, to: number): void {
  makeRoom(opened, to - from)
  if (to - from > 32) opened.bytes.set(src.subarray(from, to), opened.length)
  else for (let i = from, n = opened.length; i < to; i++) opened.bytes[n++] = src[i]!
  opened.length += to - from
}

function makeRoom(opened: Opened, more: number): void {
  const needed = opened.length + more
  if (needed <= opened.bytes.length) return
  if (needed > opened.limit) throw new Error(`more than ${opened.limit} bytes`)
  const bytes = new Uint8Array(Math.min(opened.limit, Math.max(needed, opened.bytes.length * 2)))
  bytes.set(opened.bytes.subarray(0, opened.length))
  opened.bytes = bytes
}

const cutOff = () => new Error('cut-off frame')
