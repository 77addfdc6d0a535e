import type { CommandRows } from '../commands'
import { idOf } from '../schema'

export const commands: CommandRows = {
  fight_bright_tujian: {
    ask: { monster_id: idOf('monster') },
    does({ me: { tujian } }, { monster_id }) {
      const entry = tujian.list.find(({ id }) => id === monster_id)
      if (entry) entry.state ||= 1
      return { tujian }
    },
  },
}
