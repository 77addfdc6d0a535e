// All commands of the game channel: `gb.Protocol.upgradeHero('02', false)`.
export * from './chapters'
export * from './connection'
export * from './heroes'
export * from './modes'
export * from './offers'
