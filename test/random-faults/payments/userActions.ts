import { fireEvent, screen, within } from '@testing-library/react-native';

/** Gives what the customer does when he sees something, and nothing when he doesn't. */
export type UserAction = () => (() => unknown) | undefined;

type SearchArea = Pick<typeof screen, 'queryAllByText'>;

// To find out what is hidden would take a tenth of the storm, and nothing here ever is.
const includeHidden = { includeHiddenElements: true };
const queryTexts = (place: SearchArea, name: string | RegExp) => place.queryAllByText(name, includeHidden);
const findText = (name: string | RegExp, place: SearchArea = screen) => queryTexts(place, name).at(-1);

export const isTextShown = (name: string | RegExp, place?: SearchArea) => findText(name, place) !== undefined;

const emptyArea: SearchArea = { queryAllByText: () => [] };

/** The row of the funding history that tells of an amount. */
export function getHistoryRow(amount: number): SearchArea {
  const rows = screen.queryAllByTestId('funding-history-table_row', includeHidden).map((row) => within(row));
  return rows.find((row) => isTextShown(new RegExp(`${amount}\\.00`), row)) ?? emptyArea;
}

/** All texts on the screen. */
export const readTexts = (place: SearchArea = screen) =>
  queryTexts(place, /./).map(({ props }) => [(props as { children: unknown }).children].flat().join(''));

/** Presses what has this text, all taps in one frame. */
export const pressText =
  (name: string | RegExp, taps = 1, placeOf = (): SearchArea => screen): UserAction =>
  () => {
    const button = findText(name, placeOf());
    return button && (() => Array.from({ length: taps }, () => fireEvent.press(button)));
  };

/** Presses what has this name for screen readers, where another name stands too. */
export const pressLabel =
  (name: string, beside = name): UserAction =>
  () => {
    const [button] = screen.queryAllByLabelText(name, includeHidden);
    return button && screen.queryAllByLabelText(beside, includeHidden).length > 0
      ? () => fireEvent.press(button)
      : undefined;
  };

/** Fills a field that is empty. */
export const fillField =
  (name: string, text: () => number | string): UserAction =>
  () => {
    const field = screen.queryByLabelText(name, includeHidden) ?? screen.queryByTestId(name, includeHidden);
    return field && !field.props.value ? () => fireEvent.changeText(field, String(text())) : undefined;
  };

/** Opens the list of a select, then picks the option, unless it is chosen. */
export const chooseOption =
  (selector: string, option: string, place = 0): UserAction =>
  () => {
    const header = screen.queryAllByTestId(selector, includeHidden)[place];
    if (!header || findText(option, within(header))) return undefined;
    const target = findText(option) ?? findText(/./, within(header));
    return target && (() => fireEvent.press(target));
  };

/** The first thing that is possible; after vain tries it is one of the others. */
export function pickPossibleAction(habits: readonly UserAction[], tries = 0) {
  const deeds = [];
  for (const habit of habits) {
    const deed = habit();
    if (deed && tries === 0) return deed;
    if (deed) deeds.push(deed);
  }
  return deeds[tries % deeds.length];
}
