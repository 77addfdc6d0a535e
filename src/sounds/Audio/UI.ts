import { chime, drum, flute, gong, noise, pluck, run, sweep, tap, wood } from '../by'
import type { Sound } from '../sound'

// Taps are wood, rewards are strings that climb, coins and magic small bells.

export default {
  click: tap(wood('A5', 0.08)),
  menu_click_08: tap(wood('F#5', 0.09)),
  click_card: tap(noise(2600, 0.05, { wide: 2 }), wood('E5', 0.1)),
  click_card_btn: tap(wood('A5', 0.07), wood('D6', 0.08, { at: 0.05 })),
  click_challenge: tap(drum('A3', 0.25), wood('A4', 0.12), wood('D5', 0.14, { at: 0.08 })),
  replace_card: tap(noise(1100, 0.18, { to: 3500, swell: 0.1, loud: 0.7 }), wood('D5', 0.12, { at: 0.15 })),
  switch_swipe: tap(noise(900, 0.22, { to: 2800, swell: 0.1 })),
  turnplate: tap(wood('D6', 0.08)),
  rune_roll: tap(wood('B5', 0.06, { loud: 0.5 }), pluck('B5', 0.14)),
  upgrade_card_number: tap(wood('D6', 0.08), pluck('D6', 0.3)),

  coin_change: tap(gong('D7', 0.2), gong('F#7', 0.3, { at: 0.06 })),
  medal_fly: tap(sweep('A5', 0.18, { to: 'A6', swell: 0.06, loud: 0.3 }), gong('A6', 0.35, { at: 0.06 })),
  get_guaji_reward: chime(
    ...run(pluck, 'A4 D5 F#5', 0.09, 0.8),
    ...run(gong, 'D7 F#7 D7 A7', 0.08, 0.3, { at: 0.2, loud: 0.5 }),
  ),

  claim_achievement_01: chime(...run(pluck, 'D5 A5 D6', 0.1, 0.95), gong('D6', 0.9, { at: 0.2, loud: 0.3 })),
  get_reward_prompt: chime(...run(pluck, 'D5 F#5 A5 D6', 0.08, 0.85)),
  box_icon: chime(drum('A3', 0.25), wood('A4', 0.12), ...run(pluck, 'A4 D5 F#5', 0.07, 0.6, { at: 0.05 })),
  loading_success: chime(...run(pluck, 'A5 D6 F#6', 0.07, 0.8), gong('D5', 0.9, { at: 0.14, loud: 0.5 })),

  talent_unlock: chime(
    sweep('D5', 0.3, { to: 'D6', swell: 0.22, loud: 0.3 }),
    ...run(pluck, 'D5 A5 D6', 0.05, 0.75, { at: 0.2 }),
  ),
  junshi_skill_upgrade: chime(...run(pluck, 'D5 E5 F#5 A5 B5 D6', 0.05, 0.7)),
  rune_upgrade: chime(gong('B6', 0.5, { loud: 0.6 }), pluck('B5', 0.5)),
  rune_up_star: chime(...run(gong, 'F#6 A6 D7', 0.1, 0.7)),

  egg_crack: tap(
    ...run(wood, 'B5 F#5 D6', 0.06, 0.06),
    noise(3000, 0.05, { wide: 2 }),
    noise(2200, 0.05, { at: 0.06, wide: 2 }),
    noise(1800, 0.14, { at: 0.12, wide: 2 }),
  ),
  egg_light: chime(
    noise(3000, 0.9, { to: 7000, swell: 0.35, loud: 0.2 }),
    ...run(pluck, 'A5 B5 D6 E6 F#6 A6', 0.06, 0.7, { at: 0.1 }),
  ),
  pet_evo_single: chime(...run(pluck, 'D5 A5 D6 F#6', 0.07, 0.8), flute('D6', 0.7, { at: 0.2, loud: 0.3 })),
  pet_evo_multi: chime(
    gong('D5', 1.1, { loud: 0.6 }),
    ...run(pluck, 'D5 E5 F#5 A5 B5 D6 E6 F#6', 0.06, 0.7, { at: 0.05 }),
  ),

  upgrade_card_bar: tap(
    sweep('D5', 0.45, { to: 'D6', swell: 0.35, loud: 0.4 }),
    ...run(wood, 'D5 E5 F#5 A5 B5 D6', 0.075, 0.06),
  ),
  upgrade_card_success: chime(drum('D4', 0.25, { loud: 0.6 }), ...run(pluck, 'F#5 A5 D6 F#6', 0.06, 0.9)),
  upgrade_card_appear: chime(noise(1000, 0.2, { to: 4000, swell: 0.1, loud: 0.6 }), pluck('A5', 0.5, { at: 0.1 })),

  maze_get_jingli: chime(sweep('A5', 0.2, { to: 'D6', swell: 0.08, loud: 0.5 }), gong('D6', 0.55, { at: 0.08 })),
  mwtz_settle_bar: tap(
    ...run(wood, 'D5 D5 E5 E5 F#5 F#5 A5 A5 B5 B5 D6 D6', 0.085, 0.07),
    sweep('D4', 1.05, { to: 'D5', swell: 0.9, loud: 0.3 }),
  ),
  mwtz_new_record: chime(
    drum('D4', 0.3),
    drum('A4', 0.2, { at: 0.1, loud: 0.6 }),
    ...run(pluck, 'D5 F#5 A5 D6', 0.07, 0.9, { at: 0.08 }),
    gong('D5', 0.9, { at: 0.28, loud: 0.6 }),
  ),
  sjsl_card_fly: tap(noise(700, 0.32, { to: 3500, swell: 0.16 })),
  sjsl_card_appear: chime(
    noise(3000, 0.16, { to: 1200, swell: 0.05, loud: 0.6 }),
    ...run(pluck, 'A5 E6', 0.05, 0.5, { at: 0.06 }),
  ),
  sjsl_settle_bar: tap(
    sweep('D5', 0.35, { to: 'A5', swell: 0.28, loud: 0.5 }),
    ...run(wood, 'D5 E5 F#5 A5 B5', 0.07, 0.06),
  ),
} satisfies Record<string, Sound>
