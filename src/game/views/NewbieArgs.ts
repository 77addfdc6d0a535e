import type { Node, Vec3 } from '#engine'

export enum GuideType {
  Tap = 0, // a node or a point
  Drag = 1, // from there to `toPos`
  Text = 2, // over a covered screen
  Block = 3, // only keeps touches away
  Point = 4, // as Tap, without the hand
  Update = 5, // new words in the guide that shows
}

/** One guide of the tutorial. */
export interface NewbieArgs {
  type: GuideType
  node: Node | null // what the hole shows
  worldPos: Vec3 | null // else a point, else the middle of the screen
  size: { width: number; height: number } // of the hole at a point
  toPos: Vec3
  text: string // none hides the speech box
  modelId: string // who speaks; else the lord
  callback: (() => void) | null // a tap in the hole; without it the touch reaches what lies there
  maskNonCenterCb: (() => void) | null // a tap beside it
  dialogPos: number // of the speech box above the target; 0 leaves it to the guide, as does the next
  fixDialogPos: number // above the middle of the screen
  circle: boolean // a ring around the target
  circleType: 0 | 1 // the small ring or the large one
  noCover: boolean
  noMask: boolean
  maskOpacity: number
  tag: string // by which others know the guide
  side: number // 0: the speaker stands on the left
  autoHide: boolean // before `callback`
  goesWithNode: boolean // also where a tap would do something
  circleMask: boolean // a round hole
  muteAtUpdateContent: boolean
}

export const defaults: NewbieArgs = {
  type: GuideType.Tap,
  node: null,
  worldPos: null,
  size: { width: 0, height: 0 },
  toPos: { x: 0, y: 0, z: 0 },
  text: '',
  modelId: '',
  callback: null,
  maskNonCenterCb: null,
  dialogPos: 0,
  fixDialogPos: 0,
  circle: false,
  circleType: 0,
  noCover: false,
  noMask: false,
  maskOpacity: 192,
  tag: '',
  side: 0,
  autoHide: true,
  goesWithNode: false,
  circleMask: false,
  muteAtUpdateContent: true,
}
