// `<outline color="…" width="…">` in picture data: an even line around all that is drawn inside. It is made of the same
// shapes once more below, in that colour and so much wider, which a browser draws ten times as fast as a filter.

interface Pen {
  scale: number
  fill: string
  stroke: string
  width: number
}
const nothing = /^(defs|linearGradient|radialGradient|clipPath|mask|filter)$/
const shapes = /^(path|rect|circle|ellipse|polygon|polyline|line)$/

export const outlined = (svg: string): string =>
  svg.replace(/<outline color="(.+?)" width="(.+?)">(.*?)<\/outline>/gs, (_, color, width, drawing) => {
    return widened(drawing, color, Number(width)) + drawing
  })

function widened(drawing: string, color: string, by: number): string {
  const pens: Pen[] = [{ scale: 1, fill: '#000', stroke: 'none', width: 1 }]
  let skipped = 0 // how deep inside definitions
  let result = ''
  for (const [tag, closing, name, attributes, alone] of drawing.matchAll(/<(\/?)(\w+)([^>]*?)(\/?)>/g)) {
    if (closing) {
      if (nothing.test(name!)) skipped--
      else if (!skipped) {
        pens.pop()
        result += tag
      }
      continue
    }
    if (nothing.test(name!) && !alone) skipped++
    if (skipped || nothing.test(name!)) continue
    const pen = take(pens.at(-1)!, attributes!)
    const place = attributes!.replace(
      / (fill|stroke|stroke-width|stroke-linejoin|opacity|clip-path|mask|color|filter)="[^"]*"/g,
      '',
    )
    if (shapes.test(name!)) {
      const isFilled = pen.fill !== 'none'
      const isDrawn = pen.stroke !== 'none'
      if (isFilled || isDrawn) {
        const width = (isDrawn ? pen.width : 0) + (2 * by) / pen.scale
        const look = `fill="${isFilled ? color : 'none'}" stroke="${color}" stroke-width="${width}" stroke-linejoin="round"`
        result += `<${name}${place} ${look}/>`
      }
    } else result += `<${name}${place}${alone}>`
    if (!alone) pens.push(pen)
  }
  return result
}

/** What an element draws with: its own attributes, else those of the elements around it. */
function take(around: Pen, attributes: string): Pen {
  const own = (name: string) => attributes.match(new RegExp(` ${name}="([^"]*)"`))?.[1]
  return {
    scale: around.scale * scaleOf(own('transform') ?? ''),
    fill: own('fill') ?? around.fill,
    stroke: own('stroke') ?? around.stroke,
    width: Number(own('stroke-width') ?? around.width),
  }
}

function scaleOf(transform: string): number {
  let scale = 1
  for (const [, kind, values] of transform.matchAll(/(scale|matrix)\(([^)]*)\)/g)) {
    const [a = 1, b = a, c = 0, d = 0] = values!.split(/[ ,]+/).map(Number)
    scale *= kind === 'scale' ? Math.sqrt(Math.abs(a * b)) : Math.sqrt(Math.abs(a * d - b * c))
  }
  return scale
}
