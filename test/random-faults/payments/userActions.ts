import { fireEvent, screen, within } from '@testing-library/react-native';

/** Returns the action if its element is on the screen, otherwise undefined. */
export type UserAction = () => (() => unknown) | undefined;

type SearchArea = Pick<typeof screen, 'queryAllByText'>;

// Skips the check for hidden elements. These screens have none, and the check would take a tenth of the test's time.
const includeHidden = { includeHiddenElements: true };
const queryTexts = (area: SearchArea, name: string | RegExp) => area.queryAllByText(name, includeHidden);
const findText = (name: string | RegExp, area: SearchArea = screen) => queryTexts(area, name).at(-1);

export const isTextShown = (name: string | RegExp, area?: SearchArea) => findText(name, area) !== undefined;

const emptyArea: SearchArea = { queryAllByText: () => [] };

/** Returns the funding history row that contains the amount. */
export function getHistoryRow(amount: number): SearchArea {
  const rows = screen.queryAllByTestId('funding-history-table_row', includeHidden).map((row) => within(row));
  return rows.find((row) => isTextShown(new RegExp(`${amount}\\.00`), row)) ?? emptyArea;
}

/** Returns all text on the screen. */
export const readTexts = (area: SearchArea = screen) =>
  queryTexts(area, /./).map(({ props }) => [(props as { children: unknown }).children].flat().join(''));

/** Presses the element with this text. All taps happen in the same frame. */
export const pressText =
  (name: string | RegExp, taps = 1, getArea = (): SearchArea => screen): UserAction =>
  () => {
    const button = findText(name, getArea());
    return button && (() => Array.from({ length: taps }, () => fireEvent.press(button)));
  };

/** Presses the element with this accessible name, if there is also an element named `otherName`. */
export const pressLabel =
  (name: string, otherName = name): UserAction =>
  () => {
    const [button] = screen.queryAllByLabelText(name, includeHidden);
    return button && screen.queryAllByLabelText(otherName, includeHidden).length > 0
      ? () => fireEvent.press(button)
      : undefined;
  };

/** Fills in a field if it is empty. */
export const fillField =
  (name: string, getText: () => number | string): UserAction =>
  () => {
    const field = screen.queryByLabelText(name, includeHidden) ?? screen.queryByTestId(name, includeHidden);
    return field && !field.props.value ? () => fireEvent.changeText(field, String(getText())) : undefined;
  };

/** Opens a select and selects an option, unless it is already selected. */
export const chooseOption =
  (selector: string, option: string, index = 0): UserAction =>
  () => {
    const header = screen.queryAllByTestId(selector, includeHidden)[index];
    if (!header || findText(option, within(header))) return undefined;
    const target = findText(option) ?? findText(/./, within(header));
    return target && (() => fireEvent.press(target));
  };

/** Returns the first available action, and a different one after each failed attempt. */
export function pickPossibleAction(actions: readonly UserAction[], attempts = 0) {
  const possibleActions = [];
  for (const getAction of actions) {
    const action = getAction();
    if (action && attempts === 0) return action;
    if (action) possibleActions.push(action);
  }
  return possibleActions[attempts % possibleActions.length];
}
