/*
 * Plays the framework with a small text table and checks which language is read and what labels,
 * rich texts and pictures show. Each test starts a new game in Chinese, without a table unless it
 * calls fill or has one loaded. Widgets are hung into the view by show, then changed through their
 * own methods or a change of language. Whatever needs loading shows up only after game.run or an
 * await.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { host, Node } from '#engine'
import { kv } from '#framework/kv'
import { Lz4 } from '#shared/codec/Lz4'
import { Utf8 } from '#shared/codec/Utf8'
import { playFramework } from '../../../tests/whole/framework'
import { Platform } from '../config/Types'
import { LocalizeLabel } from './LocalizeLabel'
import { LocalizeRichText } from './LocalizeRichText'
import { LocalizeSprite } from './LocalizeSprite'
import { languageOf } from './languages'

/**
 * The first row names the columns. 'level' takes its look from 'gold' through the style column,
 * and 'gold' has type 1, so its own text must never appear. For 'icon' the text is a path in
 * Chinese and an address in English.
 */
const TEXTS = [
  ['id', 'type', 'style', 'text_cn', 'text_en', 'args_cn'],
  ['hello', 0, '', '你好', 'hello', null],
  ['level', 0, 'gold', '{0}级', 'level {0}', { fontSize: 30 }],
  ['gold', 1, '', '不见', 'unseen', { color: 'ffd700', outline: 4, fontSize: 20 }],
  ['icon', 0, '', 'Textures/a', 'https://game/b.png', null],
]

let game: Awaited<ReturnType<typeof playFramework>>
beforeEach(async () => {
  // FILE is declared further down, which works because this callback reads it only when something
  // is fetched, long after the module has been evaluated.
  game = await playFramework({ service: { fetch: async () => Lz4.compress(Utf8.encode(FILE)) } })
  host.language = 'zh-CN'
  kv.config.languages = ['cn', 'en']
  kv.config.platform = Platform.Web
})
afterEach(() => void vi.restoreAllMocks())
const FILE = JSON.stringify({ hash: '', tables: { client_i18n: TEXTS } })

/**
 * The same two steps as after loading a packaged table: set the rows, then index them by id.
 */
function fill() {
  kv.table.setAllTables({ client_i18n: TEXTS })
  kv.table.createUniqIndex('client_i18n')
}
function show<T extends LocalizeLabel | LocalizeRichText | LocalizeSprite>(type: new () => T, id = ''): T {
  const node = new Node()
  const widget = node.add(type)
  // The id is set before the node joins the view, so the widget already has it when it first
  // becomes visible.
  widget.configId = id
  node.parent = kv.ui.view
  return widget
}

// Device tags are not the game's own codes: 'cn' is no language tag and therefore ends in English,
// while a bare 'zh' reads as 'tw'.
describe('language', () => {
  test.each([
    ['zh-CN', 'cn'],
    ['zh-TW', 'tw'],
    ['zh', 'tw'],
    ['ja-JP', 'ja'],
    ['cn', 'en'],
    ['eo', 'en'],
    ['', 'en'],
  ])('a device that speaks "%s" reads %s', (tag, code) => expect(languageOf(tag)).toBe(code))

  // The fallbacks in turn: Taiwan to Chinese, others to English, and without English the first
  // language offered. Storage keeps the player's choice, so it counts again once that language is
  // offered.
  test.each([
    ['tw', ['cn', 'en'], 'cn'],
    ['ja', ['cn', 'en'], 'en'],
    ['ja', ['cn'], 'cn'],
    ['en', ['cn', 'en'], 'en'],
  ])('who chose %s of %j reads %s, and keeps the choice', (chosen, offered, code) => {
    kv.config.languages = offered
    kv.localization.setCacheLanguage(chosen)
    expect(kv.localization.getLanguageCode()).toBe(code)
    expect(kv.storage.get('__language')).toBe(chosen)
  })

  test('codes and numbers', () => {
    const { localization } = kv
    // The numbers start at 1, one above the place in CODES. Unknown codes and numbers both end in
    // English, which is 2.
    expect([localization.getEnumFromCode('tr'), localization.getEnumFromCode('xx')]).toEqual([16, 2])
    expect([localization.getCodeFromEnum(1), localization.getCodeFromEnum(99)]).toEqual(['cn', 'en'])
  })
})

test('texts come from the table, before that from the few that are built in', () => {
  const log = vi.spyOn(host, 'log').mockReturnValue()
  const { localization } = kv
  localization.setStaticTexts({ loading: { cn: '加载{0}', en: 'loading' }, only: { en: 'English' } })
  expect(localization.getText('loading', null, '中')).toBe('加载中')
  // Only English was given, so setStaticTexts has put it into the Chinese column too.
  expect(localization.getStaticText('only')).toBe('English')
  expect(localization.getText('hello')).toBe('')
  expect(log).toHaveBeenCalledWith('error', 'bad i18n row', 'hello')
  fill()
  expect(localization.getText('level', null, 3)).toBe('3级')
  // The array is a single argument, and turning it into a string gives "1,2".
  expect(localization.getText('level', 'en', [1, 2])).toBe('level 1,2')
  // The 30 of 'level' wins over the 20 of 'gold'; colour and outline are inherited.
  expect(localization.getStyleArgs('level')).toEqual({ color: 'ffd700', outline: 4, fontSize: 30 })
})

describe('a label', () => {
  test('shows its row inside the call, and another language at once', async () => {
    fill()
    const label = show(LocalizeLabel, 'hello')
    expect(label.text).toBe('你好')
    // Not awaited on purpose: with the table present, the new text and look must be there before
    // the call returns.
    void label.setConfigId('level')
    expect(label).toMatchObject({ text: '{0}级', color: '#ffd700', outline: 4, size: 30 })
    kv.localization.setCacheLanguage('en')
    expect(label.text).toBe('level {0}')
    label.setFormatString(7)
    expect(label.string).toBe('level 7')
    kv.localization.setCacheLanguage('cn')
    // The 7 outlives the change of language, because the arguments are kept apart from the text
    // they fill.
    expect(label.text).toBe('7级')
  })

  test('gets back its own look when the next row says nothing of it', async () => {
    fill()
    const label = show(LocalizeLabel)
    Object.assign(label, { outlineSize: 2, outlineColor: '#112233', shadowOffset: { x: 0, y: -2 } })
    await label.setConfigId('gold')
    // 'gold' sets the outline's width but neither its colour nor a shadow, so those stay as code
    // set them. 'hello' has no look at all, which brings the width back to 2.
    expect(label).toMatchObject({ outline: 4, outlineColor: '#112233', shadowY: -2 })
    await label.setConfigId('hello')
    expect(label).toMatchObject({ outline: 2, outlineColor: '#112233', shadowY: -2, text: '你好' })
  })

  test('takes only the look of a row that is no text, and keeps what it was given without an id', async () => {
    fill()
    const label = show(LocalizeLabel)
    label.setString('12345')
    // Without an id, neither a new language nor showing the node again may overwrite the text set
    // by code. Only setting an empty id clears it.
    kv.localization.setCacheLanguage('en')
    label.node.active = false
    label.node.active = true
    await label.setConfigId('gold')
    expect(label).toMatchObject({ text: '12345' })
    await label.setConfigId('')
    expect(label.text).toBe('')
  })

  test('keeps the arguments that it was given before it was seen', () => {
    fill()
    const label = show(LocalizeLabel, 'level')
    label.node.active = false
    label.configId = 'hello'
    label.configId = 'level'
    // Given while the node is inactive and after the id has moved away and back; showing the node
    // must still apply both row and argument.
    label.setFormatString(7)
    label.node.active = true
    expect(label).toMatchObject({ text: '7级', color: '#ffd700' })
    label.configId = ''
    expect(label.text).toBe('')
  })

  test('an app shows packaged texts until newer tables are there; what code wrote meanwhile stays', async () => {
    kv.config.platform = Platform.Android
    kv.config.tablePath = 'https://packaged/table'
    const labels = ['hello', 'hello', 'level'].map(id => show(LocalizeLabel, id))
    // Both writes happen while the packaged table is still loading. The text written by code
    // survives its arrival, whereas a colour of its own does not stop the third label from getting
    // its text.
    labels[1]!.setString('own')
    labels[2]!.textColor = 'ff0000'
    await game.run(0.1)
    expect(labels.map(label => label.text)).toEqual(['你好', 'own', '{0}级'])
  })

  test('one that was shown too early gets its text when the tables are there', async () => {
    vi.spyOn(host, 'log').mockReturnValue()
    const label = show(LocalizeLabel, 'hello')
    // No packaged table serves the web here, so the label stays empty until loadTable brings one,
    // and then fills without being asked again.
    await game.run(0.02)
    expect(label.text).toBe('')
    await kv.main.loadTable('', 'https://game/table')
    expect(label.text).toBe('你好')
  })

  test('a late packaged table changes nothing any more', async () => {
    kv.config.platform = Platform.Android
    kv.config.tablePath = 'https://packaged/table'
    game.late('https://packaged/table', 1)
    const label = show(LocalizeLabel, 'hello')
    kv.table.setAllTables({
      client_i18n: [
        ['id', 'type', 'text_cn'],
        ['hello', 0, '新'],
      ],
    })
    // Runs past the delay of 1, so the packaged file does arrive. loadPackaged looks again for a
    // table after its wait and drops the file; the single row left proves that, as the packaged
    // table has four.
    await game.run(1.5)
    expect(label.text).toBe('新')
    expect(kv.table.getTable('client_i18n')).toHaveLength(1)
  })
})

test('a rich text shrinks to its width, and grows again', async () => {
  fill()
  const rich = show(LocalizeRichText, 'gold')
  rich.setString('一二三四五六七八九十') // ten letters of 20
  // The row asks for ffd700, but a rich text leaves out the row's colour and keeps its own.
  expect(rich.color).toBe('#ffffff')
  rich.shrinkWidth = 100
  // About 200 wide against 100 allowed gives 0.5. A single letter of 20 fits, so the scale returns
  // to 1.
  expect(rich.node.scale).toBeCloseTo(0.5, 1)
  rich.setString('一')
  expect(rich.node.scale).toBe(1)
})

test('a picture follows the language, from the game or from an address', async () => {
  vi.spyOn(host, 'log').mockReturnValue()
  fill()
  const sprite = show(LocalizeSprite, 'icon')
  // The path is set at once and taken back when loading fails. That also forgets what was filled
  // in, so showing the node again makes another attempt.
  expect(sprite.frame).toBe('Textures/a')
  await game.run(0.1)
  expect(sprite.frame).toBe('') // there is no such picture
  sprite.node.active = false
  sprite.node.active = true
  expect(sprite.frame).toBe('Textures/a') // there may be by now
  kv.localization.setCacheLanguage('en')
  await game.run(0.1)
  expect(sprite.frame).toBe('https://game/b.png')
  await sprite.setConfigId('')
  expect(sprite.frame).toBe('')
})
