import type { IncomingHttpHeaders } from 'node:http'
import { isIP } from 'node:net'
import { hostname } from 'node:os'

/**
 * Who may speak to the service: pages that it served itself, under one of its own names. A page from elsewhere can make
 * its own name lead here, but no address and none of these names.
 */
export function guard(names: readonly string[]): (headers: IncomingHttpHeaders) => boolean {
  const own = new Set(['localhost', hostname(), `${hostname()}.local`, ...names].map(name => name.toLowerCase()))
  return ({ host = '', origin }) => {
    const name = host.replace(/:\d+$/, '').toLowerCase()
    const isOwn = own.has(name) || isIP(name.replace(/^\[|\]$/g, '')) > 0
    return isOwn && (!origin || origin.replace(/^https?:\/\//, '') === host)
  }
}
