/** The silk of a relic tells its kind: for one hero, for attributes, healing, or with an effect of its own. */
export const silks = [
  { face: ['#FFE3A0', '#F9B13C'], dark: '#A8560F' },
  { face: ['#A9EFD9', '#35BD9F'], dark: '#0C5A52' },
  { face: ['#FFD0DE', '#FF7FA5'], dark: '#A12A55' },
  { face: ['#C6CBFF', '#7C7BE6'], dark: '#3A338F' },
] as const
