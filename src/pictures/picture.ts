/** A picture as data. Its path is that of its file below `pictures/`; a file with several adds their names. */
export interface Drawn {
  w: number // design units
  h: number
  svg: string // what lies inside the <svg> element, in design units
  scale?: number // pixels baked for each unit, 2 by default; large soft pictures do with 1
}

/** Figures or scenery, drawn once by the 3D half when the picture is first loaded; `svg` lies below them. */
export interface Portrait extends Partial<Drawn> {
  w: number
  h: number
  portrait: string // path of the prefab
  clip?: string // its pose
  time?: number
  yaw: number // degrees, of the prefab
  pitch: number // how far down the camera looks
  x: number // metres: what stands in the middle
  y: number
  half: number // metres from there to the upper edge
  line?: number // width of the ink line, in units
}
