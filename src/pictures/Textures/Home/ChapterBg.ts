import { type Scene, scenes } from '../../draw/scenes'
import { cloud, hills, sky } from '../../draw/sky'
import { path } from '../../draw/svg'

const W = 524
const H = 640
const FOOT = 510 // where the landmark stands

const road = ({ road, rim }: Scene): string => {
  const strip = (out: number, colour: string) => {
    const side = (s: number) =>
      `${W / 2 + s * (52 + out)} ${FOOT - 10}C${W / 2 + s * (68 + out)} ${FOOT + 38} ${W / 2 + s * (150 + out)} ${FOOT + 64} ${W / 2 + s * (172 + out)} ${H + 10}`
    return (
      path(`M${side(-1)}H${W / 2 + 172 + out}V${H + 10}L${W / 2 + 52 + out} ${FOOT - 10}Z`, colour) +
      path(`M${side(1)}H${W / 2}V${FOOT - 10}Z`, colour)
    )
  }
  return strip(6, rim) + strip(0, road)
}

/** What lies behind a chapter's landmark. */
const backdrop = (scene: Scene): string =>
  sky(W, H, scene, [W / 2, FOOT * 0.56, W * 0.285]) +
  hills(W, FOOT - 218, [46, 11, 126, 69, 171, 46, 137, 11, 69], scene.hills[0]) +
  hills(W, FOOT - 141, [23, 91, 34, 126, 149, 114, 23, 91, 11], scene.hills[1]) +
  cloud(74, 224, 0.64, scene.cloud) +
  cloud(461, 184, 0.58, scene.cloud) +
  cloud(419, 337, 0.44, scene.cloud) +
  hills(W, FOOT - 45, [11, 34, 46, 50, 53, 50, 46, 34, 11], scene.hills[2]) +
  hills(W, FOOT, [16, 0, -9, -14, -16, -14, -9, 0, 16], [scene.ground, scene.light]) +
  road(scene)

export default Object.fromEntries(
  Object.entries(scenes).map(([id, scene]) => [id, { w: W, h: H, scale: 1.5, svg: backdrop(scene) }]),
)
