/** Available languages, grouped by the screens that are translated into them. Untranslated screens are in English. */
export const languageGroups = {
  'All screens': 'en de es fr it pt ru ja zh-CN zh-TW'.split(' '),
  'Trading and details': 'ko th vi'.split(' '),
  Funding: ['pl'],
  'Parts of funding': 'nl cs lt lv uk'.split(' '),
};

/** Returns a language's own name, for example "Deutsch". */
export function getLanguageName(language: string) {
  const name = new Intl.DisplayNames([language], { type: 'language' }).of(language) ?? language;
  return name.charAt(0).toLocaleUpperCase(language) + name.slice(1);
}
