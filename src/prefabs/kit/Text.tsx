import { element, type Label } from '#engine'
import type { NodeAttrs, Settings } from '#engine/jsx-runtime'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'

/** What letters stand on. Its dark tone is their outline; `bare` has none. */
export const surfaces = {
  ink: '#3A2238',
  lacquer: '#8E1D27',
  gold: '#8F3F10',
  jade: '#0C5A52',
  violet: '#4B2590',
  red: '#8A1B26',
  blue: '#15497E',
  bare: '',
}
export type Surface = keyof typeof surfaces

/** A text as it stands, or the id of one in the text table. */
export interface Words {
  text?: string
  id?: string
}
export type TextPart = NodeAttrs & Settings<Label> & Words

const Localized = element(LocalizeLabel)

/** White letters with an outline: headings, buttons, names and numbers. */
export function Heading({ on = 'ink', size = 26, ...rest }: TextPart & { on?: Surface }) {
  const outlineColor = surfaces[on]
  const outline = outlineColor ? Math.max(2.5, size * 0.09) : 0
  const shadowY = size < 26 || !outline ? 0 : size < 50 ? -2 : -3
  return letters({
    font: 'title',
    color: '#ffffff',
    size,
    outline,
    outlineColor,
    shadowY,
    shadowColor: outlineColor,
    ...rest,
  })
}

/** Sentences in ink on paper. */
export const Body = ({ size = 22, ...rest }: TextPart) => letters({ color: surfaces.ink, size, ...rest })

function letters({ id, text = '', ...look }: TextPart) {
  if (!id) return <label text={text} {...look} />
  const { outline = 0, shadowX: x = 0, shadowY: y = 0 } = look
  return <Localized configId={id} outlineSize={outline} shadowOffset={{ x, y }} {...look} />
}
