import type { Half3d, Surface } from './stage'

/** Draws nothing yet. */
export function create3d(_surface: Surface): Half3d {
  return {
    changed() {},
    guest: () => null,
    drawSheet: () => false,
    drawFight: () => false,
    portrait: () => Promise.reject(new Error('no portraits yet')),
    resized() {},
    dispose() {},
  }
}
