import type { RewardEntry } from '#shared/reward'
import { type Call, pick } from '../Call'
import type { Commands } from '../commands'
import { messages } from '../messages'
import { headsAndFrames } from '../player/heads'
import { asksFor, type Choice, speciesOf } from '../player/items'
import { ownedHero } from '../player/prizes'
import { countVideo, spend } from '../player/purse'
import { grant } from '../player/rewards'
import { codes, firstCode, noLetter, unusedCode } from '../presents'
import { refuse } from '../Refusal'
import { asks, flag, free, idOf, list, maybe, text } from '../schema'

const LONGEST_NAME = 14 // characters
const choice = { hero_id: maybe(idOf('hero'), ''), pet_id: maybe(idOf('pet'), '') }

export const commands: Commands = {
  update_audio_setting: asks({ effect_on: flag, music_on: flag }, ({ srv }, audio) => {
    srv.audio = audio
    return {}
  }),

  // what the host knows of the player
  update_user_info: asks(
    { nick: maybe(text(), ''), head: maybe(text(500), ''), cache: free() },
    ({ me }, { nick, head }) => {
      const name = [...nick.replace(/[<>\p{C}]/gu, '').trim()].slice(0, LONGEST_NAME).join('')
      if (name) me.name = name
      if (isPicture(head)) me.head = head
    },
  ),
  set_nickname: asks({ nick: text() }, (call, { nick }) => {
    const { me, tables } = call
    const name = nick.trim()
    if (name === me.name) return
    if (!name || [...name].length > LONGEST_NAME || /[<>\p{C}]/u.test(name)) refuse(messages.badName)
    spend(call, 'diamond', tables.common('modify_name_diamond'))
    me.name = name
  }),

  get_heads_and_frames: headsAndFrames,
  // an avatar takes the place of the host's picture, which itself may stay
  set_avatar_and_frame: asks({ avatar_id: text(500), frame_id: text() }, (call, { avatar_id, frame_id }) => {
    const { me } = call
    const { avatars, frames } = headsAndFrames(call)
    if (!frames.some(({ id, lock }) => id === frame_id && !lock)) refuse(messages.notOwned)
    me.head_frame = frame_id
    if (me.head && avatar_id === me.head) return
    if (!avatars.some(({ id, lock }) => id === avatar_id && !lock)) refuse(messages.notOwned)
    me.avatar = avatar_id
    me.head = ''
  }),
  unlock_head_frame: asks({ id: idOf('head_frame') }, (call, { id }) => {
    const frame = headsAndFrames(call).frames.find(each => each.id === id)
    if (!frame?.ad) refuse(frame?.lock ? messages.locked : messages.taken)
    countVideo(call)
    grant(call, [{ type: 'frame', id, cnt: 1 }])
    call.srv.looked.push(`frame ${id}`)
    return { info: call.changes, res: headsAndFrames(call) }
  }),
  remove_head_or_frame_red: asks(
    { head_id: maybe(text(), ''), frame_id: maybe(text(), '') },
    (call, { head_id, frame_id }) => {
      const { avatars, frames } = headsAndFrames(call)
      if (avatars.some(({ id, red }) => red && id === head_id)) call.srv.looked.push(`avatar ${head_id}`)
      if (frames.some(({ id, red }) => red && id === frame_id)) call.srv.looked.push(`frame ${frame_id}`)
      return { info: call.changes, res: headsAndFrames(call) }
    },
  ),

  // no other games, and no favourites to put this one among
  get_navigate_info: () => ({ games: [] }),
  set_add_mini_open: () => ({}),

  do_subscribe: asks({ tmpl_ids: list(text(), 10) }, (call, { tmpl_ids }) => {
    const { sub } = call.me
    const known = call.tables.common('wx_sub_temp_ids')
    const places = tmpl_ids.map(id => known.indexOf(id)).filter(place => place >= 0)
    if (!places.length) refuse(messages.badRequest)
    sub.list = [...new Set([...sub.list, ...places])]
    // check-in and next-day gift ask for their reminders without a reward
    const isPaid = places.some(place => place < REMINDERS)
    return paidOnce(call, '0', isPaid ? call.tables.common('sub_diamond') : 0)
  }),
  do_subscribe_rank: call => paidOnce(call, '1', call.tables.common('sub_rank_diamond')),

  mail_open_one({ srv, changes }) {
    const letter = srv.letters.find(({ read }) => !read)
    const reminder = srv.once[codeMark(firstCode)] ? '' : unusedCode
    if (!letter) return { info: changes, mail: { uid: '', desc: noLetter + reminder, rewards: [] } }
    const { uid, desc, rewards } = letter
    if (!rewards.length) letter.read = true
    return { info: changes, mail: { uid, desc, rewards } }
  },
  mail_get_reward: asks({ uid: text(), ...choice }, (call, { uid, ...choice }) => {
    const letter = call.srv.letters.find(each => each.uid === uid) ?? refuse(messages.badRequest)
    if (letter.read) refuse(messages.taken)
    letter.read = true
    return { info: call.changes, ...grant(call, letter.rewards, completed(call, letter.rewards, choice)) }
  }),

  // a code that lets the player choose is used up only once the choice is there
  cdk_exchange: asks({ code: text(), ...choice }, (call, { code, ...choice }) => {
    const name = code.trim().toUpperCase()
    const rewards = codes[knownCode(call, name)]!
    const mark = codeMark(name)
    if (call.srv.once[mark]) refuse(messages.usedCode)
    const need_select = rewards.find(reward => lacksChoice(call, reward, choice))
    if (need_select) return { need_select }
    call.srv.once[mark] = true
    return { info: call.changes, ...grant(call, rewards, choice) }
  }),
}

const codeMark = (name: string) => `code ${name}`

const GUESSES = 5 // wrong codes that may follow one another
const PAUSE = 60 // s after which one of them is forgotten

/** Refuses a wrong one. Nobody finds the codes by trying thousands; an empty box is no try. */
function knownCode({ me, now, wrongCodes }: Call, name: string): string {
  const forgotten = Math.max(now, wrongCodes.get(me.player_id) ?? 0)
  if (forgotten > now + (GUESSES - 1) * PAUSE) refuse(messages.manyCodes)
  if (Object.hasOwn(codes, name)) return name
  if (name) wrongCodes.set(me.player_id, forgotten + PAUSE)
  return refuse(messages.badCode)
}

const REMINDERS = 2 // the first ones are paid

function isPicture(address: string): boolean {
  try {
    const { protocol, username, password } = new URL(address)
    return protocol === 'https:' && !username && !password
  } catch {
    return false
  }
}

function paidOnce(call: Call, key: string, cnt: number) {
  const { gots } = call.me.sub
  const isNew = cnt > 0 && !gots[key]
  if (isNew) gots[key] = 1
  const rewards = isNew ? grant(call, [{ type: 'diamond', id: '', cnt }]).rewards : []
  return { info: call.changes, rewards }
}

/** A letter asks for one choice only: the other one is drawn. */
function completed(call: Call, rewards: RewardEntry[], { hero_id, pet_id }: Choice): Choice {
  if (!hero_id && !pet_id) return {}
  const egg = rewards.find(reward => asksFor(call, reward) === 'pet')
  const drawnPet = () => (egg ? pick(call, speciesOf(call, call.tables.row('item', egg.id)!)) : '')
  return { hero_id: hero_id || ownedHero(call), pet_id: pet_id || drawnPet() }
}

function lacksChoice(call: Call, reward: RewardEntry, { hero_id, pet_id }: Choice): boolean {
  const asked = asksFor(call, reward)
  return asked === 'hero' ? !hero_id : asked === 'pet' ? !pet_id : false
}
