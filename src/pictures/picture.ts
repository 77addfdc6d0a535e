/** A picture as data. Its path is that of its file below `pictures/`; a file with several adds their names. */
export interface Drawn {
  w: number // design units
  h: number
  svg: string // what lies inside the <svg> element, in design units
  scale?: number // pixels baked for each unit, 2 by default; large soft pictures do with 1
}
