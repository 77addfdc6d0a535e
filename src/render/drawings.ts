// Small SVG pictures, drawn many at a time: a browser takes about as long for one document as for ten pictures in it.

const MOST = 32 // pictures in a document
const WIDTH = 1024 // pixels of a document

/** A drawing as part of a bigger picture. */
export interface Drawn {
  sheet: ImageBitmap
  x: number
  y: number
}
interface Order {
  svg: string
  w: number // pixels
  h: number
  done: (drawn: Drawn) => void
  fail: (error: unknown) => void
}
let orders: Order[] = []

/** Draws the content of an SVG file in that size, at most `WIDTH` pixels wide. */
export function drawSvg(svg: string, w: number, h: number): Promise<Drawn> {
  if (!orders.length) setTimeout(drawAll) // with those that come at the same time
  return new Promise((done, fail) => orders.push({ svg, w, h, done, fail }))
}

function drawAll(): void {
  const all = orders.sort((a, b) => b.h - a.h)
  orders = []
  for (let i = 0; i < all.length; i += MOST) {
    const some = all.slice(i, i + MOST)
    draw(some).catch(error => {
      // one of them may be broken: the others need not suffer for it
      if (some.length === 1) some[0]!.fail(error)
      else for (const one of some) draw([one]).catch(one.fail)
    })
  }
}

async function draw(some: Order[]): Promise<void> {
  const places: { x: number; y: number }[] = []
  let [x, y, row] = [0, 0, 0]
  for (const { w, h } of some) {
    if (x + w > WIDTH) [x, y, row] = [0, y + row, 0]
    places.push({ x, y })
    x += w
    row = Math.max(row, h)
  }
  const parts = some.map(({ svg, w, h }, i) =>
    inner(svg, `x="${places[i]!.x}" y="${places[i]!.y}" width="${w}" height="${h}"`, i),
  )
  const page = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${y + row}">${parts.join('')}</svg>`
  const url = URL.createObjectURL(new Blob([page], { type: 'image/svg+xml' }))
  const image = new Image()
  image.src = url
  await image.decode().finally(() => URL.revokeObjectURL(url))
  const sheet = await createImageBitmap(image)
  some.forEach(({ done }, i) => done({ sheet, ...places[i]! }))
}

/** A file's outermost element in another size and place. What it names inside gets names of its own. */
function inner(svg: string, place: string, number: number): string {
  const [tag] = svg.match(/<svg\b[^>]*>/)!
  const box = tag.match(/viewBox="[^"]*"/)?.[0] ?? ''
  return `<svg ${place} ${box}>${svg.slice(svg.indexOf(tag) + tag.length)}`
    .replace(/\b(id=")/g, `$1p${number}-`)
    .replace(/((?:url\(|href=")#)/g, `$1p${number}-`)
}
