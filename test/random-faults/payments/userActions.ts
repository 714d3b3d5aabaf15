import { fireEvent, screen, within } from '@testing-library/react-native';

/** Gives what the customer does when he sees something, and nothing when he doesn't. */
export type UserAction = () => (() => unknown) | undefined;

type SearchArea = Pick<typeof screen, 'queryAllByText'>;

// To find out what is hidden would take a tenth of the storm, and nothing here ever is.
const includeHidden = { includeHiddenElements: true };
const queryTexts = (area: SearchArea, name: string | RegExp) => area.queryAllByText(name, includeHidden);
const findText = (name: string | RegExp, area: SearchArea = screen) => queryTexts(area, name).at(-1);

export const isTextShown = (name: string | RegExp, area?: SearchArea) => findText(name, area) !== undefined;

const emptyArea: SearchArea = { queryAllByText: () => [] };

/** The row of the funding history that tells of an amount. */
export function getHistoryRow(amount: number): SearchArea {
  const rows = screen.queryAllByTestId('funding-history-table_row', includeHidden).map((row) => within(row));
  return rows.find((row) => isTextShown(new RegExp(`${amount}\\.00`), row)) ?? emptyArea;
}

/** All texts on the screen. */
export const readTexts = (area: SearchArea = screen) =>
  queryTexts(area, /./).map(({ props }) => [(props as { children: unknown }).children].flat().join(''));

/** Presses what has this text, all taps in one frame. */
export const pressText =
  (name: string | RegExp, taps = 1, getArea = (): SearchArea => screen): UserAction =>
  () => {
    const button = findText(name, getArea());
    return button && (() => Array.from({ length: taps }, () => fireEvent.press(button)));
  };

/** Presses what has this name for screen readers, where another name stands too. */
export const pressLabel =
  (name: string, otherName = name): UserAction =>
  () => {
    const [button] = screen.queryAllByLabelText(name, includeHidden);
    return button && screen.queryAllByLabelText(otherName, includeHidden).length > 0
      ? () => fireEvent.press(button)
      : undefined;
  };

/** Fills a field that is empty. */
export const fillField =
  (name: string, getText: () => number | string): UserAction =>
  () => {
    const field = screen.queryByLabelText(name, includeHidden) ?? screen.queryByTestId(name, includeHidden);
    return field && !field.props.value ? () => fireEvent.changeText(field, String(getText())) : undefined;
  };

/** Opens the list of a select, then picks the option, unless it is chosen. */
export const chooseOption =
  (selector: string, option: string, index = 0): UserAction =>
  () => {
    const header = screen.queryAllByTestId(selector, includeHidden)[index];
    if (!header || findText(option, within(header))) return undefined;
    const target = findText(option) ?? findText(/./, within(header));
    return target && (() => fireEvent.press(target));
  };

/** The first thing that is possible; after vain tries it is one of the others. */
export function pickPossibleAction(actions: readonly UserAction[], attempts = 0) {
  const possibleActions = [];
  for (const getAction of actions) {
    const action = getAction();
    if (action && attempts === 0) return action;
    if (action) possibleActions.push(action);
  }
  return possibleActions[attempts % possibleActions.length];
}
