// Everything that is data instead of a file. `assets.ts` runs this and makes the files from it.
export const pictures = import.meta.glob('../src/pictures/Textures/**/*.ts', { eager: true, import: 'default' })
export const sounds = import.meta.glob('../src/sounds/Audio/**/*.ts', { eager: true, import: 'default' })
export { lengthOf } from '../src/render/synth/score'
