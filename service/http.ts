import { messages } from './messages'
import type { Service } from './Service'

export const BASE = '/tovr'
export const LONGEST = 64 << 10 // characters of a request

type Path = (service: Service, body: Record<string, unknown>, address: string) => object

const note: (path: string) => Path = path => (service, body) => {
  service.world.log.note(path, body)
  return { code: 0 }
}

/** Requests below the base address; `address` is the one that the client knows us by: `https://host` behind a proxy. */
const paths: Record<string, Path> = {
  '/boost': () => ({}),
  '/get_env': ({ world }, _body, address) => {
    const { hash } = world.tables
    const data = {
      server_url: `${address.replace('http', 'ws')}${BASE}/ws`,
      table_hash: hash,
      table_url: `${address}${BASE}/table/${hash}`,
    }
    return { code: 0, data }
  },
  '/query_account': (_service, { account_type }) =>
    account_type === 'uuid' ? { code: 0, msg: '' } : { code: 1, msg: messages.badAccountType },
  // a look at the form is all: who plays is nobody's business here
  '/smrz': (_service, { id_number, name }) =>
    /^\d{17}[\dXx]$/.test(`${id_number}`) && `${name}`.trim().length > 1
      ? { code: 0 }
      : { code: 1, msg: messages.badRequest },
  '/stat_funnel_2': note('funnel'),
  '/stat_ad': note('ad'),
  '/stat_play_ad': note('play ad'),
  '/stat_use_ignore_ad': note('ad pass'),
  '/stat_log': note('client error'),
  '/test': note('test'),
}

/** Always an object and never an error status, which clients would report again and again. */
export function answerPost(service: Service, path: string, body: string, address: string): object {
  const answer = Object.hasOwn(paths, path) && body.length <= LONGEST ? paths[path] : undefined
  try {
    const asked = JSON.parse(body || '{}')
    if (answer && asked && typeof asked === 'object') return answer(service, asked, address)
  } catch {
    // no JSON
  }
  return { code: 1, msg: messages.badRequest }
}
