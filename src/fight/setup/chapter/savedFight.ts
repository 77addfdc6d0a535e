import type { SavedFight } from '#shared/fight'
import type { FightLogic } from '../FightLogic'

export function saveCurrentConfig(rules: FightLogic, keepSixEars = false): SavedFight {
  throw new Error('not built yet')
}

export function saveAtServer(rules: FightLogic, record: SavedFight): void {
  throw new Error('not built yet')
}

export function generatePayload(rules: FightLogic, fromSaved = false): string {
  throw new Error('not built yet')
}
