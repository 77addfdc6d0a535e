// Sounds as pictures: time to the right, pitch upwards (60 hertz to 16 kilohertz), the louder the brighter.
import { crc32, deflateSync } from 'node:zlib'

const [WIDTH, HEIGHT, GAP] = [240, 160, 6] // of one sound
const SIZE = 2048 // samples in one column
const [LOWEST, HIGHEST] = [60, 16000]
const FLOOR = -80 // decibels that are black

/** All in one PNG, `across` in a row. */
export function picture(sounds: Float32Array[], rate: number, across = 6): Buffer {
  const width = Math.min(across, sounds.length) * (WIDTH + GAP)
  const height = Math.ceil(sounds.length / across) * (HEIGHT + GAP)
  const lines = Buffer.alloc((width + 1) * height, 90)
  for (let y = 0; y < height; y++) lines[y * (width + 1)] = 0 // each line begins with its filter: none
  sounds.forEach((sound, i) => {
    const left = (i % across) * (WIDTH + GAP) + 1
    const top = Math.floor(i / across) * (HEIGHT + GAP)
    for (let x = 0; x < WIDTH; x++) {
      const strengths = spectrum(sound, Math.round((x / WIDTH) * sound.length) - SIZE / 2)
      for (let y = 0; y < HEIGHT; y++) {
        const bin = (share: number) => (LOWEST * (HIGHEST / LOWEST) ** share * SIZE) / rate
        const from = Math.floor(bin(1 - (y + 1) / HEIGHT))
        const to = Math.max(from + 1, Math.floor(bin(1 - y / HEIGHT)))
        const decibels = 10 * Math.log10(Math.max(...strengths.subarray(from, to)) + 1e-12)
        lines[(top + y) * (width + 1) + left + x] = Math.max(0, Math.min(255, 255 * (1 - decibels / FLOOR)))
      }
    }
  })
  const header = Buffer.alloc(13)
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  header[8] = 8 // bits of grey
  const signature = Buffer.from('89504e470d0a1a0a', 'hex')
  return Buffer.concat([
    signature,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(lines)),
    chunk('IEND', Buffer.alloc(0)),
  ])
}

function chunk(name: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(name), data])
  const frame = Buffer.alloc(body.length + 8)
  frame.writeUInt32BE(data.length, 0)
  body.copy(frame, 4)
  frame.writeUInt32BE(crc32(body), body.length + 4)
  return frame
}

/** How strong each pitch is around one moment; a full sine is 1. */
function spectrum(sound: Float32Array, begin: number): Float64Array {
  const re = Float64Array.from({ length: SIZE }, (_, i) => {
    const turned = Number.parseInt(i.toString(2).padStart(Math.log2(SIZE), '0').split('').reverse().join(''), 2)
    return (sound[begin + turned] ?? 0) * (1 - Math.cos((2 * Math.PI * turned) / SIZE))
  })
  const im = new Float64Array(SIZE)
  for (let half = 1; half < SIZE; half *= 2) {
    for (let k = 0; k < half; k++) {
      const [cos, sin] = [Math.cos((Math.PI * k) / half), -Math.sin((Math.PI * k) / half)]
      for (let i = k; i < SIZE; i += 2 * half) {
        const j = i + half
        const [x, y] = [re[j]! * cos - im[j]! * sin, re[j]! * sin + im[j]! * cos]
        re[j] = re[i]! - x
        im[j] = im[i]! - y
        re[i]! += x
        im[i]! += y
      }
    }
  }
  return re.map((x, i) => (x * x + im[i]! ** 2) / (SIZE / 2) ** 2).subarray(0, SIZE / 2)
}
