import type { Texture, WebGLRenderer } from 'pixi.js'

/** Pixels; `level` is that of the texture from which they come. */
interface Part {
  x?: number
  y?: number
  w: number
  h: number
  toX?: number
  toY?: number
  level?: number
}

/** Copies a part of one texture into another on the graphics card. PixiJS is to forget afterwards what was bound. */
export function copyPixels({ gl, texture }: WebGLRenderer, from: Texture, to: Texture, part: Part): void {
  const { x = 0, y = 0, w, h, toX = 0, toY = 0, level = 0 } = part
  const source = texture.getGlSource(from.source).texture
  const target = texture.getGlSource(to.source).texture
  const reader = gl.createFramebuffer()
  gl.bindFramebuffer(gl.READ_FRAMEBUFFER, reader)
  gl.framebufferTexture2D(gl.READ_FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, source, level)
  gl.bindTexture(gl.TEXTURE_2D, target)
  gl.copyTexSubImage2D(gl.TEXTURE_2D, 0, toX, toY, x, y, w, h)
  gl.deleteFramebuffer(reader)
}
