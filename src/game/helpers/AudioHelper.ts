// Sounds by their ids in the table "audio".
import { kv } from '#framework/kv'
import { gb } from '#game/gb'

const pathOf = (id: string) => gb.Database.audio.getPath(id)

export const playEffect = (id: string, loop = false, maxSame = 10, volume = 1) =>
  kv.audio.playEffect(pathOf(id), loop, maxSame, volume)
export const playMusic = (id: string) => kv.audio.playMusic(pathOf(id))
export const stopMusic = () => kv.audio.stopMusic()
/** Of every button. */
export const playTap = () => playEffect('click')
