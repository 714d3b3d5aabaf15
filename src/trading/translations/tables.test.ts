/**
 * Checks that each listed table keeps all 527 keys and its number of non-empty texts: ko.json has
 * 69 texts and 458 empty entries.
 */
const translatedCounts = {
  en: 527,
  th: 504,
  de: 377,
  fr: 377,
  it: 377,
  es: 375,
  pt: 375,
  'zh-CN': 363,
  vi: 355,
  ja: 355,
  'zh-TW': 354,
  ko: 69,
};

test.each(Object.entries(translatedCounts))(
  '%s.json still has %d translations, because new messages belong in more/',
  (language, count) => {
    const table = jest.requireActual<Record<string, string>>(`./${language}.json`);
    expect(Object.keys(table)).toHaveLength(527);
    expect(Object.values(table).filter(Boolean)).toHaveLength(count);
  },
);
