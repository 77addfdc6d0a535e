// What the graphics card does with a shape: one vertex program for all materials, one fragment program for each.
import type { Material } from '../engine/materials'

/**
 * An instance is a row of 28 numbers: its place in the world (three rows of four), then
 * moment: two frames of the clip texture, the share of the second, opacity
 * looks: main colour, tint colour, tint power, slow
 * lights: glow colour, glow power, god, free
 * edge: dissolve colour, dissolve amount (below 0: none), light on upward edges, width of the ink line
 * A colour is one number. Other materials read other things from the last three; `rows.ts` writes them.
 */
export const ROW = 28

const INPUTS = `
precision highp float; precision highp int; precision highp sampler2D;
uniform mat4 projectionMatrix, viewMatrix;
uniform sampler2D poses;
uniform vec2 unit; // what one unit of the interface is in clip space
uniform float time;
in vec3 position; in vec4 normal, color, swell; // normal.w: part; color.a: glow; swell.w: width of the line
in vec4 row0, row1, row2, moment, looks, lights, edge;
vec3 colour(float n) { return vec3(floor(n / 65536.), mod(floor(n / 256.), 256.), mod(n, 256.)) / 255.; }
vec4 texel(int frame, int i) { return texelFetch(poses, ivec2((frame & 3) * PARTS * 3 + i, frame >> 2), 0); }
void posed(inout vec3 p, inout vec3 n) {
#ifdef POSED
  int i = int(normal.w * 32767. + .5) * 3, a = int(moment.x), b = int(moment.y);
  vec4 r0 = mix(texel(a, i), texel(b, i), moment.z), r1 = mix(texel(a, i + 1), texel(b, i + 1), moment.z), r2 = mix(texel(a, i + 2), texel(b, i + 2), moment.z);
  vec4 q = vec4(p, 1.);
  p = vec3(dot(r0, q), dot(r1, q), dot(r2, q));
  n = vec3(dot(r0.xyz, n), dot(r1.xyz, n), dot(r2.xyz, n));
#endif
}
vec4 inWorld(vec3 p) { vec4 q = vec4(p, 1.); return vec4(dot(row0, q), dot(row1, q), dot(row2, q), 1.); }
vec3 turned(vec3 n) { return normalize(vec3(dot(row0.xyz, n), dot(row1.xyz, n), dot(row2.xyz, n))); }
`

/** The surface of clay: two tones, lit upward edges, and what a fight does to a fighter. */
const CLAY_VERTEX = `
out vec3 vColor, vNormal, vMain, vTint, vGlow, vDissolve, vRim, vPlace; out vec4 vPowers; out vec3 vMore; out float vLit;
void main() {
  vec3 p = position, n = normal.xyz;
  vPlace = p;
  posed(p, n);
  vNormal = turned(n);
  vColor = color.rgb; vLit = color.a;
  vMain = colour(looks.x); vTint = colour(looks.y); vGlow = colour(lights.x); vDissolve = colour(edge.x); vRim = colour(edge.z);
  vPowers = vec4(looks.z, looks.w, lights.y, lights.z);
  vMore = vec3(edge.y, moment.w, time);
  gl_Position = projectionMatrix * viewMatrix * inWorld(p);
}`

/** Holes that grow; the same for the surface and its line. */
const DISSOLVE = `
float grain(vec3 p) { return fract(sin(dot(p, vec3(12.9898, 78.233, 37.719))) * 43758.5453); }
float noise(vec3 p) {
  vec3 i = floor(p), f = fract(p); f *= f * (3. - 2. * f); vec2 e = vec2(0., 1.);
  return mix(mix(mix(grain(i), grain(i + e.yxx), f.x), mix(grain(i + e.xyx), grain(i + e.yyx), f.x), f.y),
    mix(mix(grain(i + e.xxy), grain(i + e.yxy), f.x), mix(grain(i + e.xyy), grain(i + e.yyy), f.x), f.y), f.z);
}`

const CLAY_FRAGMENT = `precision highp float;
uniform mat4 viewMatrix;
in vec3 vColor, vNormal, vMain, vTint, vGlow, vDissolve, vRim, vPlace; in vec4 vPowers; in vec3 vMore; in float vLit; out vec4 result;
${DISSOLVE}
void main() {
  vec3 n = normalize(vNormal), eye = vec3(viewMatrix[0][2], viewMatrix[1][2], viewMatrix[2][2]);
  vec3 own = vColor * vMain;
  float d = dot(n, vec3(-.42008, .74681, .51343)) * .5 + .5;
  vec3 c = own * mix(vec3(.776, .635, .745), vec3(1.), smoothstep(.30, .56, d)) + own * .16 * smoothstep(.80, .98, d);
  float side = 1. - max(dot(n, eye), 0.);
  c += vRim * pow(side, 2.6) * smoothstep(-.1, .7, n.y) * .55;
  c = mix(c, own * 1.12, vLit);
  float grey = dot(c, vec3(.3, .59, .11));
  c = mix(c, mix(c, vec3(.56, .86, 1.) * (.45 + .75 * grey), .72), vPowers.y);
  c += vec3(1., .74, .22) * (pow(side, 1.5) * (.75 + .25 * sin(vMore.z * 4.)) + .06) * vPowers.w;
  c += vGlow * (pow(side, 1.8) * .7 + max(vPowers.z - 1., 0.) * .2) * vPowers.z;
  c = mix(c, vTint, vPowers.x);
  if (vMore.x >= 0.) {
    float left = noise(vPlace * 11.) * .7 + noise(vPlace * 23.) * .3 - vMore.x;
    if (left < 0.) discard;
    c = mix(vDissolve * 1.15, c, smoothstep(.04, .1, left));
  }
  result = vec4(c, vMore.y);
}`

/** The ink line: the same shape once more, grown, of which only the far sides show. */
const LINE_VERTEX = `
out vec3 vPlace; out vec2 vMore;
void main() {
  vec3 p = position, n = swell.xyz;
  vPlace = p;
  vMore = vec2(edge.y, moment.w);
  posed(p, n);
  vec4 c = projectionMatrix * viewMatrix * inWorld(p);
  vec2 out2 = (mat3(viewMatrix) * turned(n)).xy;
  float l = length(out2);
  c.xy += out2 / (l + 1e-5) * min(1., l * 1.6) * swell.w * 1.27 * edge.w * unit;
  c.z += float(BEHIND);
  gl_Position = c;
}`
const LINE_FRAGMENT = `precision highp float;
in vec3 vPlace; in vec2 vMore; out vec4 result;
${DISSOLVE}
void main() {
  if (vMore.x >= 0. && noise(vPlace * 11.) * .7 + noise(vPlace * 23.) * .3 < vMore.x) discard;
  result = vec4(.2275, .1333, .2196, vMore.y);
}`

/** Flat colours without light: shadows, rings, glows. Points of a shape may fade by their own glow value. */
const FLAT_VERTEX = `
out vec4 vColor;
void main() {
  vec3 p = position, n = normal.xyz;
  posed(p, n);
  vColor = vec4(color.rgb * colour(looks.x), color.a * moment.w);
  gl_Position = projectionMatrix * viewMatrix * inWorld(p);
}`
const FLAT_FRAGMENT = `precision highp float; in vec4 vColor; out vec4 result;
void main() { result = vColor; }`

export interface Program {
  vertex: string
  fragment: string
}
const program = (vertex: string, fragment: string): Program => ({ vertex: INPUTS + vertex, fragment })

export const clay = program(CLAY_VERTEX, CLAY_FRAGMENT)
export const line = program(LINE_VERTEX, LINE_FRAGMENT)
export const flat = program(FLAT_VERTEX, FLAT_FRAGMENT)
export type Programs = Record<Material, Program>
