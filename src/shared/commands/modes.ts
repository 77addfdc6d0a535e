import type { Command, Info } from './Command'

export interface ModeCommands {
  set_speed_up: Command<{ type: 1 | 2 | 3; speed_up: boolean }, Info> // demon king, warpath, arena
}
