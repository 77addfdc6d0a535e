// Which font draws a letter. What the game itself writes lies in a few files; letters that only players type come from the
// whole fonts, in slices of some hundred letters.
import stages from 'virtual:fonts'
import { download, quiet } from './download'

interface Source {
  state: 'far' | 'asked' | 'there' | 'missing'
}
/** A file with some letters of a font. For the browser it is a family of its own, so that no other one steps in. */
interface Slice extends Source {
  family: string
  url: string
}

/** Draws what no font of ours has, as faces in players' names, and what couldn't be fetched. */
const SUBSTITUTE = 'sans-serif'

const PATIENCE = 12_000 // ms until the substitute draws a text: a line that stands still must leave none out
const AGAIN = 30_000 // ms until a file that failed is asked for again

const fonts = new Map<string, Map<number, Slice>>() // by letter
const lists = new Map<string, string[]>()
const whole: Source = { state: 'far' }

/**
 * `arrived` counts what has come or failed: whoever waits for letters looks again when it changes. `outdated` counts what
 * has come after a substitute drew its letters.
 */
export const slices = { arrived: 0, outdated: 0 }

let count = 0
function know({ font, url, letters }: (typeof stages)[0][0]): Slice {
  const slice: Slice = { state: 'far', family: `letters${count++}`, url }
  const known = fonts.get(font) ?? new Map<number, Slice>()
  fonts.set(font, known)
  for (const letter of letters) {
    const code = letter.codePointAt(0)!
    if (!known.has(code)) known.set(code, slice)
  }
  return slice
}
const own = stages.map(files => files.map(know))

/** The family in which a letter can be drawn now; '' while it is on the way. */
export function familyOf(look: string, letter: number): string {
  let list = lists.get(look)
  if (!list) lists.set(look, (list = look.split(',').map(name => name.trim().replaceAll('"', ''))))
  for (const font of list) {
    const slice = fonts.get(font)?.get(letter)
    if (!slice) continue
    if (slice.state === 'there') return slice.family
    if (slice.state === 'missing') return SUBSTITUTE
    void fetchSlice(slice)
    return ''
  }
  if (whole.state === 'there' || whole.state === 'missing') return SUBSTITUTE
  void bring(whole, fetchWhole)
  return ''
}

/** For the browser's own text fields: the families of all letters of a text. */
export const familiesOf = (look: string, text: string): string =>
  [...new Set(Array.from(text, letter => familyOf(look, letter.codePointAt(0)!))), SUBSTITUTE].filter(Boolean).join()

/** Fetches what the game writes: at once what a first fight needs, the rest while nothing else comes. */
export async function fetchOwn(): Promise<void> {
  for (const [stage, files] of own.entries()) {
    if (stage > 1) await quiet()
    await Promise.all(files.map(fetchSlice))
  }
}

const fetchSlice = (slice: Slice): Promise<void> =>
  bring(slice, async () => {
    const bytes = await (await download(slice.url)).arrayBuffer()
    document.fonts.add(await new FontFace(slice.family, bytes, { weight: '100 900' }).load())
  })

async function fetchWhole(): Promise<void> {
  const { default: all } = await import('virtual:fonts/whole')
  all.forEach(know)
}

async function bring(source: Source, load: () => Promise<void>): Promise<void> {
  if (source.state !== 'far') return
  const settle = (state: Source['state']) => {
    if (state === 'there' && source.state === 'missing') slices.outdated++
    source.state = state
    slices.arrived++
  }
  source.state = 'asked'
  const patience = setTimeout(settle, PATIENCE, 'missing')
  const attempt = () =>
    load().then(
      () => settle('there'),
      () => {
        settle('missing')
        setTimeout(attempt, AGAIN)
      },
    )
  await attempt()
  clearTimeout(patience)
}
