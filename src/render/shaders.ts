// What the graphics card does with a shape.

/**
 * An instance is a row of 28 numbers: its place in the world (three rows of four), then four times four:
 * moment: two frames of the clip texture, the share of the second, opacity
 * looks: main colour, tint colour, tint power, slow
 * lights: glow colour, glow power, god, free
 * edge: dissolve colour, how much is dissolved (below 0: nothing), the light on upward edges, width of the ink line
 * A colour is one number. `drawn.ts` writes them; what is no clay reads `lights` in its own way.
 */
export const ROW = 28

const INPUTS = `
precision highp float; precision highp int; precision highp sampler2D;
uniform mat4 projectionMatrix, viewMatrix;
uniform sampler2D poses;
uniform vec2 unit; // one unit of the interface in clip space
uniform float time, behind;
// of the shape: normal.w: part; color.a: glow; swell.w: width of the line
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 swell;
// of the instance
layout(location = 4) in vec4 row0;
layout(location = 5) in vec4 row1;
layout(location = 6) in vec4 row2;
layout(location = 7) in vec4 moment;
layout(location = 8) in vec4 looks;
layout(location = 9) in vec4 lights;
layout(location = 10) in vec4 edge;

vec3 colour(float n) { return vec3(floor(n / 65536.), mod(floor(n / 256.), 256.), mod(n, 256.)) / 255.; }
vec4 texel(int frame, int i) { return texelFetch(poses, ivec2((frame & 3) * PARTS * 3 + i, frame >> 2), 0); }
void pose(inout vec3 p, inout vec3 n) {
#ifdef POSED
  int i = int(normal.w * 32767. + .5) * 3, a = int(moment.x), b = int(moment.y);
  vec4 x = mix(texel(a, i), texel(b, i), moment.z);
  vec4 y = mix(texel(a, i + 1), texel(b, i + 1), moment.z);
  vec4 z = mix(texel(a, i + 2), texel(b, i + 2), moment.z);
  vec4 q = vec4(p, 1.);
  p = vec3(dot(x, q), dot(y, q), dot(z, q));
  n = vec3(dot(x.xyz, n), dot(y.xyz, n), dot(z.xyz, n));
#endif
}
vec4 onScreen(vec3 p) {
  vec4 q = vec4(p, 1.);
  return projectionMatrix * viewMatrix * vec4(dot(row0, q), dot(row1, q), dot(row2, q), 1.);
}
vec3 turned(vec3 n) { return normalize(vec3(dot(row0.xyz, n), dot(row1.xyz, n), dot(row2.xyz, n))); }
`

/** Holes that eat a shape up; the same for surface and line. */
const HOLES = `
#ifdef HOLES
float grain(vec3 p) { return fract(sin(dot(p, vec3(12.9898, 78.233, 37.719))) * 43758.5453); }
float cloud(vec3 p) {
  vec3 i = floor(p), f = fract(p);
  f *= f * (3. - 2. * f);
  vec2 e = vec2(0., 1.);
  return mix(
    mix(mix(grain(i), grain(i + e.yxx), f.x), mix(grain(i + e.xyx), grain(i + e.yyx), f.x), f.y),
    mix(mix(grain(i + e.xxy), grain(i + e.yxy), f.x), mix(grain(i + e.xyy), grain(i + e.yyy), f.x), f.y), f.z);
}
/** How far this point is from the next hole. */
float left(vec3 place, float dissolved) {
  return dissolved < 0. ? 1. : cloud(place * 11.) * .7 + cloud(place * 23.) * .3 - dissolved;
}
#endif`

export interface Program {
  vertex: string
  fragment: string
}
const program = (vertex: string, fragment: string): Program => ({
  vertex: INPUTS + vertex,
  fragment: `precision highp float;\nout vec4 result;\n${fragment}`,
})

/** The surface of clay: two tones, lit upward edges, and what a fight does to a fighter. */
export const clay = program(
  `
out vec3 vColor, vNormal, vMain, vTint, vGlow, vDissolve, vRim, vPlace;
out vec4 vPowers; // tint, slow, glow, god
out vec4 vRest; // dissolved, opacity, time, lit by itself
void main() {
  vec3 p = position, n = normal.xyz;
  vPlace = p;
  pose(p, n);
  vNormal = turned(n);
  vColor = color.rgb;
  vMain = colour(looks.x);
  vTint = colour(looks.y);
  vGlow = colour(lights.x);
  vDissolve = colour(edge.x);
  vRim = colour(edge.z);
  vPowers = vec4(looks.zw, lights.yz);
  vRest = vec4(edge.y, moment.w, time, color.a);
  gl_Position = onScreen(p);
}`,
  `
uniform mat4 viewMatrix;
in vec3 vColor, vNormal, vMain, vTint, vGlow, vDissolve, vRim, vPlace;
in vec4 vPowers, vRest;
${HOLES}
void main() {
  vec3 n = normalize(vNormal), eye = vec3(viewMatrix[0][2], viewMatrix[1][2], viewMatrix[2][2]);
  vec3 own = vColor * vMain;
  float light = dot(n, vec3(-.4201, .7468, .5134)) * .5 + .5, side = 1. - max(dot(n, eye), 0.);
  vec3 c = own * mix(vec3(.776, .635, .745), vec3(1.), smoothstep(.30, .56, light)) + own * .16 * smoothstep(.80, .98, light);
  c += vRim * pow(side, 2.6) * smoothstep(-.1, .7, n.y) * .55;
  c = mix(c, own * 1.12, vRest.w);
  c = mix(c, vec3(.56, .86, 1.) * (.45 + .75 * dot(c, vec3(.3, .59, .11))), vPowers.y * .72);
  c += vec3(1., .74, .22) * (pow(side, 1.5) * (.75 + .25 * sin(vRest.z * 4.)) + .06) * vPowers.w;
  c += vGlow * (pow(side, 1.8) * .7 + max(vPowers.z - 1., 0.) * .2) * vPowers.z;
  c = sqrt(mix(c * c, vTint * vTint, vPowers.x)); // as light mixes: under a black tint one still sees who it is
#ifdef HOLES
  float near = left(vPlace, vRest.x);
  if (near < 0.) discard;
  c = mix(vDissolve * 1.15, c, smoothstep(.04, .1, near));
#endif
  result = vec4(c, vRest.y);
}`,
)

/** The ink line: the same shape once more, grown, of which only the far sides show. */
export const line = program(
  `
out vec3 vPlace;
out vec2 vRest;
void main() {
  vec3 p = position, n = swell.xyz;
  vPlace = p;
  vRest = vec2(edge.y, moment.w);
  pose(p, n);
  gl_Position = onScreen(p);
  vec2 away = (mat3(viewMatrix) * turned(n)).xy;
  float far = length(away);
  gl_Position.xy += away / (far + 1e-5) * min(1., far * 1.6) * swell.w * 1.27 * edge.w * unit;
  gl_Position.z += behind;
}`,
  `
in vec3 vPlace;
in vec2 vRest;
${HOLES}
void main() {
#ifdef HOLES
  if (left(vPlace, vRest.x) < 0.) discard;
#endif
  result = vec4(.2275, .1333, .2196, vRest.y);
}`,
)

/** Colours without light: shadows, rings, glows. */
export const flat = program(
  `
out vec4 vColor;
void main() {
  vec3 p = position, n = normal.xyz;
  pose(p, n);
  vColor = vec4(color.rgb * colour(looks.x), (1. - color.a) * moment.w);
  gl_Position = onScreen(p);
#ifdef SUNK
  gl_Position.z += behind * 3.;
#endif
}`,
  `
in vec4 vColor;
void main() { result = vColor; }`,
)

/** Shapes of these two carry in their colour where a point lies: red along, green across. */
const ALONG = `
out vec2 vAt;
out vec4 vColor, vHow;
void main() {
  vAt = color.rg;
  vColor = vec4(colour(looks.x), moment.w);
  vHow = lights;
  gl_Position = onScreen(position);
}`

/** A blade's track: bright at its front, thin at the end, with a cream core. lights.x: direction. */
export const slash = program(
  ALONG,
  `
in vec2 vAt;
in vec4 vColor, vHow;
void main() {
  float k = vHow.x < 0. ? 1. - vAt.x : vAt.x, wide = abs(vAt.y * 2. - 1.);
  float edge = smoothstep(0., .12, k * (1.04 - wide)), core = smoothstep(.62, .7, k * (1. - wide * .8));
  float body = smoothstep(.3, .36, k * (1.1 - wide));
  vec3 c = mix(vColor.rgb * .82, vColor.rgb, body);
  result = vec4(mix(c, vec3(1., .98, .9), core), vColor.a * edge * mix(.55, 1., body));
}`,
)

/** Light that runs along a band. lights: how often it repeats along and across, and where it begins. */
export const strip = program(
  ALONG,
  `
in vec2 vAt;
in vec4 vColor, vHow;
void main() {
  vec2 at = fract(vAt * abs(vHow.xy) * sign(vHow.xy) + vHow.zw);
  float wide = abs(vAt.y * 2. - 1.), ends = smoothstep(0., .08, vAt.x) * smoothstep(1., .9, vAt.x);
  float wave = .6 + .4 * sin(at.x * 6.2832 + sin(at.y * 6.2832) * 1.5);
  float core = smoothstep(.5 * wave, .2 * wave, wide);
  result = vec4(mix(vColor.rgb, vec3(1., .98, .9), core), vColor.a * ends * max(core, smoothstep(1., .35, wide) * wave * .8));
}`,
)

/** Particles: a quad for each, all of whose places are worked out already. */
export const mote: Program = {
  vertex: `
precision highp float;
uniform mat4 projectionMatrix, viewMatrix;
uniform float across; // pictures in a row
in vec2 position;
in vec4 middle, right, up; // xyz; colour, alpha and picture in w, in this order
out vec4 vColor;
out vec2 vAt;
out float vSolid;
void main() {
  float picture = mod(up.w, 128.);
  vColor = vec4(floor(middle.w / 65536.), mod(floor(middle.w / 256.), 256.), mod(middle.w, 256.), right.w * 255.) / 255.;
  vSolid = up.w < 128. ? 1. : 0.; // else it only adds light
  vAt = (vec2(mod(picture, across), floor(picture / across)) + vec2(position.x, -position.y) * .5 + .5) / across;
  gl_Position = projectionMatrix * viewMatrix * vec4(middle.xyz + right.xyz * position.x + up.xyz * position.y, 1.);
}`,
  fragment: `precision mediump float;
uniform sampler2D pictures;
in vec4 vColor;
in vec2 vAt;
in float vSolid;
out vec4 result;
void main() { result = texture(pictures, vAt) * vec4(vColor.rgb, vSolid) * vColor.a; }`,
}
