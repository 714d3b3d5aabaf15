import { fireEvent, screen, within } from '@testing-library/react-native';

/** Gives what the customer does when he sees something, and nothing when he doesn't. */
export type Habit = () => (() => unknown) | undefined;

type Place = Pick<typeof screen, 'queryAllByText'>;

// To find out what is hidden would take a tenth of the storm, and nothing here ever is.
const everywhere = { includeHiddenElements: true };
const textsIn = (place: Place, name: string | RegExp) => place.queryAllByText(name, everywhere);
const find = (name: string | RegExp, place: Place = screen) => textsIn(place, name).at(-1);

export const sees = (name: string | RegExp, place?: Place) => find(name, place) !== undefined;

const nowhere: Place = { queryAllByText: () => [] };

/** The row of the funding history that tells of an amount. */
export function rowOf(amount: number): Place {
  const rows = screen.queryAllByTestId('funding-history-table_row', everywhere).map((row) => within(row));
  return rows.find((row) => sees(new RegExp(`${amount}\\.00`), row)) ?? nowhere;
}

/** All texts on the screen. */
export const read = (place: Place = screen) =>
  textsIn(place, /./).map(({ props }) => [(props as { children: unknown }).children].flat().join(''));

/** Presses what has this text, all taps in one frame. */
export const press =
  (name: string | RegExp, taps = 1, placeOf = (): Place => screen): Habit =>
  () => {
    const button = find(name, placeOf());
    return button && (() => Array.from({ length: taps }, () => fireEvent.press(button)));
  };

/** Presses what has this name for screen readers, where another name stands too. */
export const pressNamed =
  (name: string, beside = name): Habit =>
  () => {
    const [button] = screen.queryAllByLabelText(name, everywhere);
    return button && screen.queryAllByLabelText(beside, everywhere).length > 0
      ? () => fireEvent.press(button)
      : undefined;
  };

/** Fills a field that is empty. */
export const type =
  (name: string, text: () => number | string): Habit =>
  () => {
    const field = screen.queryByLabelText(name, everywhere) ?? screen.queryByTestId(name, everywhere);
    return field && !field.props.value ? () => fireEvent.changeText(field, String(text())) : undefined;
  };

/** Opens the list of a select, then picks the option, unless it is chosen. */
export const choose =
  (selector: string, option: string, place = 0): Habit =>
  () => {
    const header = screen.queryAllByTestId(selector, everywhere)[place];
    if (!header || find(option, within(header))) return undefined;
    const target = find(option) ?? find(/./, within(header));
    return target && (() => fireEvent.press(target));
  };

/** The first thing that is possible; after vain tries it is one of the others. */
export function firstOf(habits: readonly Habit[], tries = 0) {
  const deeds = [];
  for (const habit of habits) {
    const deed = habit();
    if (deed && tries === 0) return deed;
    if (deed) deeds.push(deed);
  }
  return deeds[tries % deeds.length];
}
