import { afterEach, beforeEach, expect, test, vi } from 'vitest'

vi.mock('virtual:fonts', () => ({
  default: [
    [
      { font: 'Title', url: '/title', letters: '开' },
      { font: 'Body', url: '/body', letters: '开始' },
    ],
  ],
}))
// a real answer is read in real time, which no test can run ahead
vi.mock('./download', () => ({ download: async () => ({ arrayBuffer: async () => new ArrayBuffer(0) }) }))
vi.mock('virtual:fonts/whole', () => ({ default: [{ font: 'Body', url: '/rare', letters: '龘龙' }] }))

let opened: { open(): void; refuse(): void }[]
beforeEach(() => {
  vi.useFakeTimers()
  vi.resetModules()
  opened = []
  vi.stubGlobal('document', { fonts: new Set() })
  vi.stubGlobal(
    'FontFace',
    class {
      status = 'error' // some browsers call a font so that is still loading
      load = () => new Promise((open, refuse) => opened.push({ open: () => open(this), refuse: () => refuse(this) }))
    },
  )
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/** The families of the letters of a text, now and after some seconds. */
async function faces() {
  const { familyOf, slices } = await import('./faces')
  const look = (text: string) => Array.from(text, letter => familyOf('"Title", "Body"', letter.codePointAt(0)!))
  const after = async (text: string, seconds = 0) => {
    await vi.advanceTimersByTimeAsync(seconds * 1000)
    return look(text)
  }
  look('开始')
  await vi.advanceTimersByTimeAsync(0)
  return { after, slices }
}

test('a letter waits for its own font', async () => {
  const { after } = await faces()
  expect(await after('开始', 5)).toEqual(['', ''])
  for (const font of opened) font.open()
  expect(await after('开始')).toEqual(['letters0', 'letters1'])
})

test('a substitute draws what comes late, and what failed until it has come at last', async () => {
  const { after, slices } = await faces()
  expect(await after('开始', 13)).toEqual(['sans-serif', 'sans-serif'])
  opened[0]!.open()
  opened[1]!.refuse()
  expect([await after('开始'), slices.outdated]).toEqual([['letters0', 'sans-serif'], 1])
  await after('', 30)
  opened[2]!.open()
  expect([await after('开始'), slices.outdated]).toEqual([['letters0', 'letters1'], 2])
})

test('letters that the game never writes come from the whole fonts, if these have them', async () => {
  const { after } = await faces()
  expect(await after('龘😀')).toEqual(['', ''])
  expect(await after('龘😀')).toEqual(['', 'sans-serif'])
  await vi.advanceTimersByTimeAsync(0)
  opened.at(-1)!.open()
  expect(await after('龘')).toEqual(['letters2'])
})
