// What every screen calls to show something.
export * from './ui/flyCoins'
export * from './ui/icons'
export * from './ui/models'
export * from './ui/popups'
