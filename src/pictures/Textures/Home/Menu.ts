import { emoji, icon } from '../../draw/icon'
import { notes } from '../../draw/things'

// Signs of the round buttons beside the stage, of the menu and of headings.
const icons = {
  newbie: 'scroll',
  settle: 'trophy',
  book: 'open-book',
  achievement: 'sports-medal',
  invite: 'red-envelope',
  rank: 'bar-chart',
  gift: 'wrapped-gift',
  checkin: 'spiral-calendar',
  mail: 'love-letter',
  service: 'headphone',
  feedback: 'memo',
  setting: 'gear',
  club: 'video-game',
  subscribe: 'bell',
  desktop: 'mobile-phone-with-arrow',
  defend: 'shield',
  time: 'stopwatch',
  hourglass: 'hourglass-done',
  revive: 'mending-heart',
  backpack: 'backpack',
  sound: 'speaker-high-volume',
  pencil: 'pencil',
  language: 'globe-with-meridians',
  account: 'identification-card',
  clean: 'broom',
  code: 'ticket',
}

export default {
  ...Object.fromEntries(Object.entries(icons).map(([name, thing]) => [name, icon(emoji(thing), 64, 2)])),
  music: icon(notes, 64, 2),
}
