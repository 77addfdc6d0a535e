// Where the framework needs the game, the game puts its own function here before it starts.
export const hooks = {
  /** A short note to the player. */
  showToast: (_text: string): void => {},
  /** The player sees that something loads. */
  isCovered: (): boolean => false,
  /** A view that he has asked for is still loading, and nothing covers the game. */
  viewLate: (_path: string): void => {},
  /** A view did not load. */
  viewMissing: (_path: string): void => {},
  /** The back key was pressed twice: asks the player and calls `leave` on a yes. */
  askToLeave: (_leave: () => void): void => {},
}
