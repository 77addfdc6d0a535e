type Value = number | string | number[]

const fighter = {
  mainColor: '#ffffff',
  tintPower: 0,
  tintColor: '#ffffff', // with an alpha value it fades the whole figure
  slow: 0,
  god: 0,
  glow: 0,
  glowColor: '#ffffff',
  glowPower: 1,
  dissolve: 0,
  dissolveColor: '#ffffff',
  dissolveAmount: 0,
}
const plain = { mainColor: '#ffffff', opacity: 1 }

/** Which values each material has, and what they are at first. */
const materials = {
  fighter,
  weapon: fighter,
  pet: { ...fighter, opacity: 1 },
  thing: plain, // clay, as figures
  flat: plain, // its colours without light
  glow: plain, // adds light
  slash: { mainColor: '#ffffff', direction: 1 }, // below 0 it sweeps the other way; 2 is twice as fast
  line: { mainColor: '#ffffff', mainTilingOffset: [1, 1, 0, 0] }, // how often the pattern repeats, and where it begins
  shadow: plain, // lies below all that stands on the ground; where two meet it gets no darker
} satisfies Record<string, Record<string, Value>>

export type Material = keyof typeof materials

/** The same with colours as numbers, as the renderer takes them. */
export const beginnings = Object.fromEntries(
  Object.entries(materials).map(([name, values]) => [
    name,
    Object.fromEntries(Object.entries(values).map(([k, v]) => [k, typeof v === 'string' ? colorNumber(v) : v])),
  ]),
) as Record<Material, Values>

/** What a mesh shows with; a material has only some of them. */
export type Values = Partial<Record<string, number | number[]>>

/** '#rrggbb' as one number. */
export function colorNumber(hex: string): number {
  return Number.parseInt(hex.slice(1, 7), 16) || 0
}

/** The alpha of '#rrggbbaa', 0 to 1. */
export const alphaOf = (hex: string): number => (hex.length > 8 ? Number.parseInt(hex.slice(7, 9), 16) / 255 : 1)
