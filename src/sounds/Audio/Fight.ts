import { chime, drum, flute, gong, hit, noise, pluck, run, sweep, tap, wood } from '../by'
import type { Sound } from '../sound'

/** What the field and its screens tell. */
const events: Record<string, Sound> = {
  battle_begin: chime(...run(drum, 'D4 D4 A3', 0.13, 0.4), gong('D4', 0.9, { at: 0.28 })),
  fight_warn: chime(...run(gong, 'F#4 F#4 F#4', 0.28, 0.6), ...run(drum, 'A3 A3 A3', 0.28, 0.3)),
  fight_npc: chime(...run(wood, 'D5 A5', 0.09, 0.1), ...run(flute, 'A5 F#5 B5', 0.16, 0.2, { at: 0.15 })),
  fight_counter: tap(wood('A4', 0.14), drum('A3', 0.2, { loud: 0.7 })),
  fight_hero_up: chime(
    sweep('D5', 0.25, { to: 'D6', swell: 0.18, loud: 0.25 }),
    ...run(pluck, 'A5 D6 F#6', 0.06, 0.6, { at: 0.1 }),
  ),
  fight_revive: chime(flute('A4', 0.4, { to: 'A5' }), ...run(pluck, 'D5 A5 D6', 0.08, 0.7, { at: 0.28 })),
  fight_tsxf: chime(gong('D4', 1.1), ...run(pluck, 'D5 F#5 A5 B5 D6 F#6', 0.07, 0.7, { at: 0.1 })),
  fight_boss_die: chime(
    drum('D3', 0.6, { loud: 1.4 }),
    noise(900, 0.8, { to: 150, wide: 2.5 }),
    gong('D4', 1.1, { to: 'A3', at: 0.06 }),
  ),
  fight_collect_coin: tap(gong('A6', 0.08, { loud: 0.7 }), gong('D7', 0.3, { at: 0.05 })),
  fight_get_key: chime(...run(gong, 'D6 A6', 0.09, 0.6)),
  fight_open_box: chime(
    noise(500, 0.25, { to: 900, swell: 0.1, wide: 1, loud: 0.7 }),
    drum('A3', 0.25, { at: 0.2 }),
    ...run(pluck, 'A4 D5 F#5 A5', 0.06, 0.7, { at: 0.24 }),
  ),
  fight_choose_box: chime(wood('D5', 0.1), ...run(pluck, 'D5 A5', 0.06, 0.6)),
  fight_pop_relic: chime(
    noise(800, 0.3, { to: 2600, swell: 0.16, loud: 0.7 }),
    ...run(pluck, 'D5 F#5 A5', 0.05, 0.7, { at: 0.14 }),
  ),
  fight_select_relic: chime(
    wood('A5', 0.08),
    ...run(pluck, 'A5 D6', 0.05, 0.5),
    gong('D6', 0.6, { at: 0.05, loud: 0.4 }),
  ),
  fight_settle_ui: chime(
    ...run(drum, 'D4 D4', 0.12, 0.3),
    ...run(pluck, 'D5 F#5 A5 D6', 0.09, 0.85, { at: 0.05 }),
    gong('D4', 0.9, { at: 0.28, loud: 0.7 }),
  ),
  fight_settle_bar: tap(...run(wood, 'A4 A4 B4 B4 D5 D5 E5 E5 F#5 F#5 A5 A5', 0.08, 0.08)),
  fight_settle_icon: chime(wood('A5', 0.07), pluck('D6', 0.5)),
  fight_settle_failed: chime(...run(flute, 'F#5 E5 D5', 0.2, 0.3), flute('B4', 0.6, { to: 'A4', at: 0.6 })),
}

const growl = { swell: 0.12, stays: 0.15, loud: 0.4 }

/** Weapons and spells, shared by all who fight. */
const strikes: Record<string, Sound> = {
  slash: hit(noise(3800, 0.16, { to: 1500, swell: 0.025 }), drum('A3', 0.12, { at: 0.02 })),
  sweep: hit(noise(700, 0.4, { to: 2600, swell: 0.18 }), noise(2600, 0.2, { at: 0.18, to: 900, loud: 0.7 })),
  claw: hit(
    ...[0, 0.05, 0.1].map(at => noise(4200, 0.09, { at, to: 2200, swell: 0.01 })),
    drum('D4', 0.12, { at: 0.04 }),
  ),
  bite: hit(wood('D4', 0.07), wood('A4', 0.06, { at: 0.03 }), noise(1300, 0.08, { wide: 2, loud: 0.6 })),
  sting: hit(sweep('D7', 0.08, { to: 'D6', loud: 0.6 }), noise(5000, 0.06, { loud: 0.5 })),
  smash: hit(drum('D3', 0.35), noise(500, 0.25, { to: 180, wide: 2.5, loud: 0.8 })),
  thud: hit(drum('A3', 0.16), noise(1100, 0.07, { to: 400, wide: 2, loud: 0.7 })),
  boom: hit(drum('A2', 0.55, { loud: 1.2 }), noise(1400, 0.6, { to: 160, wide: 3 })),
  pop: hit(sweep('A4', 0.09, { to: 'A5' }), noise(1800, 0.05, { at: 0.05, loud: 0.5 })),

  bow: hit(pluck('A3', 0.2), noise(2500, 0.16, { to: 5000, swell: 0.04, loud: 0.5 })),
  volley: hit(...run(pluck, 'A3 B3 A3 D4', 0.05, 0.2), noise(2200, 0.4, { to: 5000, swell: 0.15, loud: 0.5 })),
  throw: hit(noise(500, 0.22, { to: 1500, swell: 0.1 })),
  fan: hit(noise(1400, 0.25, { to: 3200, swell: 0.09 }), wood('D6', 0.05, { loud: 0.3 })),
  orb: hit(sweep('A5', 0.24, { to: 'D5', swell: 0.02, loud: 0.7 }), gong('A5', 0.25, { loud: 0.6 })),
  spit: hit(sweep('D5', 0.14, { to: 'A3', swell: 0.03 }), noise(1500, 0.12, { to: 600, wide: 2 })),

  water: hit(
    noise(900, 0.35, { to: 2000, swell: 0.1, wide: 1 }),
    ...[0.05, 0.12, 0.2].map((at, i) => sweep(500 + 130 * i, 0.07, { at, to: 1100 + 200 * i, swell: 0.02, loud: 1.6 })),
  ),
  splash: hit(
    noise(2600, 0.45, { to: 900, swell: 0.02, wide: 2.5 }),
    ...[0.08, 0.16, 0.22].map((at, i) => sweep(700 - 90 * i, 0.08, { at, to: 1500 - 200 * i, swell: 0.02, loud: 1.6 })),
  ),
  ice: hit(...run(gong, 'F#7 D7 B6', 0.035, 0.35), noise(6000, 0.12, { wide: 2, loud: 0.6 })),
  thunder: hit(
    noise(3500, 0.09, { wide: 3, loud: 1.4 }),
    noise(2200, 0.1, { at: 0.07, wide: 3 }),
    noise(700, 0.8, { at: 0.1, to: 130, wide: 3 }),
  ),
  heal: chime(...run(pluck, 'A5 D6 F#6', 0.07, 0.6), flute('A5', 0.4, { to: 'D6', loud: 0.3 })),
  shield: hit(gong('A4', 0.5), drum('D4', 0.15)),
  gong: { parts: [gong('D4', 1.15), noise(300, 0.5, { to: 2400, swell: 0.3, loud: 0.3 })], room: 0.3, varies: true },
  roar: hit(
    noise(900, 0.6, { to: 500, swell: 0.12, wide: 1 }),
    // a throat: two tones that rub against each other, with all their overtones
    ...[1, 2, 3, 4, 5, 6].flatMap(k => [170, 184].map(pitch => sweep(k * pitch, 0.6, { to: k * 100, ...growl }))),
  ),
  howl: hit(
    ...[1, 2, 3].flatMap(k => [
      sweep(310 * k, 0.4, { to: 640 * k, swell: 0.16, stays: 0.1, loud: 0.9 / k }),
      sweep(640 * k, 0.7, { at: 0.28, to: 430 * k, swell: 0.08, stays: 0.25, loud: 0.9 / k }),
    ]),
  ),
  dragon: hit(
    noise(700, 1.15, { to: 260, swell: 0.2, stays: 0.3, wide: 1.5 }),
    ...[1, 2, 3, 4, 5, 6].flatMap(k =>
      [104, 113].map(pitch => sweep(k * pitch, 1.15, { to: k * 70, swell: 0.18, stays: 0.35, loud: 0.4 })),
    ),
    gong('D3', 1.1, { at: 0.08, loud: 0.6 }),
  ),
  meteor: hit(
    sweep('D7', 0.8, { to: 'A5', swell: 0.5, loud: 0.4 }),
    noise(5200, 0.8, { to: 900, swell: 0.6, wide: 1 }),
  ),
  tide: hit(
    noise(350, 0.75, { to: 1500, swell: 0.42, wide: 2 }),
    drum('D3', 0.5, { at: 0.4 }),
    noise(2600, 0.6, { at: 0.42, to: 600, wide: 2.5 }),
  ),
  curse: hit(
    flute('A4', 0.6, { to: 'D4' }),
    gong('D4', 0.9, { to: 'A3', at: 0.1 }),
    noise(900, 0.4, { to: 300, wide: 1 }),
  ),

  // these also sound for as long as something lasts
  beam: {
    parts: [
      // they swing a whole number of times in what is held
      ...[440, 660, 880].map(pitch => sweep(pitch, 1.1, { swell: 0.1, stays: 0.7, loud: 0.5 })),
      noise(3000, 1.1, { swell: 0.1, stays: 0.7, loud: 0.4 }),
    ],
    holds: [0.2, 0.7],
  },
  fire: {
    parts: [
      noise(450, 1, { swell: 0.08, stays: 0.6, wide: 2.5 }),
      noise(1800, 1, { swell: 0.05, stays: 0.6, wide: 2, loud: 0.4 }),
      ...[0.04, 0.19, 0.24, 0.38, 0.53, 0.72].map(at => noise(3800, 0.03, { at, wide: 2, loud: 1.4 })), // it crackles
    ],
    holds: [0.15, 0.6],
  },
  blizzard: {
    parts: [
      noise(1500, 1.1, { swell: 0.1, stays: 0.7, wide: 1 }),
      noise(4600, 1.1, { swell: 0.1, stays: 0.7, wide: 1.5, loud: 0.5 }),
      ...[0.24, 0.36, 0.45, 0.6].map((at, i) => gong(i % 2 ? 'F#7' : 'B6', 0.12, { at, loud: 0.7 })),
    ],
    holds: [0.2, 0.75],
  },
  wind: { parts: [noise(700, 1.1, { swell: 0.2, stays: 0.6, wide: 1 })], holds: [0.25, 0.75] },
  roll: {
    parts: [
      noise(220, 1.1, { swell: 0.1, stays: 0.7, wide: 2 }),
      ...run(drum, 'D3 A3 D3 A3 D3 A3 D3 A3', 0.125, 0.2, { loud: 2 }),
    ],
    holds: [0.25, 0.75],
  },
}

/** Of areas and chosen relics. */
const areas: Record<string, Sound> = {
  heal_loop_01: chime(...run(pluck, 'D6 F#6 A6', 0.08, 0.6), flute('D6', 0.45, { loud: 0.25 })),
  ice_mage_impact_02: hit(...run(gong, 'A6 F#7 D7', 0.03, 0.3), noise(4500, 0.15, { wide: 2.5 })),
  barkeep_throw_ulti_01: hit(
    noise(600, 0.4, { to: 250, wide: 2.5 }),
    sweep(180, 0.2, { to: 420, at: 0.08, swell: 0.05, loud: 0.6 }),
  ),
  lightning_02: hit(noise(5000, 0.06, { wide: 3, loud: 1.4 }), noise(1800, 0.35, { at: 0.04, to: 300, wide: 3 })),
}

export default { ...events, ...strikes, ...areas }
