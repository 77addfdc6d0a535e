import type { Player } from '../Player'
import type { Tables } from '../Tables'
import { listAll } from './derived'
import { newHero } from './heroes'

const LORD = 2 // place in the formation
const PLENTY = 1_000_000
const FLAGS = ['use_skill', 'nb_hero', 'send_hyy', 'up_hg', 'chg_2', 'mg_enter', 'mg_die']

/** For whoever tries out screens: every chapter passed, every hero owned, everything open, no guide due. */
export function openEverything({ info, srv }: Player, tables: Tables): void {
  info.chapter = tables.chapters
  info.wave = tables.levels(info.chapter).length
  info.tz_cnt = 10
  info.gold = info.diamond = info.jingshi = info.xinghun = info.mw_blood = PLENTY
  info.misc.vip.level = tables.rows('vip').at(-1)!.level
  // with these open already, the calendar doesn't open by itself over whatever is tried out on the first day
  info.misc.vip.entry = info.tzjq.entry = info.achieve.entry = info.xrcj.entry = info.gj.ks = true
  info.misc.unlock_sys = Array.from({ length: 15 }, (_, i) => i + 1)
  listAll(info, tables)
  for (const monster of info.tujian.list) monster.state = 1 // the bounty trial brings only monsters that were met
  info.newbie = { step: 12, sub_step: 0, data: Object.fromEntries(FLAGS.map(flag => [flag, true])) }

  const heroes = tables.rows('hero').filter(({ pos }) => pos !== LORD)
  info.hero.list = heroes.map(({ id }) => ({ ...newHero(id, 10), cnt: 100 }))
  const lord = tables.rows('junshi_level')[20]!
  info.junshi.exp = lord.acc_exp
  srv.levelPaid = lord.level
  for (const { id } of tables.rows('pet')) {
    info.pet.pets.push({ uid: String(++srv.uids), id, level: 10, grade: 3, subGrade: 0, pos: -1, red: 0 })
    info.pet.got.push(id)
  }
}
