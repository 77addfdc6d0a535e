export enum EffectCycleType {
  Once = 0, // ends after its own duration
  Loop = 1, // never ends by itself
  LoopWithDuration = 2, // ends after the duration given with it
}

export enum EffectSimulationType {
  Constant = 0, // its own speed
  ByFightSpeed = 1, // follows the speed of the fight
}
