/** Stands in the bodies that are being written. */
export const notYet = (): never => {
  throw new Error('not yet')
}
