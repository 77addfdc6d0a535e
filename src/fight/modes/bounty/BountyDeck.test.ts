import { expect, test } from 'vitest'
import { BountyDeck, PICKS } from './BountyDeck'
import type { BountyOption } from './plan'

const cards = (type: BountyOption['type'], count: number) =>
  Array.from({ length: count }, (_, i) => ({ type, data: { id: `${i}`, skin: 0 } }) as BountyOption)

/** Picks of this kind as long as they are offered, until no pair comes. Gives the kinds of each pair. */
function play(heroes: number, skills: number, wanted: BountyOption['type'], again = 0, most = PICKS) {
  const deck = new BountyDeck([...cards('hero', heroes), ...cards('skill', skills)])
  const pairs: string[][] = []
  while (deck.picks.length < most) {
    deck.deal()
    for (let i = 0; i < again; i++) {
      deck.putAside()
      deck.deal()
    }
    if (!deck.pair.length) break
    expect(new Set(deck.pair).size).toBe(deck.pair.length)
    pairs.push(deck.pair.map(({ type }) => type))
    deck.pick(Math.max(0, pairs.at(-1)!.indexOf(wanted)))
  }
  expect(new Set(deck.picks).size).toBe(deck.picks.length)
  return { deck, pairs }
}

test('who takes only heroes is offered two skills at last', () => {
  for (let round = 0; round < 50; round++) {
    const { deck, pairs } = play(20, 4, 'hero')
    expect([deck.picks.length, deck.picks.some(({ type }) => type === 'skill')]).toEqual([5, true])
    if (deck.picks.slice(0, 4).every(({ type }) => type === 'hero')) expect(pairs[4]).toEqual(['skill', 'skill'])
  }
})

test('after a skill each pair has a hero', () => {
  for (let round = 0; round < 50; round++) {
    const { deck, pairs } = play(20, 4, 'skill')
    const first = deck.picks.findIndex(({ type }) => type === 'skill')
    for (const pair of pairs.slice(first + 1)) expect(pair).toContain('hero')
  }
})

test('who asks for another pair never gets the same one', () => {
  for (let round = 0; round < 100; round++) {
    const { deck } = play(10, 4, 'hero', 0, PICKS - 1)
    deck.deal()
    for (let again = 0; again < 3; again++) {
      const refused = deck.pair
      deck.putAside()
      deck.deal()
      expect(deck.pair.filter(card => !refused.includes(card))).not.toEqual([])
    }
  }
})

test.each([
  [3, 1, 4],
  [4, 1, 5], // the fifth pair has to do with the one skill
  [5, 0, 5],
  [1, 1, 2],
])('%d heroes and %d skills are enough for %d picks, however often they are dealt anew', (heroes, skills, picks) => {
  for (let round = 0; round < 20; round++)
    for (const wanted of ['hero', 'skill'] as const)
      expect(play(heroes, skills, wanted, round % 4).deck.picks).toHaveLength(picks)
})
