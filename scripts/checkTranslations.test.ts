/*
 * Tests checkTranslations first on the real source folder with the project's own rules, then on
 * packages written to a temporary folder. One group of cases has no special rules and covers
 * tables with additional files under `more`; the other passes its own rules and covers required,
 * partial and forbidden translations, email addresses and English defaults in code. In both, a
 * case overlays its changes on a valid set of files and compares the full, ordered list of errors.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { checkTranslations } from './checkTranslations';
import { type TranslationRules } from './translationRules';

test('all translations are complete, and the code only uses existing message IDs', () => {
  expect(checkTranslations(join(__dirname, '../src'))).toEqual([]);
});

/**
 * Declared outside the groups because both use it through `check`. Each test gets a new folder, so
 * files of an earlier case can't show up in a later one.
 */
let folder: string;
beforeEach(() => (folder = mkdtempSync(join(tmpdir(), 'texts-'))));
afterEach(() => rmSync(folder, { recursive: true }));

/**
 * The empty default for `rules` matters: without it, checkTranslations would fall back to the
 * project's own rules. Error paths start with `src/` because they are relative to the parent of
 * the folder that is checked.
 */
function check(files: Record<string, unknown>, rules: Record<string, TranslationRules> = {}) {
  for (const [name, content] of Object.entries(files)) {
    const file = join(folder, 'src', name);
    mkdirSync(dirname(file), { recursive: true });
    // Strings are written unchanged, for code and for JSON with a duplicate ID. Objects are
    // indented so that each ID starts a line, as the duplicate search requires, and they keep
    // their key order, so the IDs in a case must already be sorted.
    writeFileSync(file, typeof content === 'string' ? content : JSON.stringify(content, null, 2));
  }
  return checkTranslations(join(folder, 'src'), rules);
}

describe('packages without special rules', () => {
  const validFiles = {
    'shop/translations/en.json': { day: '{{count}} day', day_plural: '{{count}} days', hello: 'Hello {{name}}' },
    'shop/translations/de.json': { day: '{{count}} Tag', day_plural: '{{count}} Tage', hello: 'Hallo {{name}}' },
    'shop/translations/ja.json': { day_0: '{{count}}日', day_plural: '', hello: '' },
    'shop/translations/more/ja.json': { hello: '{{name}}さん' },
    'shop/Door.tsx': "lang('hello', { name }) + lang('day', { count })",
  };
  const german = validFiles['shop/translations/de.json'];

  // The valid Japanese files show two things that must not be reported: `day_0` stands in for both
  // `day` and `day_plural`, and the empty `hello` in the main table is filled by `more/ja.json`.
  // Adding `bye` only to `more/en.json` and `more/de.json` yields two errors, one for the empty
  // English text and one for Japanese, which has no text for it.
  test.each([
    ['no errors in valid files', {}, []],
    [
      'a wrong placeholder',
      { 'shop/translations/de.json': { ...german, hello: 'Hallo {{nam}}' } },
      ['src/shop/translations/de.json: "hello" has the placeholders "{{nam}}" instead of "{{name}}"'],
    ],
    [
      'a missing ID',
      { 'shop/translations/de.json': { day: german.day, hello: german.hello } },
      ['src/shop/translations/de.json: "day_plural" is missing'],
    ],
    [
      'an ID without a translation in one language',
      { 'shop/translations/more/ja.json': {} },
      ['src/shop/translations/more/ja.json: "hello" has no translation in this language'],
    ],
    [
      'a stray brace',
      { 'shop/translations/de.json': { ...german, hello: 'Hallo {{name}}}' } },
      ['src/shop/translations/de.json: "hello" has a stray brace'],
    ],
    [
      'an empty English message',
      { 'shop/translations/more/en.json': { bye: '' }, 'shop/translations/more/de.json': { bye: 'Tschüs' } },
      [
        'src/shop/translations/more/en.json: "bye" has no English text',
        'src/shop/translations/more/ja.json: "bye" has no translation in this language',
      ],
    ],
    [
      'a duplicate ID',
      { 'shop/translations/more/ja.json': '{\n  "hello": "{{name}}さん",\n  "hello": "{{name}}様"\n}' },
      ['src/shop/translations/more/ja.json: "hello" is duplicated'],
    ],
    [
      'an unknown ID in code',
      { 'shop/Door.tsx': "lang('helo', { name })" },
      ['src/shop/Door.tsx: "helo" has no English message in this package'],
    ],
    [
      "an unknown ID for a header's title",
      { 'shop/Door.tsx': "createCancelHeader('helo')" },
      ['src/shop/Door.tsx: "helo" has no English message in this package'],
    ],
  ])('the translation check reports %s', (_, changes, errors) =>
    expect(check({ ...validFiles, ...changes })).toEqual(errors),
  );
});

describe('packages with special rules', () => {
  // German and Japanese need every message, except that Japanese must leave `help` empty, while
  // Dutch needs `back` and nothing else. In code, `title` may have a default that differs from the
  // table, and `name` may be missing from the table.
  const rules: TranslationRules = {
    completeLanguages: ['de', 'ja'],
    partialLanguages: { languages: ['nl'], ids: ['back'] },
    untranslatedIds: { ja: ['help'] },
    idsWithOtherDefaults: ['title'],
    idsOnlyInCode: ['name'],
  };
  // `range` repeats `{max}` and changes the order on purpose. Placeholders are compared as a
  // sorted set, so it still matches the English `{min} to {max}`.
  const german = {
    back: 'Zurück',
    help: 'Schreiben Sie an support@torvek.example',
    range: '{max}, {min} bis {max}',
    title: 'Titel',
  };
  const validFiles = {
    'en.json': { back: 'Back', help: 'Write to support@torvek.example', range: '{min} to {max}', title: 'Title' },
    'de.json': german,
    'ja.json': { back: '戻る', help: '', range: '{min}～{max}', title: '題名' },
    'nl.json': { back: 'Terug' },
    'Till.ts': `message('back'); message('title', "It's"); message('name', 'One'); a = { id: 'back', defaultMessage: 'Back' }`,
  };

  // The case with a different email address expects two errors, because the comparison with the
  // English text and the comparison with the permitted address are separate checks.
  test.each([
    ['no errors in valid files', {}, []],
    [
      'a missing translation',
      { 'de.json': { ...german, back: '' } },
      ['de.json: "back" has no translation in this language'],
    ],
    [
      'an unexpected translation',
      { 'nl.json': { back: 'Terug', title: 'Titel' } },
      ['nl.json: "title" must not have a translation in this language'],
    ],
    [
      'a translation for an ID that must stay untranslated',
      { 'ja.json': { ...validFiles['ja.json'], help: 'support@torvek.example' } },
      ['ja.json: "help" must not have a translation in this language'],
    ],
    [
      'a wrong placeholder',
      { 'de.json': { ...german, range: '{min} bis {mx}' } },
      ['de.json: "range" has the placeholders "{min} {mx}" instead of "{max} {min}"'],
    ],
    [
      'a different email address',
      { 'de.json': { ...german, help: 'Schreiben Sie an hilfe@torvek.example' } },
      [
        'de.json: "help" contains "hilfe@torvek.example" instead of "support@torvek.example"',
        'de.json: "help" contains an email address other than support@torvek.example',
      ],
    ],
    [
      'an unknown ID in a message',
      { 'Till.ts': "message('bakc')" },
      ['Till.ts: "bakc" has no English message in this package'],
    ],
    [
      'an English default in the code that differs from the table',
      { 'Till.ts': "message('back', 'Return')" },
      ['Till.ts: "back" has a different English text in the table'],
    ],
  ])('for a package with its own translation rules, the translation check reports %s', (_, changes, errors) => {
    // The files lie directly in `till`, without a `translations` folder, so the folder path equals
    // the key under which the rules are passed.
    const files = Object.entries({ ...validFiles, ...changes }).map(([name, content]) => [`till/${name}`, content]);
    expect(check(Object.fromEntries(files), { till: rules })).toEqual(errors.map((error) => `src/till/${error}`));
  });
});
