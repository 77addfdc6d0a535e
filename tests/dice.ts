// Every test of the game throws the same dice each time, also where no whole game is played.
import { seeded, setDice } from '#engine/random'

setDice(seeded(1))
