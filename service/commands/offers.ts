import type { Treasure } from '#shared/commands/offers'
import { type Call, pickWeighted } from '../Call'
import type { Commands } from '../commands'
import { treasure as prizes, WHEEL_VIDEOS, wheel } from '../config'
import { messages } from '../messages'
import type { OpenFight, TreasureBoxes, Wheel } from '../Player'
import { useToday } from '../player/days'
import { rollPrize, rollTreasure, treasuresLeft } from '../player/prizes'
import { countVideo } from '../player/purse'
import { grant } from '../player/rewards'
import { refuse } from '../Refusal'
import { asks, flag, idOf, whole } from '../schema'

const CHOICE = '1701' // cards for a hero whom the player chooses afterwards

/** What a fight offers between its levels. */
export const commands: Commands = {
  fight_get_spin_info: asks({ is_ad: flag }, (call, { is_ad }) => {
    const turning = wheelOf(call)
    // the page was closed after the free turn: the level was fought again, and the wheel stands there for videos
    if (turning.spun && !is_ad) return { rewards: [], remain: left(turning) }
    check(turning, is_ad)
    turning.offer ??= wheel.map(prize => rollPrize(call, [prize]))
    return { rewards: turning.offer, remain: left(turning) }
  }),
  fight_open_spin: asks({ is_ad: flag }, (call, { is_ad }) => {
    const turning = wheelOf(call)
    check(turning, is_ad)
    const offer = turning.offer ?? refuse(messages.badRequest)
    if (is_ad) {
      turning.videos--
      countVideo(call)
    } else {
      turning.spun = true
      delete turning.offer // the wheel for videos is drawn once, and keeps its prizes
    }
    const index = wheel.indexOf(pickWeighted(call, wheel))
    const won = offer[index]!
    const chooses = won.id === CHOICE
    if (chooses) fightOf(call).heroCards = (fightOf(call).heroCards ?? 0) + won.cnt
    const { boxes } = grant(call, chooses ? [] : [won])
    return { info: call.changes, index, remain: left(turning), target_rewards: [won], boxes }
  }),
  fight_select_spin_hero: asks({ hero_id: idOf('hero') }, (call, { hero_id }) => {
    const cnt = call.srv.fight?.heroCards ?? refuse(messages.nothingToTake)
    delete call.srv.fight!.heroCards
    const [reward] = grant(call, [{ type: 'item', id: CHOICE, cnt }], { hero_id }).rewards
    return { reward: reward! }
  }),

  // the first question in a fight opens the treasure
  fight_get_treasure_info(call) {
    const fight = fightOf(call)
    if (!fight.treasure) {
      if (!treasuresLeft(call)) refuse(messages.noTreasure)
      useToday(call, 'box_cnt')
      fight.treasure = fill(call)
    }
    return shown(call, fight)
  },
  fight_open_treasure: asks({ pos: whole(0, prizes.boxes - 1) }, (call, { pos }) => {
    const fight = fightOf(call)
    const treasure = fight.treasure ?? refuse(messages.noTreasure)
    if (treasure.open[pos]) refuse(messages.taken)
    if (!treasure.keys) refuse(messages.noKey)
    treasure.keys--
    const reward = treasure.content[pos]!
    const { boxes } = grant(call, [reward])
    treasure.open[pos] = { rewards: [reward], ...(boxes[0] ? { box: boxes[0] } : {}) }
    return { info: call.changes, treasure: shown(call, fight) }
  }),
  fight_ad_add_box_key(call) {
    const treasure = fightOf(call).treasure ?? refuse(messages.noTreasure)
    treasure.keys = call.tables.common('ad_add_key_cnt')
    countVideo(call)
    return {}
  },
}

const fightOf = ({ srv }: Call): OpenFight => srv.fight ?? refuse(messages.noFight)

/** The wheel that stands after the running level: one free turn, then some for a video. */
function wheelOf(call: Call): Wheel {
  const fight = fightOf(call)
  const passed = fight.saved?.chapter.level ?? 0
  const next = call.tables.levels(fight.chapter).find(({ level, turnplate }) => turnplate && level > passed)
  if (!next) refuse(messages.noWheel)
  return (fight.wheels[next.level] ??= { spun: false, videos: WHEEL_VIDEOS })
}
function check(turning: Wheel, forVideo: boolean): void {
  if (forVideo !== turning.spun || !left(turning)) refuse(messages.noWheel)
}

const left = ({ spun, videos }: Wheel) => videos + (spun ? 0 : 1)

function fill(call: Call): TreasureBoxes {
  const { rewards: content, final } = rollTreasure(call)
  return { final: content[final]!, keys: prizes.keys, content, open: content.map(() => null) }
}

function shown(call: Call, { treasure }: OpenFight): Treasure {
  const { final, keys, open } = treasure!
  return { final, remain: treasuresLeft(call), keys, open }
}
