// Which font draws a letter. The fonts lie in slices of some hundred letters; only those that a text needs are fetched.

/** Style sheets that name all slices. They are big, so the first picture doesn't wait for them. */
const sheets = { usual: () => import('./fonts/usual'), heavy: () => import('./fonts/heavy') }
const sheetState: { [name in keyof typeof sheets]?: 'asked' | 'there' } = {}

/** Draws what no bundled font has, as faces in players' names, and what couldn't be fetched. */
const SUBSTITUTE = 'sans-serif'

/** One letter of each slice that nearly every screen needs. */
const USUAL = '0了看一波，灵挑醒秒。第战奖雄励魂剩'

/** Seconds until a text is drawn in the browser's own font: one that stands still must leave no text out. */
const PATIENCE = 12
const atMost = (load: Promise<unknown>) =>
  Promise.race([load, new Promise(resolve => setTimeout(resolve, PATIENCE * 1000))])

/** Slices by family and letter, lightest first. */
const families = new Map<string, Map<number, FontFace[]>>()
const lists = new Map<string, string[]>()
const asked = new Set<FontFace>()
const late = new Set<FontFace>()

/** Counts the slices that have come or failed: whoever waits for letters looks again when it changes. */
export const slices = { arrived: 0 }

/** The family in which a letter can be drawn now; '' while its slice is on the way. */
export function familyOf(fonts: string, weight: number, letter: number): string {
  if (!isThere('usual') || (weight > 700 && !isThere('heavy'))) return ''
  let list = lists.get(fonts)
  if (!list) lists.set(fonts, (list = fonts.split(',').map(name => name.trim().replaceAll('"', ''))))
  for (const family of list) {
    const slice = sliceOf(family, weight, letter)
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
  await fetchSheet('usual')
  for (const letter of USUAL) {
    for (const family of ['MaokenAssortedSans', 'Noto Sans SC', 'Lilita One']) {
      const slice = sliceOf(family, 700, letter.codePointAt(0)!)
      if (slice) await fetchSlice(slice)
    }
  }
}

function isThere(name: keyof typeof sheets): boolean {
  if (!sheetState[name]) void fetchSheet(name)
  return sheetState[name] === 'there'
}

async function fetchSheet(name: keyof typeof sheets): Promise<void> {
  if (sheetState[name] === 'there') return
  sheetState[name] = 'asked'
  const arrived = () => {
    sheetState[name] = 'there'
    families.clear()
    slices.arrived++
  }
  await atMost(sheets[name]().then(arrived, arrived)) // without it the browser's own fonts serve
  if (!isThere(name)) arrived()
}

/** In that weight, or the nearest one that there is. */
function sliceOf(family: string, weight: number, letter: number): FontFace | undefined {
  const weights = (families.get(family) ?? gather(family)).get(letter)
  return weights?.find(s => Number(s.weight) >= weight) ?? weights?.at(-1)
}

async function fetchSlice(slice: FontFace): Promise<void> {
  if (asked.has(slice)) return
  asked.add(slice)
  await atMost(slice.load().catch(() => {})) // it has the status 'error' then
  if (slice.status === 'loading') late.add(slice)
  slices.arrived++
}

function gather(family: string): Map<number, FontFace[]> {
  const letters = new Map<number, FontFace[]>()
  for (const face of document.fonts) {
    if (face.family.replaceAll('"', '') !== family) continue
    for (const range of face.unicodeRange.split(',')) {
      const [first, last = first] = range.trim().slice(2).split('-')
      const to = Number.parseInt(last!, 16)
      for (let letter = Number.parseInt(first!, 16); letter <= to && letter < 0xf0000; letter++) {
        const weights = letters.get(letter)
        if (weights) weights.push(face)
        else letters.set(letter, [face])
      }
    }
  }
  for (const weights of letters.values()) weights.sort((a, b) => Number(a.weight) - Number(b.weight))
  if (letters.size) families.set(family, letters)
  return letters
}
