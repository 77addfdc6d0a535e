// Draws the quads of many views in few calls. All of them take the same shader, whatever they are.
import {
  Batcher,
  BatchGeometry,
  ExtensionType,
  extensions,
  GlProgram,
  getBatchSamplersUniformGroup,
  Shader,
} from 'pixi.js'
import { Paint, type Piece } from './quads'

const vertex = `#version 300 es
in vec2 aPosition, aUV, aTextureIdAndRound;
in vec4 aColor;
uniform mat3 uProjectionMatrix, uWorldTransformMatrix;
uniform vec4 uWorldColorAlpha;
uniform vec2 uResolution;
out vec2 vUV;
out vec4 vColor;
flat out int vPaint, vTexture;
void main() {
  vUV = aUV;
  vColor = vec4(aColor.rgb * aColor.a, aColor.a) * uWorldColorAlpha;
  vPaint = int(aTextureIdAndRound.x);
  vTexture = int(aTextureIdAndRound.y);
  vec2 place = (uProjectionMatrix * uWorldTransformMatrix * vec3(aPosition, 1.)).xy;
  if ((vPaint & ${Paint.Crisp}) != 0) place = floor((place * .5 + .5) * uResolution + .5) / uResolution * 2. - 1.;
  gl_Position = vec4(place, 0., 1.);
}`

const fragment = (textures: number) => `#version 300 es
precision highp float; // a letter's place in its texture needs more than half precision
in vec2 vUV;
in vec4 vColor;
flat in int vPaint, vTexture;
uniform sampler2D uTextures[${textures}];
out vec4 color;
void main() {
  float bias = (vPaint & ${Paint.Finest}) != 0 ? -8. : 0.;
  ${Array.from({ length: textures }, (_, i) => `if (vTexture == ${i}) color = texture(uTextures[${i}], vUV, bias);`).join('\n  else ')}
  if ((vPaint & ${Paint.Letter}) != 0) color = vec4(color.r);
  if ((vPaint & ${Paint.Grey}) != 0) color.rgb = vec3(dot(color.rgb, vec3(.2126, .7152, .0722)));
  color *= vColor;
}`

let shader: Shader | null = null

class Painter extends Batcher {
  static extension = { type: [ExtensionType.Batcher], name: 'interface' } as const
  name = 'interface'
  geometry = new BatchGeometry()
  protected vertexSize = 6
  shader = (shader ??=
    new Shader({
      glProgram: new GlProgram({ name: 'interface', vertex, fragment: fragment(this.maxTextures) }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(this.maxTextures) },
    }))

  override packAttributes(element: unknown, floats: Float32Array, ints: Uint32Array, at: number, textureId: number) {
    const { view, corners, colors, count, room, paint } = element as Piece
    const { a, b, c, d, tx, ty } = view.groupTransform
    // letters stay sharp where nothing turns or stretches them
    const isStill = paint === Paint.Letter && b === 0 && c === 0 && a === 1 && d === 1
    const last = (textureId << 16) | (isStill ? paint | Paint.Crisp : paint)
    const alpha = view.renderGroup ? 1 : view.groupAlpha // a group fades as a whole, with these quads
    for (let quad = 0, from = 0; quad < count; quad++) {
      const color = colors[quad]!
      const faded = ((((color >>> 24) * alpha + 0.5) << 24) | (color & 0xffffff)) >>> 0
      for (let corner = 0; corner < 4; corner++, from += 4, at += 6) {
        const x = corners[from]!
        const y = corners[from + 1]!
        floats[at] = a * x + c * y + tx
        floats[at + 1] = b * x + d * y + ty
        floats[at + 2] = corners[from + 2]!
        floats[at + 3] = corners[from + 3]!
        ints[at + 4] = faded
        ints[at + 5] = last
      }
    }
    floats.fill(0, at, at + (room - count) * 24)
  }
  override packQuadAttributes() {}

  override packIndex(element: unknown, indices: Uint16Array | Uint32Array, at: number, first: number) {
    for (let quad = (element as Piece).room; quad > 0; quad--, at += 6, first += 4) {
      indices[at] = indices[at + 3] = first
      indices[at + 1] = first + 1
      indices[at + 2] = indices[at + 4] = first + 2
      indices[at + 5] = first + 3
    }
  }
}

extensions.add(Painter as never)
