// Whether heroes keep pace with the chapters: a player who wins five fights a day, spends what he gets on the weakest of
// his four heroes, and empties the idle chest each morning. A chapter for which they are too weak waits, and he fights the
// one before it again. His fights are told to the service, not played.
import { afterEach, expect, test, vi } from 'vitest'
import { sealPayload } from '#fight/setup/payload'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { COIN_FACTOR, EXP_FACTOR, type SavedFight, type SavedItem } from '#shared/fight'
import { LEVELS } from '../../data/growth'
import * as data from '../../data/tables'
import { chapterYield } from '../../service/player/progress'
import { Tables } from '../../service/Tables'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

const DAYS = 5
const FIGHTS = 5 // a day
const MINUTES = 5 // for a fight
const NIGHT = 23 * 3600 // s
/** The level for which a chapter's monsters are made: `chapterGrow`. */
const paceOf = (chapter: number) => 2 * chapter - 1
const BEHIND = 2 // levels with which a chapter can still be won

const tables = new Tables(data.tables, data.hash)
type Game = Awaited<ReturnType<typeof playHome>>

/** What a won fight yields on average. */
function won(chapter: number): SavedFight {
  const { gold: coin, exp } = chapterYield(chapter, tables)
  const items = tables
    .levels(chapter)
    .flatMap(({ barrier_item }) => barrier_item)
    .map(([type, id, cnt, chance, tries]): SavedItem => ({ type, id, cnt: cnt * chance * tries }))
  return {
    heroes: { front: [], back: [], lord: [] },
    coin,
    exp,
    water: 0,
    chapter: { chapter, level: LEVELS },
    speedUp: { active: false, speed: 1 },
    treasure: { remain: 0, keys: 0, closed: true },
    items,
    decision: 0,
    revive: 0,
    task_data: { max_stars: {}, kill_monster: 200, use_hero_skill: 20, use_junshi_skill: 5 },
    six_ears: { times: 0, heroId: '' },
    player: { pets: [] },
    payload: sealPayload({ coin: coin * COIN_FACTOR, exp: exp * EXP_FACTOR, relics: [] }),
  }
}

async function fight(game: Game, chapter: number): Promise<void> {
  await gb.Protocol.stageBegin(chapter)
  await game.hide(60 * MINUTES)
  const settled = await gb.Protocol.stageEnd(won(chapter), true)
  expect(settled).toMatchObject({ chapter, wave: LEVELS })
  gb.memory.refresh(settled!.info)
  await seeNews(game)
}

/** New chapters, heroes and buttons are announced one after the other. */
async function seeNews(game: Game): Promise<void> {
  await game.run(1)
  await game.play(() => !game.popups().length)
  await game.run(0.5)
  if (game.popups().length) await seeNews(game)
}

const heroes = () => gb.memory.getFightHeroes().map(({ id }) => gb.memory.findHeroInfo(id)!)

/** A newcomer takes the free place. */
async function deploy(): Promise<void> {
  const free = gb.memory.getFightFormation().indexOf('')
  const idle = gb.memory.heroData.list.find(({ id, level }) => level && !gb.memory.getFightFormation().includes(id))
  if (free < 0 || !idle) return
  const answer = await gb.Protocol.addHeroToGroup(idle.id, gb.memory.heroData.cur_group, free)
  gb.memory.refresh({ hero: answer!.hero_data })
}

async function raise(): Promise<void> {
  for (const { id } of heroes().sort((a, b) => a.level - b.level)) {
    if (!gb.MiscHelper.canUpgradeHero(gb.memory.findHeroInfo(id)!)) continue
    gb.memory.refresh((await gb.Protocol.upgradeHero(id, false))!.info)
    return raise()
  }
}

test('in five days heroes and chapters grow at the same pace', async () => {
  const game = await playHome()
  await game.alter(() => {}) // no guide leads elsewhere
  const seen: { day: number; chapter: number; ahead: number }[] = []
  for (let day = 1; day <= DAYS; day++) {
    if (day > 1) {
      await game.touch('Middle/PageChallenge/Guaji/Treasure')
      await game.touch(kv.ui.popup.find('Guaji/Content/Buttons/Get')!)
      await seeNews(game)
      await raise()
    }
    for (let i = 0; i < FIGHTS; i++) {
      const chapter = gb.memory.getReachChapter()
      const levels = heroes().map(({ level }) => level)
      const mean = levels.reduce((sum, level) => sum + level) / levels.length
      const ahead = mean - paceOf(chapter)
      seen.push({ day, chapter, ahead })
      await fight(game, ahead < -BEHIND ? chapter - 1 : chapter)
      await deploy()
      await raise()
    }
    await game.hide(NIGHT)
    await game.run(2)
    await seeNews(game)
  }
  expect(seen.filter(({ ahead }) => ahead < -4 || ahead > 2)).toEqual([])
  expect(gb.memory.chapter).toBeGreaterThan(8)
})
