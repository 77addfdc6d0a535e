import { ink } from '../../draw/colours'
import { scenes } from '../../draw/scenes'
import { cloud, hills, sky } from '../../draw/sky'
import { box, disc, many, path, stroke } from '../../draw/svg'
import type { Portrait } from '../../picture'

// Small stages that are set into a popup's paper. Their corners are round; whoever stands there comes later.

const ROUND = 24

const cut = (w: number, h: number, inner: string): string =>
  `<clipPath id="cut"><rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="${ROUND}"/></clipPath>` +
  `<g clip-path="url(#cut)">${inner}</g>${box(2.5, 2.5, w - 5, h - 5, ROUND, 'none', { line: ink, width: 5 })}`

const peach = scenes[1]!
const W = 572

const orchard = (h: number): string =>
  sky(W, h, peach, [W / 2, h * 0.5, 130]) +
  hills(W, h * 0.42, [40, 10, 60, 30, 80, 30, 60, 10, 40], peach.hills[0]!) +
  cloud(96, 92, 0.6, peach.cloud) +
  cloud(476, 70, 0.55, peach.cloud) +
  hills(W, h * 0.62, [10, 30, 12, 0, -6, 0, 12, 30, 10], peach.hills[2]!) +
  hills(W, h * 0.74, [14, 4, -4, -8, -10, -8, -4, 4, 14], [peach.ground, peach.light])

/** Evening light with rays, where something is celebrated. */
const glory = (
  w: number,
  h: number,
  [top, bottom]: [string, string],
  sun: [x: number, y: number, r: number],
): string => {
  const [x, y, r] = sun
  const wedge = (i: number) => {
    const at = (turn: number) => `${Math.round(x + w * Math.cos(turn))} ${Math.round(y + w * Math.sin(turn))}`
    return `M${x} ${y}L${at((i * Math.PI) / 9)}L${at(((i + 0.5) * Math.PI) / 9)}Z`
  }
  return (
    box(0, 0, w, h, 0, [top, bottom]) +
    path(many(18, wedge), '#FFF0BE', { opacity: 0.26 }) +
    disc(x, y, r * 1.3, '#FFF6D6', { opacity: 0.45 }) +
    disc(x, y, r, '#FFF3CE')
  )
}

const stars = (places: string): string =>
  places
    .split(', ')
    .map(place => place.split(' ').map(Number))
    .map(([x, y, r]) => disc(x!, y!, r!, '#FFF6D0'))
    .join('')
const crescent = (x: number, y: number): string =>
  path(`M${x + 18} ${y - 36}A40 40 0 1 1 ${x - 36} ${y + 18}A36 36 0 0 0 ${x + 18} ${y - 36}Z`, '#FFF3C4')

const set = (h: number, svg: string, place: Omit<Portrait, 'w' | 'h' | 'svg'>): Portrait => ({
  w: W,
  h,
  svg: cut(W, h, svg),
  ...place,
})

export default {
  orchard: set(440, orchard(440), {
    portrait: 'Home/Scene/Orchard',
    yaw: 0,
    pitch: 12,
    x: 0,
    y: 1.6,
    half: 2.25,
    line: 2.2,
  }),
  // the lord at home
  profile: {
    w: 572,
    h: 208,
    svg: cut(
      572,
      208,
      box(0, 0, 572, 208, 0, ['#3DB7A4', '#1B6F77']) +
        many(28, i => {
          const [x, y] = [(i % 7) * 92 + (i % 14 < 7 ? 0 : 46), 20 + Math.floor(i / 7) * 52]
          return stroke(`M${x} ${y - 26}L${x + 46} ${y}L${x} ${y + 26}L${x - 46} ${y}Z`, '#fff', 5, 0.12)
        }) +
        disc(470, 100, 96, '#FFF6CE', { opacity: 0.28 }) +
        disc(470, 100, 70, '#FFF6CE', { opacity: 0.32 }) +
        path('M0 186Q286 160 572 186V208H0Z', '#B5633E') +
        path('M0 180Q286 154 572 180V190Q286 164 0 190Z', '#E39A5A'),
    ),
  },
  // the arena's gate
  arena: {
    w: 572,
    h: 360,
    svg: cut(
      572,
      360,
      glory(572, 360, ['#A3222B', '#F59A6C'], [286, 200, 130]) +
        box(0, 316, 572, 50, 0, '#B5633E') +
        box(0, 308, 572, 16, 0, '#E39A5A'),
    ),
  },
  // a supply post beside the desert road
  post: {
    w: 572,
    h: 360,
    svg: cut(
      572,
      360,
      glory(572, 360, ['#F0975E', '#FFE3AE'], [286, 170, 120]) +
        cloud(84, 130, 0.62, ['#FFF6E2', '#F6CF9C']) +
        cloud(500, 104, 0.56, ['#FFF6E2', '#F6CF9C']) +
        hills(572, 220, [20, 2, 16, 6, 22, 4, 14, 0, 18], ['#E0A05E', '#F6C888']) +
        hills(572, 276, [10, 2, -4, -8, -10, -8, -4, 2, 10], ['#EBC27A', '#FBE0A8']),
    ),
  },
  // where demon kings live
  lair: {
    w: 572,
    h: 360,
    svg: cut(
      572,
      360,
      glory(572, 360, ['#4C2270', '#F2764E'], [286, 176, 128]) +
        path('M-10 300Q40 180 46 96Q78 190 104 226Q124 176 138 160Q150 230 190 300Z', '#6E2C6E', {
          line: '#B04E86',
          width: 5,
        }) +
        path('M582 300Q532 190 524 84Q494 190 470 232Q452 190 436 172Q422 240 384 300Z', '#6E2C6E', {
          line: '#B04E86',
          width: 5,
        }) +
        box(0, 268, 572, 100, 0, ['#FFD65A', '#FF8A2A', '#E8502F']) +
        box(0, 264, 572, 8, 0, '#FFF3B0') +
        `<ellipse cx="286" cy="336" rx="262" ry="56" fill="#5E3358" stroke="${ink}" stroke-width="5"/>` +
        '<ellipse cx="286" cy="328" rx="248" ry="46" fill="#8A5070"/><ellipse cx="286" cy="326" rx="176" ry="30" fill="#9E6080"/>',
    ),
  },
  // one blow clears the road
  charge: {
    w: 572,
    h: 300,
    svg: cut(
      572,
      300,
      glory(572, 300, ['#3FB39C', '#C9F0D0'], [190, 170, 110]) +
        hills(572, 214, [20, 4, -6, -10, -12, -10, -6, 4, 20], [peach.ground, peach.light]) +
        path('M-20 300L120 224H452L592 300Z', peach.road) +
        [
          [120, 262, 84],
          [330, 250, 70],
          [460, 276, 96],
          [230, 286, 70],
        ]
          .map(([x, y, w]) => box(x!, y!, w!, 15, 7, peach.flag))
          .join('') +
        path('M150 86C300 20 470 60 520 214C440 120 320 96 150 86Z', '#4FD3B4') +
        path('M180 84C310 36 450 76 508 190C430 112 320 94 180 84Z', '#D9FFF0'),
    ),
  },
  // before the picture that others see
  portrait: {
    w: 572,
    h: 248,
    svg: cut(
      572,
      248,
      glory(572, 248, ['#2F3E8C', '#6F82DC'], [286, 104, 118]) +
        cloud(70, 176, 0.8, ['#8E9CF0', '#6F82DC']) +
        cloud(506, 160, 0.7, ['#8E9CF0', '#6F82DC']),
    ),
  },
  // the advisor's night
  runes: {
    w: 596,
    h: 452,
    svg: cut(
      596,
      452,
      box(0, 0, 596, 452, 0, ['#1C2766', '#4B5FBE']) +
        many(48, i =>
          disc((i * 211) % 596, 14 + ((i * 97) % 330), 1.8 + (i % 3), '#FFF0B8', { opacity: i % 4 ? 0.5 : 1 }),
        ) +
        disc(298, 162, 206, '#FFF0BE', { opacity: 0.12 }) +
        disc(298, 162, 160, '#FFF0BE', { opacity: 0.16 }) +
        cloud(70, 420, 0.9, ['#6F82DC', '#5266C4']) +
        cloud(530, 400, 0.9, ['#6F82DC', '#5266C4']),
    ),
  },
  // where newcomers learn
  school: {
    w: 572,
    h: 300,
    svg: cut(
      572,
      300,
      glory(572, 300, ['#1FA88E', '#8FE0C2'], [382, 150, 104]) +
        cloud(250, 84, 0.6, ['#E9FFF4', '#9FDCC8']) +
        cloud(520, 70, 0.5, ['#E9FFF4', '#9FDCC8']) +
        hills(572, 256, [10, 4, -4, -8, -10, -8, -4, 4, 10], ['#4FA874', '#9BE08A']),
    ),
  },
  // at night by the wall, while gold gathers
  camp: {
    w: 612,
    h: 292,
    svg: cut(
      612,
      292,
      box(0, 0, 612, 292, 0, ['#2B3E86', '#8E6FC9']) +
        crescent(490, 76) +
        stars(
          '60 52 3, 122 92 2.2, 212 40 2.6, 316 66 3.2, 386 34 2.4, 410 98 2.2, 572 118 2.6, 586 40 3, 30 130 2.2',
        ) +
        hills(612, 152, [30, 60, 20, 70, 40, 80, 30, 50, 20], ['#4B4A9C', '#6A66B8']) +
        hills(612, 208, [20, 8, 0, -4, -6, -4, 0, 8, 20], ['#3E8A74', '#6FC08E']),
    ),
  },
  // from night into day in a moment
  flight: {
    w: 572,
    h: 320,
    svg: cut(
      572,
      320,
      '<linearGradient id="dawn"><stop stop-color="#2B3E86"/><stop offset=".34" stop-color="#8E6FC9"/><stop offset=".62" stop-color="#FFB98A"/><stop offset="1" stop-color="#8FE0F0"/></linearGradient>' +
        '<rect width="572" height="320" fill="url(#dawn)"/>' +
        crescent(74, 78) +
        stars('30 150 2.4, 140 42 2.8, 168 110 2.2, 210 60 2.4, 26 36 2.6, 120 160 2') +
        disc(484, 92, 66, '#FFF6D6', { opacity: 0.4 }) +
        disc(484, 92, 48, '#FFF3CE') +
        cloud(380, 190, 0.5, ['#FFF4DE', '#FFC98A']) +
        cloud(520, 208, 0.56, ['#FFFFFF', '#CFE9EE']) +
        cloud(96, 226, 0.6, ['#7E68AC', '#5F4E90']) +
        many(9, i =>
          stroke(
            `M${[-20, 40, 0, 90, 20, 130, 60, 10, 150][i]} ${112 + i * 20}h${[150, 90, 200, 110, 170, 80, 130, 190, 100][i]}`,
            '#fff',
            5,
            0.4,
          ),
        ) +
        hills(572, 268, [12, 0, 8, -4, 6, 0, 10, -2, 6], ['#57B089', '#8FD9A6']),
    ),
  },
  honour: {
    w: 632,
    h: 232,
    svg: cut(
      632,
      232,
      glory(632, 232, ['#F2593E', '#FFB65C'], [316, 130, 84]) +
        cloud(90, 96, 0.7, ['#FFF4DE', '#FFC98A']) +
        cloud(548, 84, 0.62, ['#FFF4DE', '#FFC98A']) +
        hills(632, 192, [10, 4, -4, -8, -10, -8, -4, 4, 10], ['#4FA874', '#9BE08A']),
    ),
  },
}
