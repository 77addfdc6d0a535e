import { flag, maybe, number, record, text, tuple } from './kinds'

/** Values that differ by where the game is offered; each may have a column more for a channel. */
export const channel_config = {
  id: text,
  default: text,
  kvtest: maybe(text),
  kavrel: maybe(text),
  wx_mini: maybe(text),
}

/** Texts of the screens, and styles that several share. */
export const client_i18n = {
  id: text,
  type: flag, // 0: a text; 1: a style alone
  style: maybe(text), // id of the row whose arguments lie under its own
  text_cn: maybe(text), // {0}, {1} … are filled in
  args_cn: maybe(
    record({
      color: maybe(text),
      outline: maybe(number),
      outlineColor: maybe(text),
      shadow: maybe(tuple(number, number)),
      shadowColor: maybe(text),
      spacingX: maybe(number),
      lineHeight: maybe(number),
      fontSize: maybe(number),
      font: maybe(text),
      material: maybe(text),
    }),
  ),
  image_cn: maybe(text),
}
