// How a month goes for one who takes everything that is free, and for one who only fights and empties the chest:
//   npx vitest run -c tests/bench/vitest.config.ts month
//   DAYS=30   HABIT=fights for this one alone   CHAPTERS=5,9 played for real, with what he had when he first won them
import { expect, test, vi } from 'vitest'
import { gb } from '#game/gb'
import { playChapters } from '../whole/chapter'
import { type Habit, playMonth } from '../whole/month'
import { measureFight } from './measureFight'

const { env } = process
const days = Number(env['DAYS'] ?? 30)
const habits = (env['HABIT']?.split(',') ?? ['everything', 'fights']) as Habit[]
const chapters = env['CHAPTERS']?.split(',').map(Number) ?? []

test.each(habits)(
  'a month of %s',
  async habit => {
    const { evenings, income, opened, tries } = await playMonth(habit, days)
    console.table(
      evenings
        .filter(({ day }) => day < 8 || !(day % 3))
        .map(({ day, info, strength, over, fights, lost }) => {
          const { hero, junshi, pet } = info
          const group = hero.list.filter(({ id }) => hero.groups[hero.cur_group]!.includes(id))
          const sum = (all: { level: number }[]) => all.reduce((levels, { level }) => levels + level, 0)
          return {
            day,
            chapter: `${info.chapter}-${info.wave}`,
            fights: `${fights}-${lost}`,
            heroes: group.map(({ level }) => level).join(),
            lord: gb.Database.junshi_level.calcLevel(junshi.exp),
            cards: group.map(({ cnt }) => cnt).join(),
            strength: strength.toPrecision(3),
            over: over.toFixed(2), // that of the chapter
            gold: info.gold,
            gems: info.diamond,
            tili: info.tili,
            runes: `${sum(junshi.runes)}/${junshi.runes.reduce((stars, { star }) => stars + star, 0)}`, // levels, stars
            souls: sum(junshi.soul.list),
            skills: junshi.skills.map(({ level, cnt }) => `${level}+${cnt}`).join(),
            pets: pet.pets.flatMap(({ pos, level, grade }) => (pos < 0 ? [] : `${level}/${grade}`)).join(), // levels, grades
            food: Object.values(pet.food).join(),
            stones: `${info.jingshi} ${info.xinghun} ${info.mw_blood}`,
            pass: info.tzjq.level,
            way: info.activity.list.find(({ id }) => id === 'warpath')!.level,
            vip: info.misc.vip.level,
          }
        }),
    )
    for (const [what, by] of Object.entries(income)) {
      const most = Object.entries(by).sort(([, a], [, b]) => b - a)
      console.log(`${what}:`, most.map(([command, amount]) => `${command} ${amount}`).join(', '))
    }
    console.log('opened in fight', opened.map(({ fight, what }) => `${fight}: ${what}`).join(', '))

    const fights: object[] = []
    for (const { day, chapter, over, info } of tries.filter(each => chapters.includes(each.chapter))) {
      const game = await playChapters({ settings: { tests: true } })
      await Promise.all([gb.Protocol.test('set_stage', { chapter, wave: 0 }), game.run(0.2)])
      gb.memory.refresh({ hero: info.hero, junshi: info.junshi, pet: info.pet })
      await game.begin(chapter)
      fights.push({ day, chapter, over: over.toFixed(2), ...(await measureFight(game)) })
      expect(game.log.filter(line => line.startsWith('error'))).toEqual([])
      vi.restoreAllMocks()
    }
    if (fights.length) console.table(fights)
  },
  600_000,
)
