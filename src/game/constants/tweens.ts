/** With these a screen stops its own tweens alone. */
export enum TweenTag {
  CARD_FORM_BG = 1,
  CARD_SHAKE = 2,
  CARD_UPGRADE = 3,
  PET_EVOLUTION = 4,
}
