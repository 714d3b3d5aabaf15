/*
 * Tests how `lang` chooses a message and fills in its placeholders. A small catalogue with
 * deliberate gaps comes before the real translations, so the cases cover plural forms, number
 * formats and each fallback. Changing the wording of the real messages used here also breaks these
 * tests.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Locale } from '../locale/Locale';
import { type Catalogue, lang } from './lang';
import { language } from './language';
import { translations } from './index';

/**
 * The empty German `day_plural` is filled from the second table, whereas `only_english` stays
 * empty and falls back to English.
 */
const trading: Catalogue = {
  [Locale.en]: language(() => [
    {
      day: '{{count}} day',
      day_plural: '{{count}} days',
      only_english: 'English',
      quote: "d'{amount}",
    },
  ]),
  [Locale.de]: language(() => [
    { day: '{{count}} Tag', day_plural: '', only_english: '' },
    { day_plural: '{{count}} Tage' },
  ]),
  [Locale.ja]: language(() => [{ day_0: '{{count}}日' }]),
  [Locale.ru]: language(() => [{ day: '{{count}} день', day_plural: '{{count}} дн.' }]),
  [Locale.fr]: language(() => [{ from_to: 'de {{to}} à {{from}}' }]),
};
const catalogues = [trading, translations];
const translate = (locale: Locale, key: string, values = {}) => lang(catalogues, locale, key, values);

// Russian uses the singular for 21, because it ends in 1, but not for 11. French also uses it for
// 0.
test.each([
  [Locale.en, 'x_units', 0, '0 Units'],
  [Locale.en, 'x_units', 1, '1 Unit'],
  [Locale.en, 'x_units', 3, '3 Units'],
  [Locale.en, 'x_units', -1, '-1 Unit'],
  [Locale.fr, 'x_units', 0, '0\u00a0unité'],
  [Locale.fr, 'x_units', 3, '3\u00a0unités'],
  [Locale.ru, 'day', 21, '21 день'],
  [Locale.ru, 'day', 11, '11 дн.'],
  [Locale.ja, 'day', 1, '1日'],
  [Locale.de, 'day', 2, '2 Tage'],
  [Locale.es, 'day', 2, '2 days'],
  [Locale.en, 'pip', 12.299999999999997, '12.3 Pips'],
  [Locale.de, 'pip', 12.299999999999997, '12,3 Pp'],
])('in the language %s, translates the message "%s" with the count %d as "%s"', (locale, key, count, text) => {
  // `count` selects the plural form. The other names supply the same number to messages with
  // different placeholders.
  expect(translate(locale, key, { count, amount: count, pips: count })).toBe(text);
});

test('falls back to English if a message has no translation', () => {
  expect(lang([{ [Locale.de]: language(() => [{ cancel: 'Nein' }]) }, translations], Locale.de, 'cancel')).toBe('Nein');
  expect(translate(Locale.de, 'cancel')).toBe('Abbrechen');
  expect(translate(Locale.de, 'only_english')).toBe('English');
  expect(translate(Locale.de, 'A {code} from outside')).toBe('A {code} from outside');
  // `constructor` is inherited by every object, so this passes only if the lookup is limited to
  // own properties.
  expect(translate(Locale.de, 'constructor')).toBe('constructor');
});

test('inserts values into a message in the word order of the language', () => {
  // An element among the values makes the result a list of parts, so it has to be rendered before
  // its text can be compared.
  render(<Text>{translate(Locale.fr, 'from_to', { from: <Text>Rom</Text>, to: 3.5 })}</Text>);
  expect(screen.getByText('de 3,5 à Rom')).toBeOnTheScreen();
  expect(translate(Locale.fr, 'from_to', { to: 'X' })).toBe('de X à ');
});

test('falls back to the default message if the translation or one of its values is missing', () => {
  const message = { id: 'quote', defaultMessage: 'nothing' };
  expect(lang(catalogues, Locale.en, message, { amount: 5 })).toBe("d'5");
  // Without `amount`, the English message is incomplete, so the search moves on to the default
  // message, which has no placeholders.
  expect(lang(catalogues, Locale.en, message)).toBe('nothing');
  expect(lang(catalogues, Locale.fr, message, { amount: 5 })).toBe('nothing');
  expect(lang(catalogues, Locale.fr, { id: 'quote' }, { amount: 5 })).toBe("d'5");
  // No candidate is complete here, so the first one is used with an empty placeholder.
  expect(lang(catalogues, Locale.en, { id: 'quote' })).toBe("d'");
  expect(lang(catalogues, Locale.fr, { id: 'unknown' })).toBe('unknown');
});
