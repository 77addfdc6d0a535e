import { afterEach, describe, expect, test, vi } from 'vitest'
import type { PageJunshi } from '#advisor/PageJunshi'
import { type Node, RichText } from '#engine'
import type { ZhuGeliang } from '#fight/fighters/heroes/ZhuGeliang'
import { FightType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import type { Player } from '../../service/Player'
import { loseAnswer } from './badLine'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

const ROLL = 6 // seconds after which every roulette has stopped

/** The advisor's page of a player who may open everything. */
async function openAdvisor(change: (player: Player) => unknown = () => {}) {
  const game = await playHome({ settings: { tester: true, payments: true } })
  await game.alter(change)
  await game.touch(game.tab(TabIndex.JUNSHI))
  const page = game.home.getPageByIndex<PageJunshi>(TabIndex.JUNSHI)!
  const commands: string[] = []
  game.service.meddle = command => void commands.push(command)
  const popup = (path: string): Node => {
    const node = kv.ui.popup.find(path)
    if (!node) throw new Error(`no ${path} is open`)
    return node
  }
  return {
    ...game,
    page,
    commands,
    part: (path: string) => page.part(`Content/${path}`),
    popup,
    /** An impatient player: the second tap comes before the answer. */
    async hurry(node: Node, seconds = 1): Promise<void> {
      game.tap(node)
      await game.touch(node, seconds)
    },
    sent: (command: string) => commands.filter(each => each === command).length,
    server: async () => (await game.service.players.find(gb.memory.playerId))!.info,
  }
}
type Game = Awaited<ReturnType<typeof openAdvisor>>

/** Where nothing lies over the cover of a popup. */
function tapBeside(game: Game): void {
  game.press(20, 20)
  game.lift()
}

test('a skill rises once for two quick taps, is chosen, and fights', async () => {
  const game = await openAdvisor(({ info }) => void (info.junshi.skills[1]!.cnt = 100))
  const [, ice] = game.part('Top/Content/Skills').children
  expect([ice!.find('Arrow')!.active, ice!.find('Red')!.active]).toEqual([true, true])
  await game.touch(ice!)
  expect(game.seen()).toEqual(expect.arrayContaining(['霜降', '伤害', '30', '+6', '2秒']))
  await game.hurry(game.popup('JunshiSkillDetail/Content/Buttons/Upgrade'), 2)
  expect([game.sent('junshi_upgrade_skill'), gb.memory.findJunshiSkillInfo('2')!.level]).toEqual([1, 2])
  expect(game.seen()).toEqual(expect.arrayContaining(['Lv.2', '36']))
  await game.hurry(game.popup('JunshiSkillDetail/Content/Buttons/Use'))
  expect([game.popups(), ice!.find('Check')!.active, ice!.find('Red')!.active]).toEqual([[], true, false])

  await game.touch(game.tab(TabIndex.CHALLENGE))
  gb.memory.selectedChapter = 1
  await game.touch(game.CHALLENGE, 0)
  const { inst } = gb.Fight
  const touched = await game.play(() => inst.type === FightType.barrier && inst.config.task_data?.use_junshi_skill)
  expect(touched.at(-1)).toBe('skill 2')
})

test('who closes a skill and comes back before the answer pays once', async () => {
  const game = await openAdvisor(({ info }) => void (info.junshi.skills[0]!.cnt = 100))
  const answer = kv.util.delay(3)
  game.service.meddle = command => {
    game.commands.push(command)
    return command === 'junshi_upgrade_skill' ? (answer as any) : undefined
  }
  for (let i = 0; i < 2; i++) {
    await game.touch(game.part('Top/Content/Skills').children[0]!, 0.5)
    await game.touch(game.popup('JunshiSkillDetail/Content/Buttons/Upgrade'), 0.1)
    if (!i) tapBeside(game)
    await game.run(0.5)
  }
  await game.run(3)
  expect([game.sent('junshi_upgrade_skill'), gb.memory.findJunshiSkillInfo('1')!.level]).toEqual([1, 2])
  expect(game.seen()).toContain('Lv.2')
})

test('without gold the way to the shop opens instead', async () => {
  const game = await openAdvisor(({ info }) => {
    info.gold = 0
    info.junshi.skills[0]!.cnt = 100
  })
  await game.touch(game.part('Top/Content/Skills').children[0]!)
  await game.touch(game.popup('JunshiSkillDetail/Content/Buttons/Upgrade'))
  expect([game.popups(), game.sent('junshi_upgrade_skill')]).toEqual([['JunshiSkillDetail', 'LackGoToShop'], 0])
})

describe('runes', () => {
  /** All of them are at their top, but one. */
  const almostFull = ({ info }: Player) => {
    const tops = [20, 30, 40, 50]
    for (const rune of info.junshi.runes) rune.level = tops[gb.Database.rune.getGrade(rune.id)]!
    info.junshi.runes[2]!.level = 18
  }
  const third = (game: Game) => game.part('Rune/List').children[2]!
  const levelOf = (cell: Node) => cell.find('Level')!.get<{ text: string } & any>('Label')!.text

  test('the roulette raises one until all are full; the player sees it when the marker rests', async () => {
    const game = await openAdvisor(almostFull)
    await game.touch(game.part('TabBar/Rune'))
    const button = game.part('Rune/Buttons/Upgrade')
    await game.hurry(button, 1)
    expect([gb.memory.getJunshiRunes()[2]!.level, levelOf(third(game))]).toEqual([19, '18'])
    await game.touch(game.part('TabBar/Talent'), ROLL) // waits for the roulette
    expect([game.page.curTab, levelOf(third(game)), game.part('Rune/Focus').children.length]).toEqual([1, '19', 1])
    expect(game.sent('junshi_upgrade_rune')).toBe(1)
    await game.touch(button, ROLL)
    expect([levelOf(third(game)), button.active, gb.memory.junshiData.rune_full]).toEqual(['20', false, true])
  })

  test('a player who leaves meanwhile finds the new level when he comes back', async () => {
    const game = await openAdvisor(almostFull)
    await game.touch(game.part('TabBar/Rune'))
    await game.touch(game.part('Rune/Buttons/Upgrade'), 0.5)
    await game.touch(game.tab(TabIndex.HERO), 0.1)
    await game.touch(game.tab(TabIndex.JUNSHI), 0.1)
    expect([levelOf(third(game)), game.part('Rune/Focus').children.length]).toEqual(['19', 1])
    await game.touch(game.part('TabBar/Talent'), 0.1)
    expect(game.page.curTab).toBe(0)
  })

  test('a star; and while a finger holds the button, how good the rune can be', async () => {
    const game = await openAdvisor(almostFull)
    await game.touch(game.part('TabBar/Rune'))
    await game.touch(third(game))
    const stars = () => game.popup('RuneDetail/Content/Icon/Stars').children.filter(star => star.active).length
    expect(game.seen()).toEqual(expect.arrayContaining(['朝阳纹', '精良', '+9%', '+0.5%', '10']))
    const view = game.popup('RuneDetail/Content/View').worldPos
    game.press(view.x, view.y)
    await game.run(0.1)
    gb.memory.refresh({}) // a late answer takes nothing from under his finger
    expect([stars(), game.seen().includes('+5%'), game.seen().includes('已满级满星')]).toEqual([5, true, true])
    game.lift()
    await game.run(0.1)
    expect(stars()).toBe(0)
    await game.hurry(game.popup('RuneDetail/Content/Shengxing'))
    expect([stars(), game.sent('junshi_upstar_rune'), game.seen().includes('+1%')]).toEqual([1, 1, true])
    expect(
      third(game)
        .find('Stars')!
        .children.filter(star => star.active),
    ).toHaveLength(1)
  })

  test('a pack raises ten, and newer records outlive its late merge', async () => {
    const game = await openAdvisor(({ info }) => void (info.junshi.skills[0]!.cnt = 100))
    await game.touch(game.part('TabBar/Rune'))
    await game.touch(game.part('Rune/Buttons/Buy'))
    expect(game.seen()).toEqual(expect.arrayContaining(['符文连升10级', '$4.99', '×80', '$0.99']))
    await game.hurry(game.popup('RuneGift/Content/Banner/Button'), 2)
    const owned = () => gb.memory.getJunshiRunes().filter(({ level }) => level > 0).length
    expect([game.popups(), owned(), game.sent('pay_create_order')]).toEqual([[], 0, 1])
    await game.touch(game.part('Top/Content/Skills').children[0]!)
    await game.touch(game.popup('JunshiSkillDetail/Content/Buttons/Upgrade'), 15)
    expect([owned(), gb.memory.findJunshiSkillInfo('1')!.level]).toEqual([10, 2])
    expect(game.part('Rune/List').children.filter(cell => cell.opacity === 255)).toHaveLength(10)
  })

  test('a second pack is bought while the runes of the first still fly: both count', async () => {
    const game = await openAdvisor()
    await game.touch(game.part('TabBar/Rune'))
    for (const seconds of [3, 20]) {
      await game.touch(game.part('Rune/Buttons/Buy'))
      await game.touch(game.popup('RuneGift/Content/Banner/Button'), seconds)
    }
    const levels = gb.memory.getJunshiRunes().map(({ level }) => level)
    expect(levels).toEqual((await game.server()).junshi.runes.map(({ level }) => level))
    expect(game.part('Rune/List').children.filter(cell => levelOf(cell) === '2')).toHaveLength(10)
  })
})

test('a talent is learned by following the guide, then rises for a video', async () => {
  const game = await openAdvisor()
  gb.memory.misc!.unlock_sys = []
  await game.touch(game.part('TabBar/Talent'))
  expect(game.seen()).toContain('点这里，把天赋学会！')
  const [first, second] = game.part('Talent/List').children
  for (const [i, card] of [first!, second!].entries()) {
    expect(gb.memory.getJunshiTalents()[i]!.level).toBe(0)
    const { x, y } = card.find('Unlock')!.worldPos
    game.press(x, y)
    game.lift()
    await game.run(1)
  }
  expect([gb.memory.getJunshiTalents().map(({ level }) => level), game.popups()]).toEqual([[1, 1], []])
  await game.hurry(first!.find('Upgrade')!, 2)
  expect([gb.memory.findTalent('1')!.level, game.sent('junshi_upgrade_talent')]).toEqual([2, 1])
})

test('whoever taps twice to learn a talent pays for no level more', async () => {
  const game = await openAdvisor()
  gb.memory.misc!.unlock_sys = []
  await game.touch(game.part('TabBar/Talent'))
  for (const card of game.part('Talent/List').children) {
    const { x, y } = card.find('Unlock')!.worldPos
    for (const pause of [0.2, 1]) {
      game.press(x, y)
      game.lift()
      await game.run(pause)
    }
    await gb.NewbieHelper.hideNewbie() // the second one is learned without a guide
  }
  expect([gb.memory.getJunshiTalents().map(({ level }) => level), game.sent('junshi_upgrade_talent')]).toEqual([
    [1, 1],
    0,
  ])
})

test('a tap that comes just as a pass has raised a talent spends no other one', async () => {
  const game = await openAdvisor(({ info }) => void (info.mgg = 2))
  await game.touch(game.part('TabBar/Talent'))
  const { x, y } = game.part('Talent/List/Talent/Upgrade').worldPos
  // the first tap learns it
  for (const pause of [1, 0.6, 2]) {
    game.press(x, y)
    game.lift()
    await game.run(pause)
  }
  expect([gb.memory.findTalent('1')!.level, gb.memory.mgg]).toEqual([2, 1])
})

test('a talent that was tapped without a line is learned when it is back', async () => {
  const game = await openAdvisor()
  const player = (await game.service.players.find(gb.memory.playerId))!
  player.info.misc.unlock_sys = []
  await game.service.players.store(player)
  gb.memory.misc!.unlock_sys = []
  await game.touch(game.part('TabBar/Talent'))
  game.service.down = true
  game.service.cut()
  const { x, y } = game.part('Talent/List').children[0]!.find('Unlock')!.worldPos
  game.press(x, y)
  game.lift()
  await game.run(1)
  game.service.down = false
  await game.run(3)
  gb.memory.refresh(await gb.Protocol.getMyInfo())
  await game.run(1)
  expect(gb.memory.findTalent('1')!.level).toBe(1)
})

test('a guide to a talent leaves with its page', async () => {
  const game = await openAdvisor()
  gb.memory.misc!.unlock_sys = []
  await game.touch(game.part('TabBar/Talent'))
  expect(game.popups()).toEqual(['Newbie'])
  await game.home.selectTab(TabIndex.HERO)
  await game.run(1)
  await game.touch(game.tab(TabIndex.PET))
  expect([game.pages(), game.popups()]).toEqual([['PagePet'], []])
})

test('a soul is fed until a skill wakes; a touch tells what it does', async () => {
  const game = await openAdvisor(({ info }) => void (info.junshi.soul.list[1]!.level = 3))
  await game.touch(game.part('TabBar/Soul'))
  await game.touch(game.part('Soul/List').children[1]!)
  const [skill] = game.part('Soul/Skills').children
  const tips = game.part('Soul/SoulTips')
  await game.touch(skill!)
  expect([tips.active, skill!.find('Lock')!.active]).toEqual([true, true])
  expect(game.seen()).toContain('每局第一次生命低于50%时，攻速提高26%，持续6秒（5级）')
  gb.memory.refresh(await gb.Protocol.getMyInfo()) // a late answer to something else
  expect(tips.active).toBe(true)
  const button = game.part('Soul/Buttons/Upgrade')
  await game.hurry(button)
  await game.touch(button)
  expect([game.sent('junshi_upgrade_soul'), skill!.find('Lock')!.active, tips.active]).toEqual([2, false, false])
  expect(game.seen()).toEqual(expect.arrayContaining(['Lv.5', '10%  +2%', '1级']))
  await game.touch(skill!)
  await game.touch(skill!)
  expect(tips.active).toBe(false)
})

test.each([
  ['rune', '通过第2章第10波后开放符文'],
  ['soul', '通过第9章第10波后开放元魂'],
])('a closed tab says when it opens: %s', async (name, text) => {
  const game = await openAdvisor(({ info }) => {
    Object.assign(info, { chapter: 1, wave: 3 })
    info.junshi.soul.unlock = false
  })
  await game.touch(game.part(`TabBar/${name === 'rune' ? 'Rune' : 'Soul'}`))
  expect([game.page.curTab, game.seen().includes(text)]).toEqual([0, true])
})

test('the road of rewards: a box, cards for a hero of the player’s choice, and back', async () => {
  const game = await openAdvisor()
  await game.touch('TopAttr/Level/Button')
  const event = (level: number) => {
    const row = game
      .popup('JunshiLevel/ScrollView/view/content')
      .children.find(
        each => each.find('Place/Level/Label')!.get<{ text: string } & any>('Label')!.text === `${level}级`,
      )
    return row!.find('Place/Event')!
  }
  await game.hurry(event(1), 3)
  expect([game.sent('get_level_rewards'), game.popups()]).toEqual([1, ['JunshiLevel', 'OpenRewardBox']])
  await game.play(() => game.popups().length === 1)
  expect(event(1).active).toBe(false)

  await game.touch(event(5))
  tapBeside(game)
  await game.run(1)
  expect([game.sent('get_level_rewards'), event(5).active]).toEqual([1, true]) // nobody was chosen
  const cards = () => gb.memory.heroData.list.reduce((sum, { cnt }) => sum + cnt, 0)
  const before = cards()
  await game.touch(event(5))
  await game.touch(game.popup('CardSelection/Content/List/view/content').children[0]!)
  expect([game.popups(), event(5).active]).toEqual([['JunshiLevel', 'RewardResult'], false])
  expect(cards() - before).toBe(5)
  await game.play(() => game.popups().length === 1)
  await game.touch(game.popup('JunshiLevel/Back'))
  expect(game.popups()).toEqual([])
})

test.each([
  ['', false],
  [', also when its answer gets lost first', true],
])('the first box of all gives its hero, and a guide leads the beginner back%s', async (_, isLost) => {
  const game = await playHome()
  await game.alter(({ info }) => void (info.newbie.data = {}))
  await game.touch('TopAttr/Level/Button')
  if (isLost) loseAnswer(game.service, 'get_level_rewards')
  await game.touch(kv.ui.popup.find('JunshiLevel/ScrollView/view/content/Row/Place/Event')!, 3)
  expect(gb.memory.getNewbieData()).toMatchObject({ step: 10, sub_step: 3, data: { nb_hero: 1 } })
  await game.play(() => !game.popups().includes('OpenRewardBox'))
  expect([gb.memory.isHeroUnlocked('05'), game.popups()]).toEqual([true, ['JunshiLevel', 'Newbie']])
  const { x, y } = kv.ui.popup.find('JunshiLevel/Back')!.worldPos
  game.press(x, y)
  game.lift()
  await game.run(1)
  expect(game.popups()).not.toContain('JunshiLevel')
})

test('a new level brings a present: twice as much for a video, but once', async () => {
  const game = await playHome({ settings: { tester: true } })
  const player = (await game.service.players.find(gb.memory.playerId))!
  player.info.junshi.exp = gb.Database.junshi_level.getLevelExp(23)
  await game.service.players.store(player)
  gb.memory.refresh(await gb.Protocol.getMyInfo())
  await game.until(() => game.popups().includes('JunshiUpgradeNotice'), 10)
  await game.run(1)
  expect(game.seen()).toEqual(expect.arrayContaining(['主公升级', '23', '20', '200']))
  const { diamond } = gb.memory
  const [once, twice] = ['Get', 'GetDouble'].map(
    name => kv.ui.popup.find(`JunshiUpgradeNotice/Content/Buttons/${name}`)!,
  )
  game.service.meddle = command => (command === 'junshi_up_level_get' ? { code: 2, msg: '等一下' } : undefined)
  await game.touch(once!)
  game.service.meddle = undefined
  game.tap(twice!)
  await game.touch(once!, 2)
  expect([gb.memory.diamond - diamond, game.popups()]).toEqual([40, ['RewardResult']])
})

// command, the way to its button, the button, and what it raises
const RUNE = 'RuneDetail/Content/Shengxing'
test.each<[string, string[], string, () => number]>([
  [
    'junshi_upgrade_skill',
    ['Top/Content/Skills/Skill'],
    'JunshiSkillDetail/Content/Buttons/Upgrade',
    () => gb.memory.findJunshiSkillInfo('1')!.level,
  ],
  ['junshi_upgrade_talent', ['TabBar/Talent'], 'Talent/List/Talent/Upgrade', () => gb.memory.findTalent('1')!.level],
  ['junshi_upgrade_soul', ['TabBar/Soul'], 'Soul/Buttons/Upgrade', () => gb.memory.getJunshiSouls()[0]!.level],
  ['junshi_upgrade_rune', ['TabBar/Rune'], 'Rune/Buttons/Upgrade', () => gb.memory.junshiData.rune_up_cnt],
  ['junshi_upstar_rune', ['TabBar/Rune', 'Rune/List/Rune'], RUNE, () => gb.memory.findRuneInfo('1')!.star],
])(
  '%s: refused, unanswered and with a lost answer, it is paid once and works again',
  async (command, way, path, value) => {
    const game = await openAdvisor(({ info: { junshi } }) => {
      junshi.skills[0]!.cnt = 100
      junshi.talents[0]!.level = junshi.runes[0]!.level = 1
    })
    for (const step of way) await game.touch(game.part(step))
    const button = () => kv.ui.popup.find(path) ?? game.part(path)
    const before = value()
    const onBadDay = async (meddle: () => any, seconds: number) => {
      game.service.meddle = asked => (asked === command ? meddle() : undefined)
      await game.hurry(button(), seconds)
      game.service.meddle = undefined
      return value() - before
    }
    expect(await onBadDay(() => ({ code: 1, msg: '等一下' }), 2)).toBe(0)
    let silent = 1
    expect(await onBadDay(() => (silent-- > 0 ? new Promise(() => {}) : undefined), 10)).toBe(1)
    await game.hurry(button(), ROLL)
    expect(value() - before).toBe(2)
  },
)

interface Growth {
  level?: number
  runes?: [id: string, level: number, star: number][]
  soul?: number
  talent?: number
}
// by hand: a level brings a tenth, a rune's level 0.5%, its star 1% or, the grade above, 2% and so on; a soul's level 2%
const [FRONT_LIFE, LIFE, DEFENSE, SPEED, ATTACK, CRIT] = ['4', '6', '8', '9', '14', '15']
test.each<[string, Growth, shown: string[], fights: number[], heroes?: number, balls?: number]>([
  ['nothing', {}, ['1500', '60', '8', '3'], [1500, 60, 8, 3, 1200]],
  ['the third level', { level: 3 }, ['1815', '73', '10', '4'], [1815, 72.6, 9.68, 3.63, 1200]],
  ['a rune of life', { runes: [[LIFE, 10, 0]] }, ['1500', '60', '8', '3'], [1575, 60, 8, 3, 1200]],
  ['a rune of three stars', { runes: [[LIFE, 10, 3]] }, ['1500', '60', '8', '3'], [1665, 60, 8, 3, 1200]],
  ['a full rune of defence', { runes: [[DEFENSE, 30, 5]] }, ['1500', '60', '8', '3'], [1500, 60, 10, 3, 1200]],
  ['a full rune of attack', { runes: [[ATTACK, 50, 5]] }, ['1500', '60', '8', '3'], [1500, 87, 8, 3, 1200]],
  ['a rune of critical hits', { runes: [[CRIT, 20, 1]] }, ['1500', '60', '8', '3'], [1500, 60, 8, 3.42, 1200]],
  ['a rune of speed', { runes: [[SPEED, 30, 2]] }, ['1500', '60', '8', '3'], [1500, 60, 8, 3, 972]],
  ['a rune of the front row', { runes: [[FRONT_LIFE, 10, 1]] }, ['1500', '60', '8', '3'], [1500, 60, 8, 3, 1200], 1.06],
  ['a soul and a talent', { soul: 20, talent: 3 }, ['1500', '60', '8', '3'], [1500, 60, 8, 3, 1200], 1.4, 5],
  [
    'some of everything',
    // biome-ignore format: one set
    { level: 3, runes: [[LIFE, 10, 3], [ATTACK, 50, 5]], soul: 5, talent: 10 },
    ['1815', '73', '10', '4'],
    [2014.65, 105.27, 9.68, 3.63, 1200],
    1.1,
    12,
  ],
])('with %s he fights as his page says', async (_, growth, shown, fights, heroShare = 1, balls = 0) => {
  const { level = 1, runes = [], soul = 0, talent = 0 } = growth
  const game = await openAdvisor(({ info: { junshi } }) => {
    junshi.exp = gb.Database.junshi_level.getLevelExp(level)
    for (const [id, level, star] of runes) Object.assign(junshi.runes.find(rune => rune.id === id)!, { level, star })
    for (const each of junshi.soul.list) each.level = soul
    junshi.talents[0]!.level = talent
  })
  await game.touch(game.part('Top/Content/DetailInfo'))
  const values = game.popup('JunshiAttribute/Content/Attrs').children.map(row => row.find('Value')!.get(RichText)!.text)
  expect(values.map(text => text.split(' ')[0])).toEqual([...shown, '1.2秒'])
  tapBeside(game)
  await game.run(1)

  await game.touch(game.tab(TabIndex.CHALLENGE))
  gb.memory.selectedChapter = 1
  await game.touch(game.CHALLENGE, 0)
  const { inst } = gb.Fight
  await game.until(() => inst.type === FightType.barrier && inst.lord?.attribute, 20)
  const lord = inst.lord as ZhuGeliang
  const { maxHp, atk, def, critical, attackSpeed } = lord.attribute
  expect([maxHp, atk, def, critical, attackSpeed]).toEqual(fights.map(value => expect.closeTo(value, 6)))
  const front = inst.getPlayerByID('02')!.attribute
  expect(front.maxHp / gb.memory.getFightHeroes()[0]!.attrs.life).toBeCloseTo(heroShare)
  const spawned = vi.spyOn(inst, 'spawnEntity')
  lord.doSkillAttack1()
  expect(spawned).toHaveBeenCalledTimes(balls)
})
