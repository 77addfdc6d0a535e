import { scenes } from '../../draw/scenes'
import type { Portrait } from '../../picture'

/** A chapter's landmark on clear ground: on the home stage, and before its sky in `ChapterBg`. */
export default Object.fromEntries(
  Object.entries(scenes).map(([id, { name }]): [string, Portrait] => [
    id,
    {
      w: 900, // wide windows see what stands at the sides
      h: 640,
      scale: 2,
      portrait: `Home/Landmark/${name}`,
      yaw: 0,
      pitch: 17,
      x: 0,
      y: 3.9,
      half: 5.52,
      line: 2.4,
    },
  ]),
)
