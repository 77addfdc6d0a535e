// Which font draws a letter. The fonts lie in slices of some hundred letters; only those that a text needs are fetched.

/** The style sheet that names all slices. It is big, so the first picture doesn't wait for it. */
let sheet: 'asked' | 'there' | undefined

/** Draws what no bundled font has, as faces in players' names, and what couldn't be fetched. */
const SUBSTITUTE = 'sans-serif'

/** One letter of each slice that nearly every screen needs. */
const USUAL = '0了看一波，灵挑醒秒。第战奖雄励魂剩'

/** Seconds until a text is drawn in the browser's own font: one that stands still must leave no text out. */
const PATIENCE = 12
const atMost = (load: Promise<unknown>) =>
  Promise.race([load, new Promise(resolve => setTimeout(resolve, PATIENCE * 1000))])

/** Slices by family and letter. */
const families = new Map<string, Map<number, FontFace>>()
const lists = new Map<string, string[]>()
const asked = new Set<FontFace>()
const late = new Set<FontFace>()

/** Counts the slices that have come or failed: whoever waits for letters looks again when it changes. */
export const slices = { arrived: 0 }

/** The family in which a letter can be drawn now; '' while its slice is on the way. */
export function familyOf(fonts: string, letter: number): string {
  if (!sheet) void fetchSheet()
  if (sheet !== 'there') return ''
  let list = lists.get(fonts)
  if (!list) lists.set(fonts, (list = fonts.split(',').map(name => name.trim().replaceAll('"', ''))))
  for (const family of list) {
    const slice = sliceOf(family, letter)
    if (!slice) continue
    if (slice.status === 'loaded') return `"${family}"`
    if (slice.status === 'error' || late.has(slice)) return SUBSTITUTE
    void fetchSlice(slice)
    return ''
  }
  return SUBSTITUTE
}

/** Fetches the most usual letters, one slice after another, so that the game comes no later for it. */
export async function fetchUsual(): Promise<void> {
  await fetchSheet()
  for (const letter of USUAL) {
    for (const family of ['MaokenAssortedSans', 'Noto Sans SC', 'Lilita One']) {
      const slice = sliceOf(family, letter.codePointAt(0)!)
      if (slice) await fetchSlice(slice)
    }
  }
}

async function fetchSheet(): Promise<void> {
  if (sheet === 'there') return
  sheet = 'asked'
  const arrived = () => {
    sheet = 'there'
    families.clear()
    slices.arrived++
  }
  await atMost(import('./fonts').then(arrived, arrived)) // without it the browser's own fonts serve
  if ((sheet as string) !== 'there') arrived()
}

const sliceOf = (family: string, letter: number) => (families.get(family) ?? gather(family)).get(letter)

async function fetchSlice(slice: FontFace): Promise<void> {
  if (asked.has(slice)) return
  asked.add(slice)
  await atMost(slice.load().catch(() => {})) // it has the status 'error' then
  if (slice.status === 'loading') late.add(slice)
  slices.arrived++
}

function gather(family: string): Map<number, FontFace> {
  const letters = new Map<number, FontFace>()
  for (const face of document.fonts) {
    if (face.family.replaceAll('"', '') !== family) continue
    for (const range of face.unicodeRange.split(',')) {
      const [first, last = first] = range.trim().slice(2).split('-')
      const to = Number.parseInt(last!, 16)
      for (let letter = Number.parseInt(first!, 16); letter <= to && letter < 0xf0000; letter++)
        if (!letters.has(letter)) letters.set(letter, face)
    }
  }
  if (letters.size) families.set(family, letters)
  return letters
}
