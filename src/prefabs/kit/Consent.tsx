import { surfaces, type TextPart } from './Text'

const link = (nth: number, text: string) => `<color=#1F7FD6><click=open,${nth}>《${text}》</click></color>`

/** What the player agrees to; a tap on either name opens it. */
export const agreements = `${link(1, '用户协议')}和${link(2, '隐私政策')}`

/** A sentence with such names, in ink on paper. */
export const Consent = ({ text, size = 26, ...place }: TextPart) => (
  <rich name="RichText" size={size} lineHeight={size * 1.6} color={surfaces.ink} text={text} {...place} />
)
