// The tutorial: how far the player is, and the guides that lead him.
export * from './newbie/guides'
export * from './newbie/progress'
