import { ink } from '../../draw/colours'
import { scenes } from '../../draw/scenes'
import { cloud, hills, sky } from '../../draw/sky'
import { box, place } from '../../draw/svg'

const W = 690
const H = 280
const PITCH = 300

/** One of the comic's pictures: a landscape in a frame of ink. The figures stand on it as sprites. */
function picture(chapter: number, row: number): string {
  const scene = scenes[chapter]!
  const clip = `cut${chapter}`
  const range = (y: number, i: number) => hills(W, y, [40, 8, 30, 0, 26, 6, 36], scene.hills[i]!, H)
  const inside =
    sky(W, H, scene, [W * (row % 2 ? 0.28 : 0.72), 90, 58]) +
    cloud(W * (row % 2 ? 0.7 : 0.25), 80, 0.8, scene.cloud) +
    range(130, 0) +
    range(180, 1) +
    range(225, 2)
  return place(
    `<clipPath id="${clip}"><rect width="${W}" height="${H}" rx="20"/></clipPath><g clip-path="url(#${clip})">${inside}</g>` +
      box(3, 3, W - 6, H - 6, 18, 'none', { line: ink, width: 6 }),
    0,
    row * PITCH,
  )
}

const page = (...chapters: number[]) => ({
  w: W,
  h: 3 * PITCH + H,
  // each landscape brings a gradient called sky: names must differ in one file
  svg: chapters.map((chapter, row) => picture(chapter, row).replaceAll(/\b(id="|url\(#)sky/g, `$1sky${row}`)).join(''),
})

export default { 1: page(1, 2, 3, 5), 2: page(6, 4, 7, 1) }
