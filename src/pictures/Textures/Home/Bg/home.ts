import { ground } from '../../../draw/ground'
import { type Scene, scenes } from '../../../draw/scenes'
import { cloud, hills, sky } from '../../../draw/sky'
import { stroke } from '../../../draw/svg'

// The stage of the home screen, in the colours of each chapter's place. On the usual screen its middle 750 × 1334 shows; taller and wider ones see more.
const W = 1334
const H = 1668
const LEFT = (W - 750) / 2
const TOP = (H - 1334) / 2
const CREST = 560 // where road and sky meet

/** The road comes over the crest and widens. */
const half = (y: number): number => {
  const k = Math.min(1, Math.max(0, (y - TOP - CREST + 8) / 330))
  return 92 + 196 * k * k * (3 - 2 * k)
}

/** It is level where wide screens fold the picture outwards: at both edges and beside the usual screen. */
const crest = (y: number): string =>
  `M${W - LEFT} ${y + 90}C899 ${y + 90} 899 ${y + 50} 756 ${y + 50}C620 ${y + 50} 520 ${y - 14} 375 ${y - 14}` +
  `C230 ${y - 14} 130 ${y + 50} -6 ${y + 50}C-149 ${y + 50} -149 ${y + 90} ${-LEFT} ${y + 90}`
const above = `${crest(CREST)}V-${TOP}H${W - LEFT}Z`
const besideRoad = `M${-LEFT} 0H282V${H}H${-LEFT}ZM468 0H${W - LEFT}V${H}H468Z`

const far = (scene: Scene): string =>
  hills(W, 300, [110, 30, 90, 70, 10, 120, 60, 150, 40, 130, 20, 90, 60, 120, 30], scene.hills[0]) +
  hills(W, 380, [60, 120, 50, 40, 110, 40, 120, 150, 110, 30, 100, 30, 90, 40, 110], scene.hills[1])

const near = (scene: Scene): string =>
  `${[
    [152, 330, 0.9],
    [608, 300, 0.8],
    [235, 215, 0.55],
    [560, 430, 0.7],
    [78, 470, 0.8],
    [-160, 260, 0.9],
    [910, 250, 0.9],
  ]
    .map(([x, y, scale]) => cloud(x, y, scale, scene.cloud))
    .join(
      '',
    )}<g transform="translate(${-LEFT} 0)">${hills(W, 470, [0, 8, 16, 34, 64, 90, 108, 112, 108, 90, 64, 34, 16, 8, 0], scene.hills[2])}</g>`

const stage = (scene: Scene) => ({
  w: W,
  h: H,
  scale: 1,
  svg:
    ground(W, H, scene, half, 11) +
    `<g transform="translate(${LEFT} ${TOP})"><clipPath id="above"><path d="${above}"/></clipPath><g clip-path="url(#above)">` +
    `<g transform="translate(${-LEFT} ${-TOP})">${sky(W, H * 0.46, scene, [W / 2, TOP + 330, 150])}</g>` +
    `<g transform="translate(${-LEFT} 0)">${far(scene)}</g>${near(scene)}</g>` +
    `<clipPath id="beside"><path d="${besideRoad}"/></clipPath><g clip-path="url(#beside)">${stroke(crest(CREST + 2), scene.dark, 9)}</g></g>`,
})

export default Object.fromEntries(Object.entries(scenes).map(([place, scene]) => [place, stage(scene)]))
