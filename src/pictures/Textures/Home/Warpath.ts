import { icon, sign } from '../../draw/icon'
import { box, disc, place, stroke } from '../../draw/svg'

/** What the warpath pays: crossed blades on jade. */
export const coin =
  disc(32, 34, 27, '#0F6B5F') +
  disc(32, 31, 27, '#4FD3B4') +
  disc(32, 31, 20.5, '#1FA88E', { line: '#BFF5E4', width: 3 }) +
  place(sign('crossed-swords', '#FFF7DE'), 17, 16, 0.47) +
  stroke('M13 24a21 21 0 0 1 12-11', '#E6FFF6', 5)

/** Opens the gates on the way: a wooden token on a cord. */
const pass =
  stroke('M32 12Q22 2 16 8M32 12Q42 2 48 8', '#E8452F', 5) +
  box(12, 10, 40, 50, 10, '#8A4A2E') +
  box(14, 11, 36, 44, 8, '#E0A05A') +
  box(19, 17, 26, 32, 5, 'none', { line: '#FFE3A0', width: 3 }) +
  place(sign('crossed-swords', '#8A3A1E'), 22, 23, 0.32)

export default { coin: icon(coin), coin_small: icon(coin, 56, 3), pass: icon(pass, 56, 3) }
