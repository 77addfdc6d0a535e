/*
 * Plays a small formation editor by taps, against a service held in memory. `open` shows it with a
 * given formation and library and hands back what a test needs to tap cards, read the places and
 * change how the service answers. Game time has to run between a tap and a check, since flights,
 * scrolling and answers take their seconds.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { type Node, register } from '#engine'
import { jsx } from '#engine/jsx-runtime'
import { kv } from '#framework/kv'
import ArenaFormCard from '#prefabs/Home/Part/ArenaFormCard'
import { FormEditor } from '#prefabs/kit/FormEditor'
import { offer } from '../../../tests/whole/framework'
import { playInterface } from '../../../tests/whole/interface'
import { FormationCard } from './FormationCard'
import { FormationEditor, type FormEditorArgs } from './FormationEditor'

interface Hero {
  id: string
  level: number
  skin: number
}
class Editor extends FormationEditor<Hero, FormEditorArgs<Hero>> {
  protected override get source() {
    return this.args
  }
}
register({ Editor })
const PLANK = 'Textures/UI/panel/plank'
offer({
  'Test/Editor': FormEditor({
    name: 'Editor',
    view: jsx(Editor, {}),
    card: ArenaFormCard,
    titleId: 'set_form_arena_title',
    hall: 'Textures/Home/Arena/hall',
    step: ['Textures/Home/Arena/step', 92, -12],
    boards: [PLANK, PLANK],
    note: '',
  }),
})

let game: Awaited<ReturnType<typeof playInterface>>
beforeEach(async () => {
  game = await playInterface()
})
afterEach(() => void vi.restoreAllMocks())

const hero = (id: string): Hero => ({ id, level: 1, skin: 0 })

/** The service puts heroes where it is asked to, or refuses. */
async function open(form: (string | null)[], lib: string[]) {
  const asked: [string, number][] = []
  const service = { accepts: true, seconds: 0 }
  const args: FormEditorArgs<Hero> = {
    titleID: 'set_form_arena_title',
    onGetFormHeroes: () => form.map(id => id && hero(id)) as (Hero | null)[],
    onGetLibHeroes: () => lib.map(hero),
    async aSetForm(id, place) {
      // Noted before the answer, so refused requests are listed too.
      asked.push([id, place])
      await kv.util.delay(service.seconds)
      if (!service.accepts) return false
      // −1 appends: with ['02', '04'] the hero lands at index 2.
      const at = place < 0 ? form.length : place
      // Whoever held the place takes the newcomer's spot in the library; a free place gives
      // nothing back, so the library shrinks by one. This must run before the next line overwrites
      // form[at].
      lib.splice(lib.indexOf(id), 1, ...([form[at]].filter(Boolean) as string[]))
      form[at] = id
      return true
    },
  }
  void kv.ui.show(kv.ui.popup, 'Test/Editor', Editor, args)
  await game.run(0.3)
  const editor = kv.ui.popup.first(Editor)!
  const cards = (path: string) => editor.node.find(`ScrollView/view/content/${path}`)!
  const card = (path: string, id: string) =>
    cards(path)
      .all(FormationCard)
      .find(each => each.getHeroId() === id)!.node
  const touch = async (node: Node) => {
    game.tap(node)
    // Longer than the scroll to the top (0.23) and a card's flight (0.15), so both are over before
    // the next tap.
    await game.run(0.4)
  }
  return {
    asked,
    service,
    editor,
    touch,
    use: async (id: string) => {
      await touch(card('Lib', id))
      // Looked up anew by id; its button is active only once the first tap has selected the card.
      await touch(card('Lib', id).find('Use')!)
    },
    place: (index: number) => cards('Top/Cards').all(FormationCard)[index]!.node,
    shown: () =>
      cards('Top/Cards')
        .all(FormationCard)
        .map(each => each.getHeroId()),
  }
}

describe('a formation', () => {
  test.each([
    ['with free places between', ['02', null, '04', null], ['03', 1], ['02', '03', '04', '']],
    ['that lists only who is there', ['02', '04'], ['03', -1], ['02', '04', '03', '']],
  ] as const)('%s takes a hero at once', async (_, form, asked, shown) => {
    // A copy, as the service writes into the array.
    const game = await open([...form], ['03', '05'])
    await game.use('03')
    expect([game.asked, game.shown(), game.editor.curSelect]).toEqual([[asked], shown, -1])
  })

  test('that is full asks for a place; a refusal leaves him waiting, and an impatient finger places him once', async () => {
    const page = await open(['02', '03', '04', '05'], ['06'])
    await page.use('06')
    expect([page.asked, page.editor.settingId]).toEqual([[], '06'])

    page.service.accepts = false
    await page.touch(page.place(1))
    expect([page.shown(), page.editor.settingId]).toEqual([['02', '03', '04', '05'], '06'])

    Object.assign(page.service, { accepts: true, seconds: 0.2 })
    // The answer takes 0.2 seconds, so the later taps come while the first request is still open
    // and must not add to `asked`.
    for (let i = 0; i < 3; i++) game.tap(page.place(2))
    await game.run(1)
    expect(page.asked).toEqual([
      ['06', 1],
      ['06', 2],
    ])
    expect([page.shown(), page.editor.settingId]).toEqual([['02', '03', '06', '05'], ''])
  })

  test('that he turned away from keeps what the service took, and shows it', async () => {
    const page = await open(['02', '03', '04', '05'], ['06'])
    await page.use('06')
    page.service.seconds = 0.5
    await page.touch(page.place(0))
    // The answer is due after 0.5 seconds and the first touch used 0.4, so this tap ends the
    // choosing before it arrives. The editor then skips the flight and only draws anew.
    await page.touch(page.editor.part('ScrollView/Choose'))
    await game.run(0.5)
    expect([page.shown(), page.editor.settingId]).toEqual([['06', '03', '04', '05'], ''])
  })
})
