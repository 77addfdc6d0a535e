import { extensions, Mesh, MeshGeometry, MeshPipe, Shader, UniformGroup } from 'pixi.js'
import type { Sprite } from '#engine'
import type { Picture } from './pictures'

extensions.add(MeshPipe)

const vertex = `#version 300 es
in vec2 aPosition;
in vec2 aUV;
out vec2 vUV;
out vec2 vShare;
uniform mat3 uProjectionMatrix, uWorldTransformMatrix, uTransformMatrix;
uniform vec4 uFrame; // left, upper, right and lower edge in the texture
void main() {
  vShare = aUV;
  vUV = mix(uFrame.xy, uFrame.zw, aUV);
  gl_Position = vec4((uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix * vec3(aPosition, 1.)).xy, 0., 1.);
}`

// interfering waves, of which only the crests shine
const fragment = `#version 300 es
precision highp float;
in vec2 vUV;
in vec2 vShare;
out vec4 color;
uniform sampler2D uTexture;
uniform vec4 uColor;
uniform float uTime;
void main() {
  float alpha = texture(uTexture, vUV).a * uColor.a;
  float time = uTime * .5 + 5.;
  vec2 p = mod(vShare * 6.12, 6.12) - 250.;
  vec2 i = p;
  float c = 1.;
  for (int n = 0; n < 5; n++) {
    float t = time * (1. - 3.5 / float(n + 1));
    i = p + vec2(cos(t - i.x) + sin(t + i.y), sin(t - i.y) + cos(1.5 * t + i.x));
    c += 1. / length(vec2(p.x / (cos(i.x + t) / .0065), p.y / (cos(i.y + t) / .0065)));
  }
  c = 1.17 - pow(c / 5., 1.4);
  float light = clamp(pow(abs(c), 20.), 0., alpha);
  color = vec4(vec3(light * c * alpha), 0.); // adds, and covers nothing
}`

/** The moving light that lies over a picture. */
export class Light extends Mesh<MeshGeometry, Shader> {
  private values = new UniformGroup({
    uTime: { value: 0, type: 'f32' },
    uFrame: { value: new Float32Array(4), type: 'vec4<f32>' },
  })

  constructor() {
    const corners = { positions: new Float32Array(8), uvs: new Float32Array([0, 0, 1, 0, 1, 1, 0, 1]) }
    super({ geometry: new MeshGeometry({ ...corners, indices: new Uint32Array([0, 1, 2, 0, 2, 3]) }) })
  }

  show(sprite: Sprite, picture: Picture): void {
    const { source } = picture.texture
    this.shader ??= Shader.from({ gl: { vertex, fragment }, resources: { uTexture: source, values: this.values } })
    this.shader.resources['uTexture'] = source
    const { uniforms } = this.values
    uniforms.uTime = Number(sprite.values['time'] ?? 0)
    uniforms.uFrame.set([picture.u, picture.v, picture.u + picture.uw, picture.v + picture.vh])
    const { w, h, anchorX, anchorY } = sprite.node
    const [left, top] = [-w * anchorX, h * (1 - anchorY)]
    this.geometry.positions = new Float32Array([left, top, left + w, top, left + w, top - h, left, top - h])
    this.alpha = sprite.alpha / 255
  }
}
