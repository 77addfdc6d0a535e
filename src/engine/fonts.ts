/** A named look of letters and digits. */
export interface Look {
  fonts: string // the list of font families: the first that has a letter draws it
  weight: number
  bold: number // weight of bold letters
  color?: string // numbers in a fight bring their own colours
  outlineColor?: string
}

const body = { fonts: '"Noto Sans SC", "MaokenAssortedSans"', weight: 700, bold: 900 }
const title = { fonts: '"Lilita One", "MaokenAssortedSans", "Noto Sans SC"', weight: 400, bold: 700 }

/** `Label.font` names one of these. */
export const looks: Record<string, Look> = {
  body,
  title,
  white: { ...title, color: '#ffffff', outlineColor: '#3a2238' }, // hits
  red: { ...title, color: '#ffe14a', outlineColor: '#b4231f' }, // critical hits
  green: { ...title, color: '#a6f56b', outlineColor: '#1e6b3a' }, // healing
  blue: { ...title, color: '#bcebff', outlineColor: '#15497e' }, // changed attributes
  gold: { ...title, color: '#ffe27a', outlineColor: '#8f3f10' }, // energy
}
