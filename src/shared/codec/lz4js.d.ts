/**
 * Gives the compiler a type for one function of `lz4js`.
 */
declare module 'lz4js' {
  export function compress(bytes: Uint8Array): Uint8Array
}
