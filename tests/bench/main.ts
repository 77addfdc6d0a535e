// npm run bench: how fast the game is, each figure beside its goal. They hold for a machine that does nothing else.
import { chapter } from './chapter'
import { firstStart } from './firstStart'
import { heaviestFight } from './heaviestFight'
import { tellBusy } from './machine'
import { memory } from './memory'
import { road } from './road'

await tellBusy('at the beginning')
await heaviestFight()
await chapter()
await road()
await memory()
await firstStart()
await tellBusy('at the end')
