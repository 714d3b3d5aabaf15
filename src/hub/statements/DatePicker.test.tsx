/*
 * Checks what the date picker shows and reports for three kinds of typed text: a day within the
 * limits, a day outside them, and text that is not a day. The picker is controlled, so the tests
 * render it inside a small owner that keeps the value in state and records each reported day.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Locale, LocaleProvider, Theme } from '~/design-system';
import { ThemeProvider } from '~/design-system/hub';
import { hubMessages, translations } from '../translations';
import { DatePicker } from './DatePicker';

const field = () => screen.getByLabelText('Choose date');

/** Renders a date picker for 2 to 14 January with the 10th selected. Returns the days passed to `onChange`. */
function renderDatePicker() {
  const picked: string[] = [];
  // Feeds every reported day back as `value`. With a fixed value the field would show the 10th
  // again after an accepted day, because the picker then drops the typed text.
  function Owner() {
    const [value, setValue] = useState('2025-01-10');
    return (
      <DatePicker
        label={hubMessages.action.chooseDate}
        value={value}
        min="2025-01-02"
        max="2025-01-14"
        onChange={(day) => {
          picked.push(day);
          setValue(day);
        }}
      />
    );
  }
  render(
    <ThemeProvider theme={Theme.Dark}>
      <LocaleProvider translations={translations} locale={Locale.en}>
        <Owner />
      </LocaleProvider>
    </ThemeProvider>,
  );
  // Later events add to this same array, so tests can read it after typing.
  return picked;
}

test.each([
  ['2025-01-02', '2025-01-02'],
  ['2025-01-14', '2025-01-14'],
  ['2025-01-01', '2025-01-02'],
  ['2025-01-15', '2025-01-14'],
  ['2025-02-31', '2025-01-10'],
  ['2025-01-', '2025-01-10'],
])('after the user enters "%s" and leaves the field, the date picker shows %s', (typed, expected) => {
  const picked = renderDatePicker();
  fireEvent.changeText(field(), typed);
  fireEvent(field(), 'blur');
  expect(field()).toHaveDisplayValue(expected);
  // Reverted input must not be reported. Other rows expect exactly one call: the 14th is reported
  // while typing and not again on blur, while the 15th is reported only on blur, as the 14th.
  expect(picked).toEqual(expected === '2025-01-10' ? [] : [expected]);
});

// There is no blur here, since leaving the field would replace the text. The last entry has a full
// date's shape but sorts before the minimum, so it also stays as typed.
test('the date picker keeps an incomplete date without calling `onChange`', () => {
  const picked = renderDatePicker();
  for (const text of ['', '2025-0', '0002-01-12']) {
    fireEvent.changeText(field(), text);
    expect(field()).toHaveDisplayValue(text);
  }
  expect(picked).toEqual([]);
});
