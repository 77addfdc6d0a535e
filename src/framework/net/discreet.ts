// Whose data must not stand in any log line: names, passwords, tokens, identity numbers.
const SECRET = new Set(['login', 'reconnect', '/smrz', '/query_account'])

/** The data as it may be logged. */
export function discreet(call: string, data: unknown): string {
  return SECRET.has(call) ? '(left out)' : JSON.stringify(data)
}
