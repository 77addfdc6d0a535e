export const LanguageCode = {
  Chinese: 'cn',
  English: 'en',
  Taiwan: 'tw',
  Japanese: 'ja',
  Korean: 'ko',
  Germany: 'de',
  French: 'fr',
  Italian: 'it',
  Russian: 'ru',
  Thai: 'th',
  Vietnamese: 'vi',
  Spanish: 'es',
  Portuguese: 'pt',
  Arabic: 'ar',
  Indonesian: 'id',
  Turkish: 'tr',
} as const

/** The same languages as numbers, in the same order. */
export enum LanguageEnum {
  Chinese = 1,
  English,
  Taiwan,
  Japanese,
  Korean,
  Germany,
  French,
  Italian,
  Russian,
  Thai,
  Vietnamese,
  Spanish,
  Portuguese,
  Arabic,
  Indonesian,
  Turkish,
}

export const CODES: readonly string[] = Object.values(LanguageCode)

/** From a device's tag: "zh-TW" or "en". */
export function languageOf(tag: string): string {
  const [language = '', ...rest] = tag.toLowerCase().split(/[-_]/)
  if (language === 'zh') return rest.includes('cn') ? LanguageCode.Chinese : LanguageCode.Taiwan
  return CODES.includes(language) && language !== LanguageCode.Chinese ? language : LanguageCode.English
}
