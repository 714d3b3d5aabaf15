/*
 * Runs checkTexts on the real source folder, which must give no faults, and then on small made-up
 * packages that each carry one deliberate mistake. Every made-up case starts from the same sound
 * set of files, replaces some of them in a fresh temporary folder, and compares the complete list
 * of faults, so an extra or reordered line fails the test too.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { checkTexts } from './checkTexts';

test('the texts of the app are complete, and code asks only for ids that exist', () => {
  expect(checkTexts(join(__dirname, '../src'))).toEqual([]);
});

describe('a fault is told with its file and id', () => {
  const sound = {
    'shop/translations/en.json': { day: '{{count}} day', day_plural: '{{count}} days', hello: 'Hello {{name}}' },
    'shop/translations/de.json': { day: '{{count}} Tag', day_plural: '{{count}} Tage', hello: 'Hallo {{name}}' },
    'shop/translations/ja.json': { day_0: '{{count}}日', day_plural: '', hello: '' },
    'shop/translations/more/ja.json': { hello: '{{name}}さん' },
    'shop/Door.tsx': "lang('hello', { name }) + lang('day', { count })",
  };
  let folder: string;
  beforeEach(() => (folder = mkdtempSync(join(tmpdir(), 'texts-'))));
  afterEach(() => rmSync(folder, { recursive: true }));

  // Each change replaces a whole file, so a case that alters one German text has to spread the
  // other rows back in. The files go below `src` because faults are reported relative to the
  // parent of the checked folder.
  const check = (changes: Record<string, unknown>) => {
    for (const [name, content] of Object.entries({ ...sound, ...changes })) {
      const file = join(folder, 'src', name);
      mkdirSync(dirname(file), { recursive: true });
      // Strings are written as they are, which allows code and also JSON with a repeated id,
      // something an object can't hold. The indentation puts each id on its own line, where the
      // search for repeated rows expects it.
      writeFileSync(file, typeof content === 'string' ? content : JSON.stringify(content, null, 2));
    }
    return checkTexts(join(folder, 'src'));
  };
  const german = sound['shop/translations/de.json'];

  test.each([
    ['none', {}, []],
    [
      'a wrong placeholder',
      { 'shop/translations/de.json': { ...german, hello: 'Hallo {{nam}}' } },
      ['src/shop/translations/de.json: "hello" has the placeholders "{{nam}}", in English "{{name}}"'],
    ],
    [
      'a missing id',
      { 'shop/translations/de.json': { day: german.day, hello: german.hello } },
      ['src/shop/translations/de.json: "day_plural" is missing'],
    ],
    [
      'a text that no language file has',
      { 'shop/translations/more/ja.json': {} },
      ['src/shop/translations/more/ja.json: "hello" has no text in this language'],
    ],
    [
      'a stray brace',
      { 'shop/translations/de.json': { ...german, hello: 'Hallo {{name}}}' } },
      ['src/shop/translations/de.json: "hello" has a stray brace'],
    ],
    [
      'an empty English text',
      { 'shop/translations/more/en.json': { bye: '' }, 'shop/translations/more/de.json': { bye: 'Tschüs' } },
      [
        'src/shop/translations/more/en.json: "bye" has no English text',
        'src/shop/translations/more/ja.json: "bye" has no text in this language',
      ],
    ],
    [
      'a row that stands there twice',
      { 'shop/translations/more/ja.json': '{\n  "hello": "{{name}}さん",\n  "hello": "{{name}}様"\n}' },
      ['src/shop/translations/more/ja.json: "hello" stands there twice'],
    ],
    [
      'an unknown id in code',
      { 'shop/Door.tsx': "lang('helo', { name })" },
      ['src/shop/Door.tsx: "helo" has no text here'],
    ],
  ])('%s', (_, changes, faults) => expect(check(changes)).toEqual(faults));
});
