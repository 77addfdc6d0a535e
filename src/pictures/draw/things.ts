import { gold } from './colours'
import { box, disc, path, stroke } from './svg'

// Our own drawings, each in a square of 64: currencies, marks and what the icon sets lack.

const starLine = 'M32 5l8.2 17.5 19 2.5-14 13 3.7 19L32 47.8 15.1 57l3.7-19-14-13 19-2.5z'
const smallStar = 'M32 26l3.8 8 8.7 1-6.4 6 1.7 8.7L32 45.5l-7.8 4.2 1.7-8.7-6.4-6 8.7-1z'

export const coin =
  disc(32, 34, 27, '#D9821A') +
  disc(32, 31, 27, gold) +
  disc(32, 31, 20, 'none', { line: '#E89A22' }) +
  box(23.5, 22.5, 17, 17, 3, '#B4620F') +
  stroke('M13 24a21 21 0 0 1 12-11', '#FFF3B8', 5)

export const gem =
  path('M18 8h28l14 17-28 33L4 25z', '#E0447F') +
  path('M18 8h28l-7 17H25z', '#FFC4DC') +
  path('M4 25h21l7 33z', '#F7699B') +
  path('M60 25H39l-7 33z', '#C22C69') +
  path('M25 25h14l-7 33z', '#FF8DB6') +
  path('M18 8l7 17H4z', '#FF9CC0')

/** Water, which heroes cost. */
export const drop =
  path('M32 4C44 20 54 30 54 42a22 20 0 0 1-44 0C10 30 20 20 32 4z', '#37A6EE') +
  stroke('M19 40a13 13 0 0 0 9 12', '#C9F0FF', 6)

export const key =
  stroke('M32 32L56 56M46 46l8-8M52 52l7-7', gold, 9) + disc(22, 22, 16, gold) + disc(22, 22, 7, '#B4620F')

/** Opens a video. */
export const film = box(6, 14, 52, 38, 9, '#fff') + path('M26 23l17 10-17 10z', '#8E54DE')

export const lock =
  stroke('M20 30V20a12 12 0 0 1 24 0v10', '#C9BFD6', 8) +
  box(11, 28, 42, 30, 8, gold) +
  box(28.5, 37, 7, 12, 3, '#8A4A12')

/** Can be upgraded. */
export const up = path('M32 6L58 34H43v22H21V34H6z', '#7BE04F') + path('M32 6L58 34H43v22H32z', '#4FBF3A')

export const star = path(starLine, '#FFD23F', { line: '#FFD23F' }) + stroke('M32 9l6 14 14 2', '#FFF6C2', 4)
/** One that is still missing. */
export const noStar = path(starLine, '#5A4874', { line: '#5A4874' })

/** The challenge medal. */
export const medal =
  path('M18 4h28l-8 24H26z', '#E8452F') + disc(32, 40, 20, '#D9821A') + disc(32, 38, 20, gold) + path(smallStar, '#fff')

/** Rune stone. */
export const stone =
  path('M14 26L24 20L28 50L16 54L7 42z', '#2C9FC4') +
  path('M50 24L41 19L36 50L47 54L57 42z', '#2480B0') +
  path('M32 3L45 17V46L32 61L19 46V17z', '#4FD0E8') +
  path('M32 3L45 17L32 24z', '#A9F3FF') +
  path('M32 3L19 17L32 24z', '#E2FDFF') +
  path('M32 24L45 17V46L32 61z', '#2FA9D4') +
  path('M14 26L24 20L19 32z', '#8FE6F5')

/** Star soul. */
export const soul =
  path('M32 2C40 14 58 18 58 38A26 23 0 0 1 6 38C6 26 16 24 18 12C24 16 26 20 26 24C32 18 32 10 32 2z', '#8E54DE') +
  path('M32 16C36 24 48 28 48 40A16 15 0 0 1 16 40C16 34 20 32 22 28C26 30 30 26 32 16z', '#C79BFF') +
  path('M32 27l4 8.5 9.3 1.2-6.8 6.5 1.7 9.3L32 48l-8.2 4.5 1.7-9.3-6.8-6.5 9.3-1.2z', '#FFF0A8')

/** A pet's egg in other colours: shell, its shade, spots. */
export const egg = (shell = '#FFF4DE', shade = '#F3D7A6', spots = '#4FD3B4'): string =>
  path('M32 4C46 4 54 24 54 38A22 21 0 0 1 10 38C10 24 18 4 32 4z', shell) +
  path('M54 38A22 21 0 0 1 10 38Q30 54 54 38z', shade) +
  disc(24, 24, 6, spots) +
  disc(41, 33, 7, spots) +
  disc(25, 44, 5, spots) +
  stroke('M20 15a14 14 0 0 1 8-6', '#fff', 5)

/** Curled, as on paper cuts. */
export const cloud =
  path('M8 48a10 10 0 0 1-1-20A13 13 0 0 1 24 14a15 15 0 0 1 27 8a13 13 0 0 1 5 26z', '#FFF4DE') +
  stroke('M20 34a8 8 0 1 1 12 4M40 36a6 6 0 1 1 9 4', '#F2A93A', 4)

// ---- the tabs of the home screen ----

export const gate =
  path('M4 24Q16 22 22 8H42Q48 22 60 24V31H4z', '#25A08C') +
  path('M22 8H42Q44 14 47 18H17Q20 14 22 8z', '#6FD8BF') +
  box(9, 31, 46, 6, 0, gold) +
  path('M10 37H21V58H10zM43 37H54V58H43z', '#F06A4E') +
  box(21, 37, 22, 21, 0, '#5A2036') +
  path('M26 58V46a6 6 0 0 1 12 0V58z', '#FFD97A')

export const stall =
  box(8, 26, 48, 32, 0, '#FFF1D0') +
  box(8, 42, 48, 16, 0, '#D2743A') +
  box(8, 42, 48, 5, 0, '#F0A25A') +
  path('M6 8H58L62 26a7 7 0 0 1-12 3a7 7 0 0 1-12 0a7 7 0 0 1-12 0a7 7 0 0 1-12 0A7 7 0 0 1 2 26z', '#FFF8EA') +
  path('M6 8H16L14 29A7 7 0 0 1 2 26zM27 8H37L38 29a7 7 0 0 1-12 0zM48 8H58L62 26a7 7 0 0 1-12 3z', '#3E9BEB') +
  disc(32, 38, 5, gold)

const toe = (x: number, y: number, ry: number) => `<ellipse cx="${x}" cy="${y}" rx="7" ry="${ry}" fill="#FFF1D6"/>`
export const paw =
  `<ellipse cx="32" cy="42" rx="17" ry="14" fill="#FFF1D6"/>` +
  toe(12, 28, 9) +
  toe(25, 16, 9.5) +
  toe(40, 16, 9.5) +
  toe(52, 28, 9) +
  `<ellipse cx="32" cy="44" rx="10" ry="8" fill="#FF9DB0"/>`

// ---- white marks for buttons ----

export const plus = path('M25 8h14v17h17v14H39v17H25V39H8V25h17z', '#fff')
export const cross = stroke('M14 14L50 50M50 14L14 50', '#fff', 13)
export const left = stroke('M42 10L20 32l22 22', '#fff', 13)
export const right = stroke('M22 10L44 32L22 54', '#fff', 13)
export const check = stroke('M10 34l16 16L54 16', '#fff', 13)
export const pause = box(14, 12, 13, 40, 4, '#fff') + box(37, 12, 13, 40, 4, '#fff')
export const fast = path('M8 12l22 20L8 52zM32 12l24 20-24 20z', '#fff', { line: '#fff' })
export const info = disc(32, 12, 7.5, '#fff') + path('M22 27H37V50H43V58H21V50H27V35H22z', '#fff')
export const menu = box(8, 11, 48, 10, 5, '#fff') + box(8, 27, 48, 10, 5, '#fff') + box(8, 43, 48, 10, 5, '#fff')
export const share = path('M36 6L60 27L36 47V35Q16 34 5 54Q6 22 36 19z', '#fff')

export const gourd =
  box(28, 0, 8, 12, 3, '#8A4A2E') +
  disc(32, 21, 12, '#E9A24A') +
  disc(32, 44, 19, '#F2B45A') +
  stroke('M20 31Q32 37 44 31', '#E8452F', 5) +
  stroke('M19 41a14 14 0 0 1 6-9', '#FFE3A0', 4)

export const notes =
  path('M20 12L56 5V17L20 24z', '#6A3BB5') +
  path('M20 10H26V48H20zM50 6H56V42H50z', '#8E54DE') +
  `<ellipse cx="16" cy="49" rx="10" ry="8" fill="#8E54DE"/><ellipse cx="46" cy="43" rx="10" ry="8" fill="#8E54DE"/>` +
  stroke('M11 47a5 4 0 0 1 4 -3M41 41a5 4 0 0 1 4 -3', '#E0C8FF', 3)

/** Maze energy. */
export const bolt = path('M36 2L10 36H27L22 62L54 25H36z', '#FFD23F') + path('M36 2L10 36H27z', '#FFF0A0')

/** Face to face with its fight card: a chest, closed, in three tones. */
export const chest = (lid = '#F5A13B', edge = '#D9821A', front = '#D2743A', dark = '#A34F1E', band = gold): string => {
  const ink = { line: '#3A2238', width: 3 }
  return (
    path('M3 30Q3 8 26 8H38Q61 8 61 30Z', edge, ink) +
    path('M7 28Q8 11 26 11H38Q56 11 57 28Z', lid) +
    stroke('M13 18Q18 13 27 13H33', '#FFE3A0', 3) +
    box(3, 30, 58, 27, 5, dark, ink) +
    box(5.5, 32, 53, 17, 3, front) +
    stroke('M14 11V55M50 11V55', band, 6) +
    stroke('M2 30H62', '#3A2238', 3) +
    box(24, 23, 16, 18, 4.5, '#FFD65A', { line: '#3A2238', width: 2.5 }) +
    disc(32, 30.5, 2.8, '#3A2238') +
    stroke('M32 31v5', '#3A2238', 2.8)
  )
}
