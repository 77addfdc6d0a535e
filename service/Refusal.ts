/** Thrown by a handler: nothing has changed, and the player reads the text. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code = 1,
    readonly data?: unknown,
  ) {
    super(message)
  }
}

export function refuse(message: string, code?: number, data?: unknown): never {
  throw new Refusal(message, code, data)
}
