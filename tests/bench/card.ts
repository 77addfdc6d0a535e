/** What WebGL keeps for a page, in bytes. The canvas itself, which the browser makes, isn't among it. */
export interface Card {
  now: number
  most: number // until now
}

/** Counts what is made and deleted on the graphics card, as `window.graphics`. Goes into the page before everything else. */
export function watchCard(): void {
  const card: Card = { now: 0, most: 0 }
  Object.assign(window, { graphics: card })
  const gl = WebGL2RenderingContext
  const own = gl.prototype as any
  const held = new Map<object, number[]>() // bytes of each level
  const bound = new Map<string, object | null>()

  const sum = (sizes: number[] = []) => sizes.reduce((all, each) => all + each, 0)
  const keep = (place: string, level: number, bytes: number) => {
    const thing = bound.get(place)
    if (!thing) return
    const sizes = held.get(thing) ?? []
    held.set(thing, sizes)
    card.now += bytes - (sizes[level] ?? 0)
    sizes[level] = bytes
    card.most = Math.max(card.most, card.now)
  }
  const after = (name: string, act: (...how: any[]) => void) => {
    const run = own[name]
    own[name] = function (...how: unknown[]) {
      const result = run.apply(this, how)
      act(...how)
      return result
    }
  }
  const depths: Record<number, number> = { [gl.R8]: 1, [gl.RGBA16F]: 8, [gl.RGBA32F]: 16, [gl.DEPTH_COMPONENT16]: 2 }
  const pixels = (w: number, h: number, format: number) => w * h * (depths[format] ?? 4)

  let unit = 0
  after('activeTexture', which => void (unit = which))
  after('bindTexture', (target, texture) => void bound.set(`${unit} ${target}`, texture))
  after('texImage2D', (target, level, format, ...rest) => {
    const [w, h] = rest.length > 3 ? rest : [rest[2].width, rest[2].height]
    keep(`${unit} ${target}`, level, pixels(w, h, format))
  })
  after('texStorage2D', (target, levels, format, w, h) => {
    for (let level = 0; level < levels; level++)
      keep(`${unit} ${target}`, level, pixels(w >> level, h >> level, format))
  })
  after('bindRenderbuffer', (_, buffer) => void bound.set('pixels', buffer))
  after('renderbufferStorage', (_, format, w, h) => keep('pixels', 0, pixels(w, h, format)))
  after('renderbufferStorageMultisample', (_, samples, format, w, h) =>
    keep('pixels', 0, pixels(w, h, format) * Math.max(samples, 1)),
  )
  after('bindBuffer', (target, buffer) => void bound.set(`data ${target}`, buffer))
  after('bufferData', (target, data) => keep(`data ${target}`, 0, data?.byteLength ?? data ?? 0))
  for (const name of ['deleteTexture', 'deleteRenderbuffer', 'deleteBuffer'])
    after(name, thing => {
      card.now -= sum(held.get(thing))
      held.delete(thing)
    })
}
