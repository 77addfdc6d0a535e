import type { CommandRows } from '../commands'
import { flag } from '../schema'

export const commands: CommandRows = {
  update_audio_setting: {
    ask: { effect_on: flag, music_on: flag },
    does({ srv }, audio) {
      srv.audio = audio
      return {}
    },
  },
}
