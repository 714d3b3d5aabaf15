/** The languages that the host offers, as the screens know them. */
export const languageGroups = {
  'All screens': 'en de es fr it pt ru ja ko th vi zh-CN zh-TW'.split(' '),
  'Funding only, the rest in English': 'nl pl cs lt lv uk'.split(' '),
};

/** A language by its own name. */
export function languageName(language: string) {
  const name = new Intl.DisplayNames([language], { type: 'language' }).of(language) ?? language;
  return name.charAt(0).toLocaleUpperCase(language) + name.slice(1);
}
