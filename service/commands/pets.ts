import type { CommandRows } from '../commands'

export const commands: CommandRows = {
  pet_remove_bright: { ask: {}, does: ({ me }) => void (me.pet.bright = false) },
}
